export const discover = {
  // Filters
  filter: 'Filter',
  discover_filter_brand: 'Brand',
  discover_filter_district: 'District',
  discover_filter_green_shopping: 'Green Shopping',
  discover_filter_clear_all: 'Clear All',
  discover_filter_apply: 'Apply',
  discover_filter_no_result: 'No results found',

  // Rewards of a place
  discover_earn_carbon_savings: 'Earn Carbon Savings',
  discover_earn_lf_points: 'Earn VI Vovavu',
  discover_earn_both: 'Earn VI Vovavu & Carbon Savings',

  // Leaving unsaved changes
  discover_unsave_title: 'Are you sure?',
  discover_unsave_content:
    'You have unsaved changes on this page. Choose "Stay" to remain on this page or "Leave" to quit your recycling journey',
  discover_unsave_left_button: 'Leave',
  discover_unsave_right_button: 'Stay',

  // No recycling point nearby
  discover_no_relate_challenges: 'No recycling point nearby',
  discover_no_relate_content: 'Sorry, no valid recycling point is near you. Please try again elsewhere.',
  discover_no_relate_ok: 'OK',

  // Places and recycling instructions
  discover_activity: 'Activities',
  discover_show_list: 'Show list',
  discover_common_recylables: 'Common Recyclables',
  discover_recylable_materials: 'Recyclable Materials',
  discover_not_available: 'Not available',
  discover_public: 'Public',
  discover_private: 'Private',
  discover_recycle_tips: 'Recycling Tips',
  discover_address_copied: 'Address copied',
  discover_get_direction: 'Get directions',
  discover_location_details: 'Location details',
  discover_suggest: 'Suggest an update?',
  discover_collect_what: 'What can be recycled?',
  discover_related_activities: 'Green Challenges',
  discover_take_photo: 'Take photo',
  discover_capture_receipt: 'Capture receipt',
  discover_common_recycle_material: 'Common Recyclables / Materials',
  discover_recycle_instruction: 'Recycling Instructions',
  discover_can_be_recycle: 'Can be recycled',
  discover_can_not_be_recycle: "Can't be recycled",

  // The photo of a recycling record
  photo_preview_title: "I'd like to recycle...",
  photo_preview_subtitle: 'Select type and quantity below',
  photo_preview_reset: 'Reset',
  photo_preview_max_number: 'Maximum number of items: %{count}',
  photo_preview_submit: 'Submit',

  // Feedback on places
  reportTitle: 'Missing or inaccurate info?',
  reportContent: 'Select "Continue" and share your feedback with us.',
  reportLeftButton: 'Cancel',
  reportRightButton: 'Continue',
  missingLocationTitle: 'Missing Green Locations?',
  missingLocationContent: 'Select "Continue" and share your feedback with us.',

  // Confirming a recycling record
  confirm_submit_title: 'Confirm to submit?',
  confirm_submit_content: 'Do you want to submit this recycling record?',

  // Others
  materials: 'Materials',
  confirm: 'Confirm',
  feedback: 'Feedback',
  all_items: 'All Common Recyclables and Materials',
  search_vending_machinese: 'Search for Reverse Vending Machines',
  searchThisArea: 'Search this area',
  un_recycling_remark: 'Not eligible for recycling record submission',
};
