export const ocl = {
  // Linking
  my_octopus: '我的八達通',
  new_link_title: '每次拍卡，都賺取LF分！',
  new_link_content:
    '用八達通乘搭Tramex車程賺取LF分！\n- 連結後可由每月5號開始的2個月內領取Tramex乘車獎賞\n- 取消連結後會保留已累積的車程記錄',
  tramex_rides: 'Tramex車程',
  tramex_rides_title: 'Tramex車程',
  tramex_rides_description_unlinked: '連結八達通',
  tramex_rides_description_linked: '已連結八達通',
  input_your_octopus_number: '輸入你的八達通號碼',
  confirm_terms_and_conditions: '連結你的八達通，即表示你已閱讀並同意',
  terms_and_conditions: 'LF分推廣條款及細則',
  and: '，以及',
  personal_information_collection_statement: '個人資料收集聲明',
  end: '。',
  link_now: '確認',
  linked_octopus: '已連結的八達通',
  unlink_my_octopus: '取消連結八達通',
  know_more: '了解更多',

  // Results and alerts
  link_successfully_title: '連結成功！',
  link_successfully_content: '你的八達通已經成功連結！ 你的相關記錄將於2-7個工作天內更新。',
  got_it: '我明白了！',
  octopus_number_is_taken_title: '噢！此八達通號碼已被其他帳戶連結',
  octopus_number_is_taken_content: '你可以嘗試連結其他八達通。若你遇到任何困難，歡迎聯絡我們。',
  ok: '確定',
  contact_us: '聯絡我們',
  unlink_prompt_title: '確認取消連結？',
  unlink_prompt_content:
    '你確定要取消已連結的八達通嗎？點擊「確認」後，你將不能自動從Tramex車程。\n\n取消連結後，你將不能賺取Tramex乘車獎賞。你只能於下月領取直至昨天所累積的獎賞。',
  confirm: '確認',
  cancel: '取消',

  // Terms
  read_and_accept: '已閱讀並接受',
  update_successfully: '從明天開始，你可以透過不同減碳活動賺取LF分。',

  // Records of the points history
  GREEN_DINING: '素食',
  GENERAL: '一般收據',
  GREEN_CAFE: '植物奶',
  GREEN_SHOPS: '環保購物',
  campaign_name: '八達通收據',
  'merchant_name:': '商戶:',
  creation_date: '建立日期:',
  type: '類別:',
  octopus: '八達通',
};
