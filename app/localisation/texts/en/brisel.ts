export const brisel = {
  points_card_earned: 'You’ve earned',
  points_card_conversion: 'Earn 1 brisel® stamp per 10 VI Vovavu',
  points_card_joined_since: 'Joined on: %{date}',

  lf_points_title: 'What are counted here?',
  lf_points_subtitle_1: 'lf points subtitle 1',
  lf_points_subtitle_2: 'Exclusions:',
  lf_points_description_1: 'lf points description 1',
  lf_points_description_2: 'lf points description 2',
  lf_points_learn_more: 'Learn more',

  tab_overview: 'Overview',
  tab_green_actions: 'Green Actions',
  tab_relay_challenge: 'Recycling Challenge',

  id_title: 'Your Leafora ID',
  id_content: 'Bind to earn double rewards with KOLV+',
  id_copy: 'Copy',

  tnc_title: 'Terms & Conditions',
  tnc_content: 'tnc content',
  faq_title: 'FAQ',
  faq_content: 'faq content',

  bind_button: 'Bind my KOLV+ account now',
  sign_up_button: 'Sign up now',

  green_actions_title: 'Doubling your Rewards from Green Actions',
  green_actions_description: 'green actions description',
  carousel_points_to_note: 'Points to note:',
  carousel_notes_barcode: 'carousel notes barcode',
  carousel_notes_photoTaking: 'carousel notes photoTaking',
  carousel_notes_tramexRides: 'carousel notes tramexRides',
  carousel_notes_steps: 'carousel notes steps',

  relay_challenge_title: '1 Million Bottles Recycling Challenge',
  relay_challenge_description: 'relay challenge description',
  relay_challenge_progress_bottles: 'Beverage Plastic Bottles',
  relay_challenge_progress_description: 'out of %{number}',
  relay_challenge_milestone: 'Milestone %{number}',
  relay_challenge_bottles: 'Bottles',
  relay_challenge_lf_points: '%{number} VI Vovavu',
  relay_challenge_button_collect: 'Collect',
  relay_challenge_button_collected: 'Collected',

  remind_recycling_title: 'Recycle 1 bottle to collect rewards!',
  remind_recycling_content:
    'You’re almost there! Submit 1 Beverage Plastic Bottle to be eligible for your reward. Use Scan Barcode or Take Photo function to submit your record and collect your rewards',
  bind_title: 'bind title',
  bind_content:
    'Upon successful binding, you will earn 500 VI Vovavu instantly and unlock your Recycling Challenge reward.',
  button_bind: 'Bind account now',
  button_later: 'Later',
  unbound_title: 'Account unbound from KOLV+',
  unbound_content:
    'You’ve unbound your KOLV+ account. You can no longer access the campaign page and are not allowed to bind again once unbound. Thank you for your participation!',
  unbound_button: 'Got it!',

  wrap_up: '🎉The campaign has concluded. Thank you for your participation!',
};
