export const progressive = {
  // Texts around the questions
  "We'd like to understand more": '我們想更了解你',
  'You may select more than 1 answer': '你可選多於一個答案',
  Next: '下一步',
  Submit: '提交',
  'Leave now?': '現在離開？',
  leave_now_content: '你還未完成填寫你的個人資料，確定要離開嗎？',
  'Yes, leave now': '是，現在離開',
  'No, I want to continue': '不，我想繼續',

  // Green actions. From here on, most keys are the English questions and answers
  "Green actions you're taking": '你正在實踐的減碳行為',
  'Green Dining': '素食',
  'Green Shopping*': '環保購物*',
  'Plant Milk': '植物奶',
  Recycling: '回收',
  'Green Dining remarks': '*支持可持續購物 (裸買，購買可持續、或補充裝產品等)',

  // Features
  'Feature(s) that interest you the most': '你最感興趣的功能',
  'Discover green locations with Go-Green Map': '在地圖上探索減碳地點',
  'Earn VI Vovavu & redeem green rewards': '賺取LF分，兌換環保獎賞',
  'Keep abreast of Green Happenings': '緊貼最新減碳活動',
  'Learn about my Carbon Savings': '了解我的減碳量',

  // Where the member heard of Leafora
  'Where did you hear about Leafora?': '你從哪裡認識Leafora？',
  'Social media (Facebook / Instagram / LinkedIn)': '社交媒體（Facebook / Instagram / LinkedIn）',
  'Referral by friends / family': '親友推薦',
  'Online advertisements': '網上廣告',
  'Advertisements in Tramex stations': 'Tramex車站廣告',
  Others: '其他',
  'Please specify': '請註明',

  // Districts
  'Home district': '居住地區',
  'Work district': '工作地區',
  District: '地區',

  // Rewards
  'Which types of green rewards would you like to redeem in the future?': '你日後想兌換哪些環保獎賞？',
  'Beauty & Health': '美容及健康',
  Electronics: '電子產品',
  'Green Experiences': '環保體驗',
  'Lifestyle & Household Products': '生活及家居用品',

  // Green information
  'Which of the following types of green information would you like to learn more?': '你想進一步了解以下哪類環保資訊？',
  'Sustainability updates of corporates (latest news / targets and commitments)':
    '企業的可持續性發展消息 (最新動態、績效目標及承諾)',
  'Go-Green campaigns for consumers by brands': '品牌為消費者舉辦的減碳活動',
  'Fun facts / articles and life hacks to live green': '綠色生活小竅門/冷知識',
  'Low-carbon meal recipes': '低碳食譜',
  'Recommendations on sustainable products / brands': '可持續產品／品牌推介',
  'Global news about climate change': '全球氣候變化新聞',

  // Spending
  'How much do you spend on average each month in HKD? (excluding Housing & Transportation)':
    '你平均每月消費多少港元？（不包括住屋及交通）',
  '$0 - $5000': '$0 - $5,000',
  '$5001 - $10000': '$5,001 - $10,000',
  '$10001 - $15000': '$10,001 - $15,000',
  '$15001 - $20000': '$15,001 - $20,000',
  '$20000+': '$20,000+',

  // Diet
  'Which type of vegetarian are you?': '你屬於哪類素食者？',
  Vegan: '純素',
  'Ovo / Lacto Vegetarian': '蛋素／奶素',
  'Ovo-lacto Vegetarian': '蛋奶素',
  Pescatarian: '魚素',
  Flexitarian: '彈性素食',
  'Meat is Life!': '無肉不歡！',

  // Interviews
  'improve user experience':
    '我們一直致力改善用戶體驗。你有興趣於將來參與團隊安排的用戶訪談 / 焦點小組，作意見收集之用嗎？',
  Yes: '有興趣',
  No: '沒有興趣',

  // Popups
  thankYouTitle: '多謝你的寶貴意見 🙌🏻',
  thankYouMsg: '感謝你與我們分享想法。我們會繼續努力，令Leafora做得更好！',
  'Thanks for your feedback': '感謝您的時間 🙌',
  'Your feedback will help us improve our product and provide great more experience!':
    '多謝你與我們分享！我們會繼續努力，為你提供更好的用戶體驗。',
  Close: '關閉',
  'Complete my Profile': '完成我的個人資料',
  'Would you have time to let us know more?': '可以花少許時間，讓我們更了解你嗎？',
  'Yes, take me there!': '好，立即前往！',
  'Maybe later': '稍後再說',

  // Already completed
  has_completed_progressive: '哦！ 你已經完成了個人資料。 再次感謝！',
};
