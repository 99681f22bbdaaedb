export const home = {
  // Header and missions
  welcome_guest: 'Welcome to Leafora!',
  sign_up_login: 'Sign up / Login',
  myMission: 'My Mission',
  collect: 'Collect',

  // What to do next
  whatToDoNext: 'What to do next? 👉🏻',
  manage: 'Manage',

  // Shortcuts. The text's key is the shortcut's key in lower case
  getting_started: 'Getting started',
  how_to_earn_lf_points: 'How to earn VI Vovavu?',
  take_photo_recycling: 'Take Photo (Recycling)',
  scan_barcode_recycling: 'Scan Barcode (Recycling)',
  link_your_octopus: 'Link your Octopus',
  guide_to_submit_action: 'Guide to submit action',
  tramex_ride_progress: 'Tramex Rides progress',
  steps_progress: 'Steps progress',
  my_coupon: 'My Coupon',
  recycling_tips: 'Recycling Tips',
  explore_go_green_map: 'Explore go-green map',

  // Other sections
  myProgress: 'My Progress ☘️',
  myCarbonSavings: 'My Carbon Savings',
  banner_title: 'Highlights 🌟',

  // For screen readers
  to_the_end: 'To the end of the page',

  // Texts inside the banner images, which art/images/home.ts draws
  brisel_banner: 'Save bottles with brisel®',
  brisel_banner_line: 'Join us and win rewards',
  first_try_banner: 'Recycle for the first time',
  first_try_banner_line: 'Snap a photo and earn VI Vovavu',

  whatToDoNextSettings: {
    title: 'Manage shortcuts',
    instructionTitle: 'Customise your shortcuts',
    instructionContent:
      'Drag and drop vertically with the button at the right to customise your shortcuts (Except for pinned shortcuts). Click the Update button once you finished customising.',
    getting_started: 'Getting started',
    how_to_earn_lf_points: 'How to earn VI Vovavu?',
    take_photo_recycling: 'Take Photo (Recycling)',
    scan_barcode_recycling: 'Scan Barcode (Recycling)',
    link_your_octopus: 'Link your Octopus',
    guide_to_submit_action: 'Guide to submit action',
    tramex_ride_progress: 'Tramex Rides progress',
    steps_progress: 'Steps progress',
    my_coupon: 'My Coupon',
    recycling_tips: 'Recycling Tips',
    explore_go_green_map: 'Explore go-green map',
    update: 'Update',
    error_pin: 'You cannot change the order of the pinned shortcuts.',
    success: 'Your shortcuts have been updated.',
  },
};
