import { KOLV_PLUS_HOTLINE, KOLV_PLUS_TERMS } from '@/core/configuration';

export const brisel = {
  // Points card
  points_card_earned: '你已賺取',
  points_card_conversion: '每10 LF分可賺取1個brisel® 印花',
  points_card_joined_since: '於%{date}加入',

  // Which points the campaign counts
  lf_points_title: '哪些LF分計算在內？',
  lf_points_subtitle_1: '於活動期內可兌換成brisel® 印花的LF分：',
  lf_points_subtitle_2: '不包括：',
  lf_points_description_1:
    '* 綁定帳戶後，提交飲品膠樽回收記錄所賺取的LF分\n* 綁定帳戶後，領取Tramex乘車獎賞所賺取的LF分\n* 綁定帳戶後，步行所賺取的LF分',
  lf_points_description_2:
    '* 額外LF分，例如綁定帳戶、任務及額外獎賞活動的LF分\n* 於KOLV+上載收據所賺取的LF分\n* 回收挑戰的LF分\n* 你仍可到「我的LF分」查看以上記錄',
  lf_points_learn_more: '了解更多',

  // Tabs
  tab_overview: '活動概覽',
  tab_green_actions: '減碳賺分',
  tab_relay_challenge: '回收挑戰',

  // Member ID
  id_title: '你的Leafora ID',
  id_content: '綁定KOLV+帳戶，賺取雙重獎賞',
  id_copy: '複製',

  // Terms and frequently asked questions
  tnc_title: '條款及細則',
  tnc_content: [
    '1. 本活動由Kolvane及Leafora（「主辦機構」）合辦，活動期為香港時間2026年10月1日00：00至2027年3月31日23：59（「活動期」）。',
    '2. 重要截止日期：',
    '    * 綁定帳戶及提交減碳記錄：2027年3月31日23：59',
    '    * 領取Tramex乘車獎賞及回收挑戰獎賞：2027年4月30日23：59',
    '    * 使用brisel®印花：2027年4月30日23：59',
    '3. 參加者必須：',
    '    * 同時為Leafora及KOLV+的登記用戶；及',
    '    * 已綁定兩個帳戶。',
    '4. 每個Leafora帳戶只可綁定一個KOLV+帳戶。首次綁定的用戶可賺取500 LF分。',
    '5. 綁定帳戶後，用戶透過指定減碳行為每賺取10 LF分，即可獲得1個brisel®印花。額外LF分、於KOLV+上載收據所賺取的LF分，以及回收挑戰的LF分，均不可兌換成印花。',
    '6. 第一階段（2026年10月1日至2027年1月31日）：印花可於KOLV+換領brisel®飲品優惠券，數量有限，換完即止。',
    '7. 第二階段（2027年2月1日至3月31日）：印花可於KOLV+換領brisel®飲品優惠券及限量brisel®環保禮品，數量有限，換完即止。第一階段未使用的印花可於第二階段繼續使用。',
    '8. 截至2027年4月30日23：59仍未使用的印花將會作廢。印花不可轉讓或兌換現金。',
    '9. 指定減碳行為：',
    '    * 以掃瞄條碼或拍照方式回收飲品膠樽：每月最多可賺取2,000 LF分',
    '    * Tramex車程：2026年10月至2027年3月的每月獎賞',
    '    * 步行：2026年10月4日至2027年3月27日的每週獎賞',
    '10. 回收挑戰：於活動期內，全體用戶合力回收1,000,000個飲品膠樽。',
    '11. 已綁定帳戶並回收最少1個飲品膠樽的用戶，可領取每個已達成關卡的獎賞：',
    '    * 200,000個膠樽：20 LF分',
    '    * 400,000個膠樽：40 LF分',
    '    * 600,000個膠樽：60 LF分',
    '    * 800,000個膠樽：80 LF分',
    '    * 1,000,000個膠樽：300 LF分',
    '12. 回收記錄必須真確、於回收箱前提交，並經Leafora批核。以重複或虛假記錄賺取的LF分及印花將被撤銷。如有任何爭議，主辦機構保留最終決定權。',
    '13. 解除綁定KOLV+帳戶的用戶將即時退出本活動，不能再進入活動頁面、賺取印花或領取獎賞，亦不能重新綁定帳戶。',
    `14. 使用KOLV+須受其條款及細則約束，詳情請按[此](${KOLV_PLUS_TERMS})。`,
  ].join('\n'),
  faq_title: '常見問題',
  faq_content: [
    '**活動機制**',
    '',
    '1. **如何參加這個活動？**',
    '',
    '   登記成為Leafora及KOLV+用戶，然後在活動頁面點擊「立即綁定KOLV+帳戶」，綁定你的帳戶。',
    '',
    '2. **如何賺取brisel®印花？**',
    '',
    '   綁定帳戶後，你透過回收飲品膠樽、Tramex車程及步行每賺取10 LF分，即可獲得1個brisel®印花。',
    '',
    '3. **在哪裡查看及使用brisel®印花？**',
    '',
    `   印花會存入你的KOLV+帳戶。如對印花有任何查詢，請致電KOLV+熱線${KOLV_PLUS_HOTLINE}。`,
    '',
    '**綁定帳戶**',
    '',
    '1. **綁定帳戶需要甚麼資料？**',
    '',
    '   你需要提供Leafora ID。你可以在「活動概覽」頁底複製ID，然後貼到KOLV+。',
    '',
    '2. **解除綁定後，可以重新綁定嗎？**',
    '',
    '   不可以。解除綁定後，你將無法再進入活動頁面或重新綁定帳戶。',
    '',
    '**減碳行為**',
    '',
    '1. **哪些減碳行為可以賺取brisel®印花？**',
    '',
    '   回收飲品膠樽（掃瞄條碼或拍照）、Tramex車程及步行。',
    '',
    '2. **綁定帳戶前的減碳行為計算在內嗎？**',
    '',
    '   不計算在內。只有綁定帳戶後的減碳行為才可賺取brisel®印花。',
    '',
    '3. **提交回收記錄後，何時收到獎賞？**',
    '',
    '   我們會於5個工作天內審核記錄，並於批核後發放LF分及brisel®印花。',
    '',
    '4. **回收賺分設有上限嗎？**',
    '',
    '   有。每月最多可透過回收賺取2,000 LF分。',
    '',
    '5. **為甚麼我乘搭Tramex後未有收到印花？**',
    '',
    '   請確保你已連結八達通，並已領取每月獎賞。每月獎賞由下月5號開始可供領取。',
    '',
    '6. **為甚麼沒有我的步行記錄？**',
    '',
    '   請每週最少開啟Leafora一次，以同步你的步行記錄。',
    '',
    '**回收挑戰**',
    '',
    '1. **如何領取回收挑戰的獎賞？**',
    '',
    '   綁定KOLV+帳戶，並回收最少1個飲品膠樽。當全體用戶合力達成關卡後，於2027年4月30日23：59或之前到「回收挑戰」點擊「領取」即可。',
  ].join('\n'),

  // Buttons at the end of the page
  bind_button: '立即綁定KOLV+帳戶',
  sign_up_button: '立即註冊',

  // Green actions
  green_actions_title: '實踐減碳，賺取雙重獎賞',
  green_actions_description:
    '2026年10月1日至2027年3月31日期間，綁定KOLV+帳戶並完成指定減碳行為，即可同時賺取LF分及brisel®印花！',
  carousel_points_to_note: '重要提示：',
  carousel_notes_barcode:
    '1. 由2026年10月1日起，綁定帳戶後以掃瞄條碼方式回收飲品膠樽所賺取的LF分，方可兌換成brisel®印花\n2. 請將所有回收物放在回收箱前拍照\n3. 記錄將於5個工作天內完成審核\n4. 每月最多可透過回收賺取2,000 LF分',
  carousel_notes_photoTaking:
    '1. 由2026年10月1日起，綁定帳戶後以拍照方式回收飲品膠樽所賺取的LF分，方可兌換成brisel®印花\n2. 請將所有回收物放在回收箱前拍照\n3. 記錄將於5個工作天內完成審核\n4. 每月最多可透過回收賺取2,000 LF分',
  carousel_notes_tramexRides:
    '1. 車程由綁定KOLV+帳戶的月份開始計算，最早為2026年10月。例如你於11月15日綁定帳戶，11月的車程便會計算在內\n2. 請於2027年4月30日23：59或之前領取乘車獎賞，以賺取brisel®印花',
  carousel_notes_steps:
    '1. 步行記錄由綁定KOLV+帳戶後的下一週開始計算，最早為2026年10月4日\n2. 請每週最少開啟Leafora一次，以同步你的步行記錄\n3. 2027年3月21日至27日是可賺取brisel®印花的最後一週',

  // Recycling challenge
  relay_challenge_title: '百萬空樽回收挑戰',
  relay_challenge_description:
    '挑戰期為2026年10月1日至2027年3月31日23：59。一起回收100萬個飲品膠樽吧！記得於2027年4月30日23：59或之前領取獎賞。',
  relay_challenge_progress_bottles: '飲品膠樽',
  relay_challenge_progress_description: '目標： %{number}',
  relay_challenge_milestone: '第%{zhNumber}關',
  relay_challenge_bottles: '膠樽',
  relay_challenge_lf_points: '%{number} LF分',
  relay_challenge_button_collect: '領取',
  relay_challenge_button_collected: '已領取',

  // Popups
  remind_recycling_title: '回收1個膠樽以領取獎賞！',
  remind_recycling_content:
    '回收1個飲品膠樽即可符合領取獎賞資格。使用掃瞄條碼或拍照功能提交你的回收記錄，以解鎖你的獎賞',
  bind_title: '綁定KOLV+帳戶以領取獎賞！',
  bind_content: '完成綁定後，你將即時賺取500 LF分，並可解鎖接力挑戰獎賞！',
  button_bind: '立即綁定帳戶',
  button_later: '稍後再說',
  unbound_title: '已解除綁定KOLV+帳戶',
  unbound_content:
    '你已經解除綁定你的KOLV+帳戶，因此你無法進入此頁面。解除綁定後將無法重新綁定KOLV+帳戶，感謝你的參與！',
  unbound_button: '我明白了！',

  // After the campaign
  wrap_up: '🎉活動已經結束，感謝你的參與！',
};
