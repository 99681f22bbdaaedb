export const onBoarding = {
  // First start of the app
  signUp: '註冊 / 登入',
  toHomepage: '前往主頁',
  guest: '以訪客身份繼續',

  // After registration
  welcomeTitle: '歡迎加入！',
  welcomeContent: '感謝你成為Leafora的一分子。\n由完成第一個任務開始吧！',
  withinHk: '小提示: 用戶需在香港境內記錄減碳行為才可賺取積分。',
  goToMission: '立即賺取LF分',
  goToHome: '前往主頁',
};
