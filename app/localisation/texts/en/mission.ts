export const mission = {
  // List and sections
  missionList: 'Mission',
  theBasics: 'Ace the Basics',
  greenUp: 'Green Up!',
  greenUpAnchorSection: 'Green\nUp!',
  featuredMission: 'Explore more',
  featuredMissionAnchorSection: 'Explore More',
  groupMission: 'Greener Together!',
  'groupMission🔥': 'Greener Together!',
  comingSoon: 'Secret Mission Coming Soon',
  backToTop: 'Back to top',
  learnMore: 'Learn more',

  // Weekly target
  weeklyTarget: '🎯Your Weekly Target',
  carbonToGoFirst: '',
  carbonToGoSecond: ' to go!',
  excludingTramex: '(excluding Tramex Rides)',
  ongoing: 'In progress',
  completed: 'Completed',

  // Cards
  go: 'Go',
  coming: 'Upcoming',
  collect: 'Collect',
  Level: 'Level %{level}',
  'completed!': 'Completed!',
  nextLevelReward: 'Next Level Rewards %{name}',

  // Rewards. The key is the type of the reward
  LFPoints: 'VI Vovavu',
  carbonSavings: 'Carbon Savings',
  coupons: 'Coupon(s)',

  // Popups
  collectTitle: '💯 Hurray!',
  collectContent: "Rewards you've earned:",
  completeMissionTitle: '🎉 Perfect!',
  completeMissionContent: "You've just completed a mission.\nYour rewards are all set!",
  goToCollect: 'Collect my rewards now',
  collectLater: "I'll collect it later",
  levelUpTitle: "🎉 Congratulations! You're one level up!",
  levelUpContent: "Good job! Keep going to reach the next level! ✨\nRewards you've earned:",
  levelMissionCompleteTitle: "🎉Well Done! You've completed the mission!",
  levelMissionCompleteContent: 'Your rewards are all set:',
  groupMissionRewardTitle: "🎉Well Done! You've completed the mission with other users!",
  groupMissionRewardContent: 'Your rewards are all set:',

  // Start and end dates
  missionValid: 'By %{time}',
  missionStartDate: 'From %{time}',
  missionEnded: 'Ended on %{time}',

  // Group missions
  'joined the mission': 'joined the mission',
  Join: 'Join',
  Share: 'Share',
  Collect: 'Collect',
  'Completed!': 'Completed!',
  'Group Mission Reward': 'Mission Rewards',
  'Mission progress': 'Mission progress',
  "We've recycled": "We've recycled",
  "We've had green meals for": "We've had green meals for",
  "We've had plant milk for": "We've had plant milk for",
  "We've had green shopping for": "We've completed green shopping for",
  'item(s)': 'item(s)',
  'time(s)': 'time(s)',

  // Sharing
  shareLinkMessage: 'Complete missions on Leafora to earn VI Vovavu and redeem green rewards now!',

  // Records of the points history
  transactionMissionComplete: 'Mission Completed',
  transactionCommunityTargetComplete: 'Community Mission Completed',
  transactionMissionName: 'Mission:',
  transactionMissionCommunityName: 'Community Name:',
  transactionMissionCategory: 'Category:',
  transactionMissionLevel: 'Level:',
};
