export const stepCampaign = {
  // Pages and buttons
  'Join Now': '開始',
  'View Progress': '查看進度',
  animatedProgressGoal: '🏁',
  haveWalkedFirst: '本週已步行',
  haveWalkedSecond: '',
  fromDateDiscription: '為地球行多步，每週步行%{distance}公里可以賺取LF分！',
  fromDate: '由%{startDate}至%{endDate}',
  weeklyTargetAndRewards: '每週目標及獎賞',
  weeklyTargetMinFirst: '可賺取',
  weeklyTargetExtraFirst: '每公里額外賺取',
  weeklyTargetExtraSecond: '',
  learnMore: '了解更多',
  'Track My Step Activity': '開啟計步記錄功能',

  // Units
  distanceM: '米',
  distanceKM: '公里',
  total: '／42',

  // Google Fit
  promptAndroidTitle: '「Leafora」要求取得以下權限:',
  promptAndroidContent:
    '- 查看及記錄你的Google Fit活動資訊\n\n如果選擇繼續，即表示你同意讓這個應用程式和Google根據各自的服務條款和隱私權政策使用你的資訊。',
  promptAndroidAllow: '允許',
  promptAndroidNotAllow: '拒絕',

  // The phone's settings
  settingIOSPromptTitle: '允許取得"健康"的權限',
  settingIOSPromptContent:
    '1.選擇設定\n2. 返回上一頁，點擊"健康" > "資料來源與權限"\n3. 選擇"Leafora"\n4. 開啟所有類別',
  settingNotAllow: '不允許',
  settingIOSAllow: '設定',
  settingAndroidPromptTitle: '允許取得"Google Fit"的權限',
  settingAndroidPromptContent: '打開"Google Fit"的權限，讓"Leafora"取用你的步行記錄',
  settingLater: '稍後再說',
  settingAndroidAllow: '允許',

  // Google Fit is not installed
  unableAccessAndroidTitle: '無法取用您的"Google Fit"',
  unableAccessAndroidContent: '您的裝置沒有下載該應用程式。 請前往Google Play下載並安裝。',
  unableAccessAndroidLeftButton: '前往Google Play',
  unableAccessAndroidRightButton: '稍後再說',

  // Physical activity
  activityRecognitionPermissionTitle: '允許取得「Leafora」的「體能活動」權限',
  activityRecognitionPermissionContent:
    '你需要允許Leafora的「體能活動」權限以參與每週步行挑戰。\n\n1. 選擇「設定」\n2. 依序點擊「權限」 > 「體能活動」\n3. 確保已允許「體能活動權限」',
  cancel: '取消',
  settings: '設定',
};
