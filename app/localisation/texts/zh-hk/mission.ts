export const mission = {
  // List and sections
  missionList: '任務',
  theBasics: '減碳入門',
  greenUp: '升級挑戰',
  greenUpAnchorSection: '升級挑戰',
  featuredMission: '更多任務',
  featuredMissionAnchorSection: '更多任務',
  groupMission: '一起減碳！',
  'groupMission🔥': '一起減碳！',
  comingSoon: '神秘任務即將推出',
  backToTop: '返回頂部',
  learnMore: '了解更多',

  // Weekly target
  weeklyTarget: '🎯你的每週目標',
  carbonToGoFirst: '尚差',
  carbonToGoSecond: '',
  excludingTramex: '(Tramex車程除外)',
  ongoing: '進行中',
  completed: '已完成',

  // Cards
  go: '前往',
  coming: '即將推出',
  collect: '領取',
  Level: '等級 %{level}',
  'completed!': '已完成！',
  nextLevelReward: '下一個等級 %{name}',

  // Rewards. The key is the type of the reward
  LFPoints: 'LF分',
  carbonSavings: '減碳量',
  coupons: '優惠券',

  // Popups
  collectTitle: '💯 太好了！',
  collectContent: '你已賺取以下獎賞：',
  completeMissionTitle: '🎉 做得好！',
  completeMissionContent: '你剛剛完成了一個任務。\n獎賞已準備好！',
  goToCollect: '立即領取獎賞',
  collectLater: '稍後領取',
  levelUpTitle: '🎉 恭喜！你已升級！',
  levelUpContent: '做得好！繼續向下一個等級進發！✨\n你已賺取以下獎賞：',
  levelMissionCompleteTitle: '🎉做得好！你已完成任務！',
  levelMissionCompleteContent: '你的獎賞已準備好：',
  groupMissionRewardTitle: '🎉做得好！你已與其他用戶一起完成任務！',
  groupMissionRewardContent: '你的獎賞已準備好：',

  // Start and end dates
  missionValid: '%{time}前',
  missionStartDate: '%{time}開始',
  missionEnded: '%{time}已完結',

  // Group missions
  'joined the mission': '人已參與任務',
  Join: '參與',
  Share: '分享',
  Collect: '領取',
  'Completed!': '已完成！',
  'Group Mission Reward': '任務獎賞',
  'Mission progress': '任務進度',
  "We've recycled": '已累積回收',
  "We've had green meals for": '已累積食素',
  "We've had plant milk for": '已累積選用植物奶',
  "We've had green shopping for": '已累積環保購物',
  'item(s)': '件',
  'time(s)': '次',

  // Sharing
  shareLinkMessage: '立即到Leafora完成任務，賺取LF分，兌換環保獎賞！',

  // Records of the points history
  transactionMissionComplete: '完成任務',
  transactionCommunityTargetComplete: '完成社區任務',
  transactionMissionName: '任務:',
  transactionMissionCommunityName: '社區名稱:',
  transactionMissionCategory: '類別:',
  transactionMissionLevel: '等級:',
};
