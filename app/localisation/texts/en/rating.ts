export const rating = {
  // The page that asks for a rating
  howIsExperience: 'On a scale from 0 to 10, how likely are you to recommend Leafora to your family / friends?',
  notrecommendToRecommend: '0 = Not recommending at all\n10 = Would strongly recommend',
  chooseNumber: 'You can choose a number to rate us',
  lowRatingText: 'Seems like we couldn’t meet your expectations',
  mediumRatingText: 'There’s still room for improvement',
  highRatingText: 'Thank you for your love and \n support!',
  submit: 'Submit',
  tellUsMore: "We're committed to improving. \nCan you tell us more?",
  tellUsMorePlaceholder:
    'What fell short of your expectations? 🥲 Something about recycling record submission, steps tracking or reward redemption? \n \n(Optional, but valuable to us!)',

  // Leaving without a rating
  leaveNowTitle: 'Leave now?',
  haveNotFinishTitle: 'Your feedback can make Leafora better. Are you sure to leave now?',
  leaveNow: 'Yes, leave now',
  stayHere: 'No, I want to rate',

  // Invitation to rate the app in the store
  inviteRatingTitle: 'Thanks for your feedback 🙌🏻',
  inviteRatingMsg:
    'May I invite you to show your love to Leafora? Your 5-star rating spreads the word to fellow users.',
  leave: 'Leave a rating now',
};
