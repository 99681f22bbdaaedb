export const progressive = {
  // Texts around the questions
  "We'd like to understand more": "We'd like to understand more",
  'You may select more than 1 answer': 'You may select more than 1 answer',
  Next: 'Next',
  Submit: 'Submit',
  'Leave now?': 'Leave now?',
  leave_now_content: "You haven't completed your profile yet. Are you sure to leave now?",
  'Yes, leave now': 'Yes, leave now',
  'No, I want to continue': 'No, I want to continue',

  // Green actions. From here on, most keys are the English questions and answers
  "Green actions you're taking": "Green actions you're taking",
  'Green Dining': 'Green Dining',
  'Green Shopping*': 'Green Shopping*',
  'Plant Milk': 'Plant Milk',
  Recycling: 'Recycling',
  'Green Dining remarks': '*Green Shopping (Naked shopping, purchase eco-friendly or refillable products etc.)',

  // Features
  'Feature(s) that interest you the most': 'Feature(s) that interest you the most',
  'Discover green locations with Go-Green Map': 'Discover green locations with Go-Green Map',
  'Earn VI Vovavu & redeem green rewards': 'Earn VI Vovavu & redeem green rewards',
  'Keep abreast of Green Happenings': 'Keep abreast of Green Happenings',
  'Learn about my Carbon Savings': 'Learn about my Carbon Savings',

  // Where the member heard of Leafora
  'Where did you hear about Leafora?': 'Where did you hear about Leafora?',
  'Social media (Facebook / Instagram / LinkedIn)': 'Social media (Facebook / Instagram / LinkedIn)',
  'Referral by friends / family': 'Referral by friends / family',
  'Online advertisements': 'Online advertisements',
  'Advertisements in Tramex stations': 'Advertisements in Tramex stations',
  Others: 'Others',
  'Please specify': 'Please specify',

  // Districts
  'Home district': 'Home district',
  'Work district': 'Work district',
  District: 'District',

  // Rewards
  'Which types of green rewards would you like to redeem in the future?':
    'Which types of green rewards would you like to redeem in the future?',
  'Beauty & Health': 'Beauty & Health',
  Electronics: 'Electronics',
  'Green Experiences': 'Green Experiences',
  'Lifestyle & Household Products': 'Lifestyle & Household Products',

  // Green information
  'Which of the following types of green information would you like to learn more?':
    'Which of the following types of green information would you like to learn more?',
  'Sustainability updates of corporates (latest news / targets and commitments)':
    'Sustainability updates of corporates (latest news, targets and commitments)',
  'Go-Green campaigns for consumers by brands': 'Go-Green campaigns for consumers by brands',
  'Fun facts / articles and life hacks to live green': 'Fun facts, articles and life hacks to live green',
  'Low-carbon meal recipes': 'Low-carbon meal recipes',
  'Recommendations on sustainable products / brands': 'Recommendations on sustainable products / brands',
  'Global news about climate change': 'Global news about climate change',

  // Spending
  'How much do you spend on average each month in HKD? (excluding Housing & Transportation)':
    'How much do you spend on average each month in HKD? (excluding Housing & Transportation)',
  '$0 - $5000': '$0 - $5,000',
  '$5001 - $10000': '$5,001 - $10,000',
  '$10001 - $15000': '$10,001 - $15,000',
  '$15001 - $20000': '$15,001 - $20,000',
  '$20000+': '$20,000+',

  // Diet
  'Which type of vegetarian are you?': 'Which type of vegetarian are you?',
  Vegan: 'Vegan',
  'Ovo / Lacto Vegetarian': 'Ovo / Lacto Vegetarian',
  'Ovo-lacto Vegetarian': 'Ovo-lacto Vegetarian',
  Pescatarian: 'Pescatarian',
  Flexitarian: 'Flexitarian',
  'Meat is Life!': 'Meat is Life!',

  // Interviews
  'improve user experience':
    'We always look for ways to improve user experience. Would you be interested in participating in user interviews or focus group to share your thoughts with us in the future?',
  Yes: 'Yes',
  No: 'No',

  // Popups
  thankYouTitle: 'Your voice matters 🙌🏻',
  thankYouMsg: 'Thank you for sharing your thoughts with us. We will keep improving Leafora for you!',
  'Thanks for your feedback': 'Thank you for your time 🙌',
  'Your feedback will help us improve our product and provide great more experience!':
    'Thanks for letting us know! We value your responses and strive to bring you a better user experience.',
  Close: 'Close',
  'Complete my Profile': 'Complete my Profile',
  'Would you have time to let us know more?': 'Would you have time to let us know more?',
  'Yes, take me there!': 'Yes, take me there!',
  'Maybe later': 'Maybe later',

  // Already completed
  has_completed_progressive: "Oh! You've already completed the profile. Thanks again!",
};
