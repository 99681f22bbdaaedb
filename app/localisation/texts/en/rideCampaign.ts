export const rideCampaign = {
  // Rides
  currentlyLevel: "You're at",
  levelDisplay: 'Level %{level}',
  'Link my octopus': 'Link my Octopus',
  dateDescription:
    "Travel on the Tramex to reduce carbon emissions and earn VI Vovavu! Make sure to collect within the next 2 months, after it's ready on the 5th of every month ",
  extraRewardsFirst: 'Earn',
  extraRewardsSecond: ' per %{distance} km',
  monthlyRewards: 'Monthly Rewards',
  earn: 'Earn',
  nextLevelRewards: 'Next Level Rewards (Level %{level})',
  collectRewardOfLastMonth: 'Collect rewards',
  learnMore: 'Learn more',

  // Levels
  'Levels Summary': 'Levels Overview',
  'My Tramex Ride Rewards': 'Rewards Summary',
  current: "You're here",
  'Level 1': 'Level 1',
  'Level 2': 'Level 2',
  'Level 3': 'Level 3',
  'Level 4': 'Level 4',
  'Level 5': 'Level 5',
  'Tramex Ride distance': "You've travelled ",
  RidesPoint: '>%{point}km',
  'within a month': ' with Tramex this month',
  carbonSaved: '%{count}g',
  pointsEarned: '%{count}',
  'From now onwards': 'From now onwards, you can earn ',
  summaryCarbonSaved: '%{count}g',
  'extra km': ' per riding extra %{RidesPoint}!',
  summaryRidesPoint: '%{point}km',

  // Other screens
  Collect: 'Collect',
  'Invalid octopus number': 'Invalid Octopus number, please try again.',
};
