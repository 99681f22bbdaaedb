import { inChinese, memberOf, type Api } from './helpers.ts';
import { campaignOf, categories } from './campaignRecords.ts';
import { ridesSettings } from './steps.ts';

// The content of the home tab. The app ignores a member's shortcuts unless there are exactly these eleven.
const shortcutKeys = [
  'GETTING_STARTED',
  'HOW_TO_EARN_LF_POINTS',
  'TAKE_PHOTO_RECYCLING',
  'SCAN_BARCODE_RECYCLING',
  'LINK_YOUR_OCTOPUS',
  'GUIDE_TO_SUBMIT_ACTION',
  'TRAMEX_RIDE_PROGRESS',
  'STEPS_PROGRESS',
  'MY_COUPON',
  'RECYCLING_TIPS',
  'EXPLORE_GO_GREEN_MAP',
];

const pictureName = (key: string) => key.toLowerCase().replaceAll('_', '-');
const slides = (language: string) => [1, 2, 3].map((number) => `/media/getting-started-${number}-${language}.png`);

const shortcuts = shortcutKeys.map((key, i) => ({
  id: i + 1,
  key,
  is_pinned: i === 0,
  cover_photo: `/media/shortcut-${pictureName(key)}.png`,
  custom_image_large_device_urls: i ? [] : slides('en'),
  translations: inChinese({ custom_image_large_device_urls: i ? [] : slides('zh') }),
}));

const greeting = {
  background_image_signed_in_view_url: '/media/greeting-member.png',
  background_image_guest_view_url: '/media/greeting-guest.png',
  mission_card_style: 'SKY',
};

export const home = (api: Api) => {
  const viewed = new Map<string, Set<number>>();
  const orders = new Map<string, number[]>();

  const shortcutsFor = (uid = '') => {
    const order = orders.get(uid) ?? [];
    return shortcuts
      .map((shortcut) => ({ ...shortcut, have_viewed: viewed.get(uid)?.has(shortcut.id) ?? false }))
      .sort((a, b) => order.indexOf(a.id) - order.indexOf(b.id));
  };

  api.get('/customers/homepage-content-bundle', (c) =>
    c.json({
      what_to_do_next: shortcutsFor(c.get('member')?.uid),
      afc_config: ridesSettings,
      greeting_section: greeting,
      offer_categories: categories.filter(({ type }) => type !== 'EARNING_CAMPAIGN'),
      step_campaign: { campaign: campaignOf(31) },
    }),
  );
  api.get('/customers/what_to_do_next', (c) => c.json(shortcutsFor(c.get('member')?.uid)));
  api.post('/customers/:uid/view_what_to_do_next', async (c) => {
    const { uid } = memberOf(c);
    const { id } = await c.req.json();
    viewed.set(uid, new Set(viewed.get(uid)).add(id));
    return c.json({});
  });
  api.post('/customers/:uid/custom_what_to_do_next', async (c) => {
    orders.set(memberOf(c).uid, (await c.req.json()).ids);
    return c.json({});
  });
  api.get('/banner/greeting-section', (c) => c.json(greeting));
};
