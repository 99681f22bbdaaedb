export const stepCampaign = {
  // Pages and buttons
  'Join Now': 'Start',
  'View Progress': 'View Progress',
  animatedProgressGoal: '🏁',
  haveWalkedFirst: 'I’ve walked',
  haveWalkedSecond: 'this week',
  fromDateDiscription: 'Walk more for the planet! %{distance}km every week to earn VI Vovavu!',
  fromDate: 'From %{startDate} to %{endDate}',
  weeklyTargetAndRewards: 'Weekly Target and Rewards',
  weeklyTargetMinFirst: 'Earn',
  weeklyTargetExtraFirst: 'Earn',
  weeklyTargetExtraSecond: ' per extra km',
  learnMore: 'Learn more',
  'Track My Step Activity': 'Track My Step Activity',

  // Units
  distanceM: 'm',
  distanceKM: 'km',
  total: '/42',

  // Google Fit
  promptAndroidTitle: '"Leafora" would like to:',
  promptAndroidContent:
    '- View and store your activity information in Google Fit \n\nBy continuing, you allow this app and Google to use your information in accordance with their respective terms of service and privacy policies.',
  promptAndroidAllow: 'Allow',
  promptAndroidNotAllow: 'Deny',

  // The phone's settings
  settingIOSPromptTitle: 'Please enable the step access in Health app',
  settingIOSPromptContent:
    '1. Select "Settings" from below\n2. Go back one page and tap "Health" > "Data Access & Devices"\n3. Select "Leafora"\n4. Turn All Categories ON',
  settingNotAllow: "Don't Allow",
  settingIOSAllow: 'Settings',
  settingAndroidPromptTitle: 'Allow access to "Google Fit"?',
  settingAndroidPromptContent: 'Enable "Google Fit" and let us track you step activity.',
  settingLater: 'Maybe later',
  settingAndroidAllow: 'Allow',

  // Google Fit is not installed
  unableAccessAndroidTitle: 'Unable To Access Your "Google Fit"',
  unableAccessAndroidContent: 'This app is no longer available in your device. Please go to Google play and install.',
  unableAccessAndroidLeftButton: 'Go to Google Play',
  unableAccessAndroidRightButton: 'Maybe Later',

  // Physical activity
  activityRecognitionPermissionTitle: 'Please enable the "Physical activity" access of Leafora',
  activityRecognitionPermissionContent:
    'You need to enable the "Physical activity" access of Leafora to participate in Weekly Step Challenge. Press "Settings" below to complete setup.\n\n1. Press "Settings" below\n2. Select "Permissions" > "Physical activity"\n3. Make sure "Physical activity permission" is allowed',
  cancel: 'Cancel',
  settings: 'Settings',
};
