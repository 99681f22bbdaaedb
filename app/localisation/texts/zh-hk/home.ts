export const home = {
  // Header and missions
  welcome_guest: '歡迎來到Leafora！',
  sign_up_login: '註冊 / 登入',
  myMission: '我的任務',
  collect: '領取',

  // What to do next
  whatToDoNext: '下一步做甚麼？👉🏻',
  manage: '管理',

  // Shortcuts. The text's key is the shortcut's key in lower case
  getting_started: '介紹\nLeafora',
  how_to_earn_lf_points: '如何\n賺取LF分？',
  take_photo_recycling: '拍照（回收）',
  scan_barcode_recycling: '掃瞄條碼\n（回收）',
  link_your_octopus: '連結八達通\n開始賺分',
  guide_to_submit_action: '提交減碳記錄\n教學',
  tramex_ride_progress: 'Tramex車程進度',
  steps_progress: '步行進度',
  my_coupon: '我的優惠券',
  recycling_tips: '回收小貼士',
  explore_go_green_map: '探索附近\n減碳地點',

  // Other sections
  myProgress: '我的進度 ☘\uFE0F',
  myCarbonSavings: '我的減碳量',
  banner_title: '精選推介 🌟',

  // For screen readers
  to_the_end: '前往頁底',

  // Texts inside the banner images, which art/images/home.ts draws
  brisel_banner: '與brisel®一起回收膠樽',
  brisel_banner_line: '立即參加，贏取獎賞',
  first_try_banner: '第一次回收',
  first_try_banner_line: '拍照即賺LF分',

  whatToDoNextSettings: {
    title: '管理捷徑',
    instructionTitle: '自訂你的捷徑',
    instructionContent:
      '你可以長按每行右邊的按鈕，向上／下移動，自訂排序（置頂內容除外）。完成設定後按下更新按鈕即可。',
    getting_started: '介紹Leafora',
    how_to_earn_lf_points: '如何賺取LF分？',
    take_photo_recycling: '拍照（回收）',
    scan_barcode_recycling: '掃瞄條碼（回收）',
    link_your_octopus: '連結八達通開始賺分',
    guide_to_submit_action: '提交減碳記錄教學',
    tramex_ride_progress: 'Tramex車程進度',
    steps_progress: '步行進度',
    my_coupon: '我的優惠券',
    recycling_tips: '回收小貼士',
    explore_go_green_map: '探索附近減碳地點',
    update: '更新',
    error_pin: '你無法更改已預設的置頂內容。',
    success: '你的捷徑已更新。',
  },
};
