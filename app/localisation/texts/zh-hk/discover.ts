export const discover = {
  // Filters
  filter: '篩選',
  discover_filter_brand: '品牌',
  discover_filter_district: '地區',
  discover_filter_green_shopping: '環保購物',
  discover_filter_clear_all: '清除全部',
  discover_filter_apply: '套用',
  discover_filter_no_result: '找不到結果',

  // Rewards of a place
  discover_earn_carbon_savings: '賺取減碳量',
  discover_earn_lf_points: '賺取LF分',
  discover_earn_both: '賺取LF分及減碳量',

  // Leaving unsaved changes
  discover_unsave_title: '你確定嗎？',
  discover_unsave_content: '此頁面尚有未儲存的回收記錄。選擇「保留」繼續留在此頁面或「離開」放棄提交回收記錄。',
  discover_unsave_left_button: '離開',
  discover_unsave_right_button: '保留',

  // No recycling point nearby
  discover_no_relate_challenges: '找不到附近的回收點',
  discover_no_relate_content: '您所在位置附近沒有回收點，請到其他地點再嘗試。',
  discover_no_relate_ok: '確定',

  // Places and recycling instructions
  discover_activity: '減碳活動',
  discover_show_list: '顯示列表',
  discover_common_recylables: '常見回收物品',
  discover_recylable_materials: '可回收物料',
  discover_not_available: '暫停開放',
  discover_public: '公眾開放',
  discover_private: '私人地點',
  discover_recycle_tips: '回收小貼士',
  discover_address_copied: '已複製地址',
  discover_get_direction: '路線指示',
  discover_location_details: '地點詳情',
  discover_suggest: '建議更新資料？',
  discover_collect_what: '可以回收甚麼？',
  discover_related_activities: '相關減碳活動',
  discover_take_photo: '拍照',
  discover_capture_receipt: '拍攝收據',
  discover_common_recycle_material: '常見回收物品／物料',
  discover_recycle_instruction: '回收指引',
  discover_can_be_recycle: '可以回收',
  discover_can_not_be_recycle: '不可回收',

  // The photo of a recycling record
  photo_preview_title: '我想回收...',
  photo_preview_subtitle: '請選擇類別及數量',
  photo_preview_reset: '重設',
  photo_preview_max_number: '你可回收的數量上限：%{count}',
  photo_preview_submit: '提交',

  // Feedback on places
  reportTitle: '資料有誤? ',
  reportContent: '選擇“繼續”，與我們一起完善減碳地點資訊。',
  reportLeftButton: '取消',
  reportRightButton: '繼續',
  missingLocationTitle: '減碳地點有遺漏?',
  missingLocationContent: '選擇“繼續”，與我們一起完善減碳地點資訊。',

  // Confirming a recycling record
  confirm_submit_title: '確認提交？',
  confirm_submit_content: '你確認提交此回收記錄嗎？',

  // Others
  materials: '物料',
  confirm: '確認',
  feedback: '意見回饋',
  all_items: '所有常見回收物品及物料',
  search_vending_machinese: '搜尋入樽機',
  searchThisArea: '搜尋此區域',
  un_recycling_remark: '不接受此物料的回收記錄',
};
