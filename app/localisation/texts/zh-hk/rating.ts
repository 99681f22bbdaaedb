export const rating = {
  // The page that asks for a rating
  howIsExperience: '從0到10分，你有多大程度願意向家人 / 朋友推薦 Leafora？',
  notrecommendToRecommend: '0 = 絕對不推薦\n10 = 極力推薦',
  chooseNumber: '請選擇一個數字為我們評分',
  lowRatingText: '看來我們未能符合你的期望',
  mediumRatingText: '我們仍有進步空間',
  highRatingText: '感謝你的支持！',
  submit: '提交',
  tellUsMore: '我們一直努力改進。\n可以告訴我們更多嗎？',
  tellUsMorePlaceholder: '有甚麼未符合你的期望？🥲 例如提交回收記錄、計步或兌換獎賞？\n\n（選填，但對我們非常寶貴！）',

  // Leaving without a rating
  leaveNowTitle: '要離開嗎？',
  haveNotFinishTitle: '你的回饋能使我們持續進步。\n你確定要離開嗎？',
  leaveNow: '是，現在離開',
  stayHere: '不，我想評分',

  // Invitation to rate the app in the store
  inviteRatingTitle: '多謝你的意見 🙌🏻',
  inviteRatingMsg: '可以為Leafora打打氣嗎？\n你的五星評價，能讓更多人認識我們。',
  leave: '立即評分',
};
