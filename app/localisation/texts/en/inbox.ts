export const inbox = {
  see_more: 'See more',
  open_camera: 'Open Camera',
  guide: 'Guide',
  faq: 'Customer Support Centre',
};
