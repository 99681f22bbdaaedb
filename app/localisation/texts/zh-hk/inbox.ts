export const inbox = {
  see_more: '更多',
  open_camera: '打開相機',
  guide: '教學',
  faq: '幫助中心',
};
