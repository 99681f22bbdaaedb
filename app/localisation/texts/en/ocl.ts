export const ocl = {
  // Linking
  my_octopus: 'My Octopus',
  new_link_title: 'Earn VI Vovavu from every tap!',
  new_link_content:
    'Earn VI Vovavu from taking Tramex Rides!\n- Rewards can be collected within 2 months, starting from the 5th of each month, after linking your Octopus\n- Unlinking your Octopus does not affect accumulated Tramex Ride records, which will be retained',
  tramex_rides: 'Tramex\nrides',
  tramex_rides_title: 'Tramex Rides',
  tramex_rides_description_unlinked: 'Link Your Octopus',
  tramex_rides_description_linked: 'Linked with Octopus',
  input_your_octopus_number: 'Fill in your Octopus number',
  confirm_terms_and_conditions: 'By linking your Octopus, you agree to the ',
  terms_and_conditions: 'Terms and Conditions of VI Vovavu Promotion',
  and: ' and ',
  personal_information_collection_statement: 'Personal Information Collection Statement',
  end: '.',
  link_now: 'Confirm',
  linked_octopus: 'Linked Octopus',
  unlink_my_octopus: 'Unlink my Octopus',
  know_more: 'Learn more',

  // Results and alerts
  link_successfully_title: "You're all set!",
  link_successfully_content:
    'Your Octopus has been successfully linked! Your green action records will be updated in 2-7 working days.',
  got_it: 'Got it!',
  octopus_number_is_taken_title: 'Oops! This Octopus number has been taken',
  octopus_number_is_taken_content:
    'You can try to link another Octopus or contact our customer service for assistance.',
  ok: 'OK',
  contact_us: 'Contact us',
  unlink_prompt_title: 'Unlink your Octopus?',
  unlink_prompt_content:
    'Are you sure about unlinking your Octopus? Once you click "Confirm" below, you can no longer earn VI Vovavu automatically from Tramex Rides.\n\nFor Tramex Rides, in the next month, you can only collect rewards from your travel records as of yesterday.',
  confirm: 'Confirm',
  cancel: 'Cancel',

  // Terms
  read_and_accept: 'Read and accept',
  update_successfully: 'Starting from tomorrow, you can earn VI Vovavu from different green actions.',

  // Records of the points history
  GREEN_DINING: 'Green Dining',
  GENERAL: 'General',
  GREEN_CAFE: 'Plant Milk',
  GREEN_SHOPS: 'Green Shopping',
  campaign_name: 'OCL Receipt',
  'merchant_name:': 'Merchant:',
  creation_date: 'Creation Date:',
  type: 'Type:',
  octopus: 'Octopus',
};
