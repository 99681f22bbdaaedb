import { KOLV_PLUS_HOTLINE, KOLV_PLUS_TERMS } from '@/core/configuration';

export const brisel = {
  // Points card
  points_card_earned: 'You’ve earned',
  points_card_conversion: 'Earn 1 brisel® stamp per 10 VI Vovavu',
  points_card_joined_since: 'Joined on: %{date}',

  // Which points the campaign counts
  lf_points_title: 'What are counted here?',
  lf_points_subtitle_1: 'VI Vovavu that earn brisel® stamps within the campaign period:',
  lf_points_subtitle_2: 'Exclusions:',
  lf_points_description_1:
    '* VI Vovavu from recycling records of beverage plastic bottles that are submitted after binding\n* VI Vovavu from Tramex Rides that are collected after binding\n* VI Vovavu from steps that are earned after binding',
  lf_points_description_2:
    '* Bonus VI Vovavu, such as those from binding, missions and extra-rewards campaigns\n* VI Vovavu from receipts uploaded in KOLV+\n* VI Vovavu from the Recycling Challenge\n* You can still find the records above in "My VI Vovavu"',
  lf_points_learn_more: 'Learn more',

  // Tabs
  tab_overview: 'Overview',
  tab_green_actions: 'Green Actions',
  tab_relay_challenge: 'Recycling Challenge',

  // Member ID
  id_title: 'Your Leafora ID',
  id_content: 'Bind to earn double rewards with KOLV+',
  id_copy: 'Copy',

  // Terms and frequently asked questions
  tnc_title: 'Terms & Conditions',
  tnc_content: [
    '1. The campaign is co-organised by Kolvane and Leafora (the “Organisers”) and runs from 1 Oct 2026 (00:00) to 31 Mar 2027 (23:59), Hong Kong time (the “Campaign Period”).',
    '2. Key deadlines:',
    '    * Last day to bind accounts and to submit green actions: 31 Mar 2027 (23:59)',
    '    * Last day to collect the rewards of Tramex Rides and of the Recycling Challenge: 30 Apr 2027 (23:59)',
    '    * Last day to use brisel® stamps: 30 Apr 2027 (23:59)',
    '3. To take part, members must:',
    '    * be registered in both Leafora and KOLV+; and',
    '    * have bound the two accounts.',
    '4. Each Leafora account can be bound to one KOLV+ account only. Members who bind for the first time earn 500 VI Vovavu.',
    '5. After binding, members earn 1 brisel® stamp for every 10 VI Vovavu from the designated green actions. Bonus VI Vovavu, VI Vovavu from receipts uploaded in KOLV+ and VI Vovavu from the Recycling Challenge do not earn stamps.',
    '6. Phase 1 (1 Oct 2026 to 31 Jan 2027): stamps can be exchanged for brisel® drink coupons in KOLV+, while stocks last.',
    '7. Phase 2 (1 Feb 2027 to 31 Mar 2027): stamps can be exchanged for brisel® drink coupons and for limited brisel® green gifts in KOLV+, while stocks last. Unused stamps of Phase 1 are carried over.',
    '8. Stamps that are not used by 30 Apr 2027 (23:59) are forfeited. Stamps cannot be transferred or exchanged for cash.',
    '9. Designated green actions:',
    '    * Recycling beverage plastic bottles by Scan Barcode or Take Photo: up to 2,000 VI Vovavu per month',
    '    * Tramex Rides: the monthly rewards from Oct 2026 to Mar 2027',
    '    * Steps: the weekly rewards from the week of 4 Oct 2026 to the week of 21 Mar 2027',
    '10. Recycling Challenge: during the Campaign Period, all members together aim to recycle 1,000,000 beverage plastic bottles.',
    '11. Each member who has bound the accounts and recycled at least 1 beverage plastic bottle can collect the reward of every milestone reached:',
    '    * 200,000 bottles: 20 VI Vovavu',
    '    * 400,000 bottles: 40 VI Vovavu',
    '    * 600,000 bottles: 60 VI Vovavu',
    '    * 800,000 bottles: 80 VI Vovavu',
    '    * 1,000,000 bottles: 300 VI Vovavu',
    '12. Recycling records must be genuine, submitted in front of a recycling bin and approved by Leafora. VI Vovavu and stamps from duplicated or false records will be revoked. In case of dispute, the decision of the Organisers is final.',
    '13. Members who unbind their KOLV+ account leave the campaign at once: they can no longer open the campaign page, earn stamps or collect rewards, and cannot bind again.',
    `14. The use of KOLV+ is subject to its own terms and conditions. Click [here](${KOLV_PLUS_TERMS}) for details.`,
  ].join('\n'),
  faq_title: 'FAQ',
  faq_content: [
    '**General mechanism**',
    '',
    '1. **How can I take part in the campaign?**',
    '',
    '   Register in both Leafora and KOLV+, then bind your accounts by tapping “Bind my KOLV+ account now” on the campaign page.',
    '',
    '2. **How do I earn brisel® stamps?**',
    '',
    '   After binding, you earn 1 brisel® stamp for every 10 VI Vovavu from recycling beverage plastic bottles, Tramex Rides and steps.',
    '',
    '3. **Where can I see and use my brisel® stamps?**',
    '',
    `   Your stamps are kept in KOLV+. For any enquiries about stamps, please call the KOLV+ hotline at ${KOLV_PLUS_HOTLINE}.`,
    '',
    '**Binding and unbinding**',
    '',
    '1. **What do I need to bind my accounts?**',
    '',
    '   You need your Leafora ID. You can copy it at the bottom of the “Overview” tab and paste it in KOLV+.',
    '',
    '2. **Can I bind my account again after unbinding?**',
    '',
    '   No. Once unbound, you can no longer open the campaign page or bind again.',
    '',
    '**Green actions**',
    '',
    '1. **Which green actions earn brisel® stamps?**',
    '',
    '   Recycling beverage plastic bottles (by Scan Barcode or Take Photo), Tramex Rides and steps.',
    '',
    '2. **Do green actions before binding count?**',
    '',
    '   No. Only green actions after binding earn brisel® stamps.',
    '',
    '3. **When will I receive the rewards for my recycling records?**',
    '',
    '   Records are reviewed within 5 working days. VI Vovavu and brisel® stamps are credited after approval.',
    '',
    '4. **Is there a limit for recycling?**',
    '',
    '   Yes. You can earn up to 2,000 VI Vovavu from recycling per month.',
    '',
    '5. **Why haven’t I received stamps for my Tramex Rides?**',
    '',
    '   Please make sure that your Octopus is linked and that you have collected your monthly rewards, which are ready from the 5th of the following month.',
    '',
    '6. **Why are my steps missing?**',
    '',
    '   Please open Leafora at least once a week so that your steps are synced.',
    '',
    '**Recycling Challenge**',
    '',
    '1. **How can I collect the rewards of the Recycling Challenge?**',
    '',
    '   Bind your KOLV+ account and recycle at least 1 beverage plastic bottle. Once all members together have reached a milestone, tap “Collect” on the “Recycling Challenge” tab by 30 Apr 2027 (23:59).',
  ].join('\n'),

  // Buttons at the end of the page
  bind_button: 'Bind my KOLV+ account now',
  sign_up_button: 'Sign up now',

  // Green actions
  green_actions_title: 'Doubling your Rewards from Green Actions',
  green_actions_description:
    'From 1 Oct 2026 to 31 Mar 2027, bind your KOLV+ account to earn both VI Vovavu and brisel® stamps for designated green actions!',
  carousel_points_to_note: 'Points to note:',
  carousel_notes_barcode:
    '1. Only VI Vovavu from beverage plastic bottles submitted by Scan Barcode after binding and from 1 Oct 2026 onwards earn brisel® stamps\n2. Take the photo in front of the recycling bin with all recyclables in it\n3. Records are approved within 5 working days\n4. VI Vovavu from recycling are capped at 2,000 per month',
  carousel_notes_photoTaking:
    '1. Only VI Vovavu from beverage plastic bottles submitted by Take Photo after binding and from 1 Oct 2026 onwards earn brisel® stamps\n2. Take the photo in front of the recycling bin with all recyclables in it\n3. Records are approved within 5 working days\n4. VI Vovavu from recycling are capped at 2,000 per month',
  carousel_notes_tramexRides:
    '1. Tramex Rides count from the month in which you bind your KOLV+ account, and from Oct 2026 at the earliest\n2. Collect your ride rewards by 30 Apr 2027 (23:59) to earn brisel® stamps',
  carousel_notes_steps:
    '1. Steps count from the week after you bind your KOLV+ account, and from the week of 4 Oct 2026 at the earliest\n2. Open Leafora at least once a week so that your steps are synced\n3. The week of 21 to 27 Mar 2027 is the last one that earns brisel® stamps',

  // Recycling challenge
  relay_challenge_title: '1 Million Bottles Recycling Challenge',
  relay_challenge_description:
    'From 1 Oct 2026 to 31 Mar 2027 (23:59), let’s recycle 1 million beverage plastic bottles together! Remember to collect your rewards by 30 Apr 2027 (23:59).',
  relay_challenge_progress_bottles: 'Beverage Plastic Bottles',
  relay_challenge_progress_description: 'out of %{number}',
  relay_challenge_milestone: 'Milestone %{number}',
  relay_challenge_bottles: 'Bottles',
  relay_challenge_lf_points: '%{number} VI Vovavu',
  relay_challenge_button_collect: 'Collect',
  relay_challenge_button_collected: 'Collected',

  // Popups
  remind_recycling_title: 'Recycle 1 bottle to collect rewards!',
  remind_recycling_content:
    'You’re almost there! Submit 1 Beverage Plastic Bottle to be eligible for your reward. Use Scan Barcode or Take Photo function to submit your record and collect your rewards',
  bind_title: 'Bind your KOLV+ account to collect rewards!',
  bind_content:
    'Upon successful binding, you will earn 500 VI Vovavu instantly and unlock your Recycling Challenge reward.',
  button_bind: 'Bind account now',
  button_later: 'Later',
  unbound_title: 'Account unbound from KOLV+',
  unbound_content:
    'You’ve unbound your KOLV+ account. You can no longer access the campaign page and are not allowed to bind again once unbound. Thank you for your participation!',
  unbound_button: 'Got it!',

  // After the campaign
  wrap_up: '🎉The campaign has concluded. Thank you for your participation!',
};
