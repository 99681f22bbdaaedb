export const rideCampaign = {
  // Rides
  currentlyLevel: '你目前處於',
  levelDisplay: '等級 %{level}',
  'Link my octopus': '連結八達通',
  dateDescription: '乘搭Tramex減碳賺取更多LF分，記得由每月5號開始的2個月內領取Tramex乘車獎賞！',
  extraRewardsFirst: '每%{distance}公里額外賺取',
  extraRewardsSecond: '',
  monthlyRewards: '每月獎賞',
  earn: '賺取',
  nextLevelRewards: '下一個等級（等級%{level})',
  collectRewardOfLastMonth: '領取獎賞',
  learnMore: '了解更多',

  // Levels
  'Levels Summary': '等級概覽',
  'My Tramex Ride Rewards': '獎賞概覽',
  current: '目前等級',
  'Level 1': '等級1',
  'Level 2': '等級2',
  'Level 3': '等級3',
  'Level 4': '等級4',
  'Level 5': '等級5',
  'Tramex Ride distance': '你於本月已乘搭Tramex ',
  RidesPoint: '>%{point}公里',
  'within a month': '',
  carbonSaved: '%{count}g',
  pointsEarned: '%{count}',
  'From now onwards': '從現在開始，每乘搭',
  summaryCarbonSaved: '%{count}g!',
  'extra km': '額外%{RidesPoint}即可賺取',
  summaryRidesPoint: '%{point}公里',

  // Other screens
  Collect: '領取獎賞',
  'Invalid octopus number': '八達通號碼無效，請重新輸入。',
};
