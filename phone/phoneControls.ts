import type { Controls, ReportMessage } from '../app/platform/bridge.ts';
import { change, changeAndOpen, controlPhone, eraseApp, openApp, openKit, settings } from './app.ts';
import { cameraControls } from './cameraControls.ts';
import { buttons, choice, element, field, group, toggle } from './page.ts';

// Controls for what a phone has and a browser lacks. A new control also needs its name in the app's `Controls` type.

const languages = { 'en-HK': 'English', 'zh-Hant-HK': '繁體中文', 'zh-Hans-CN': '简体中文', 'fr-FR': 'Français' };

const places: Record<string, Controls['position'] & { name: string }> = {
  central: { name: 'Central, IFC', latitude: 22.2819, longitude: 114.1581 },
  tsimShaTsui: { name: 'Tsim Sha Tsui', latitude: 22.2988, longitude: 114.1722 },
  mongKok: { name: 'Mong Kok', latitude: 22.3193, longitude: 114.1694 },
  shaTin: { name: 'Sha Tin, New Town Plaza', latitude: 22.3814, longitude: 114.1889 },
  causewayBay: { name: 'Causeway Bay', latitude: 22.2803, longitude: 114.1849 },
  yuenLong: { name: 'Yuen Long', latitude: 22.4445, longitude: 114.0222 },
  london: { name: 'London', latitude: 51.5072, longitude: -0.1276 },
  refused: { name: 'Error: refused', latitude: 0, longitude: 0, code: 1 },
  unavailable: { name: 'Error: not available', latitude: 0, longitude: 0, code: 2 },
  timeOut: { name: 'Error: timeout', latitude: 0, longitude: 0, code: 3 },
};

const permissionNames = { location: 'Location', camera: 'Camera', health: 'Steps', push: 'Notifications' };
const permissionAnswers = {
  granted: 'Granted',
  limited: 'Limited',
  denied: 'Denied',
  blocked: 'Blocked',
  unavailable: 'Unavailable',
} satisfies Record<Controls['permissions'][string], string>;

const routes = `
  faq profile rewards settings gettingStarted exploreNearby exploreRecycling howToEarnLFPoints
  tips?category=4 myCard myCoupon myActivityLog inboxMessage?id=55 rewardStatus/point camera scanner barcodeScanner
  receipt collectRewards guide?type=barcode mission?category=GROUP community stepProgress linkOctopus friendsReferral
  myAchievements`;
const pages = `
  campaign/601 campaign/702?detail.code=CUP-1 campaign/702?detail.code=OLD-1 campaign/702?detail.code=BAD-1
  campaign/702?detail.code=FULL-1 campaign/703?detail.code=RIVER-1
  campaign/601?detail.code=BOX-1&detail.items=cup|bottle&detail.amounts=1|2 campaign/605?detail.code=Z-1&zid.code=Z-1
  home/?referCode=LF00012345 progressive/1 community/11 news_feeds/299?communityId=11
  brisel-campaign`;
const words = (text: string) => text.trim().split(/\s+/);

/** One campaign of every kind and state, by its id on the mock server. */
const campaigns = {
  601: 'photo',
  602: 'barcode',
  702: 'QR code',
  703: 'QR code at a place',
  704: 'water',
  705: 'receipt',
  708: 'QR code, extra rewards',
  706: 'referral',
  31: 'walk',
  30: 'rides',
  701: 'check-in',
  715: 'check-in for a coupon',
  714: 'check-in, not started',
  707: 'habit',
  709: 'granted by the server',
  716: 'ended',
  801: 'coupon',
  802: 'coupon at a discount',
  803: 'free coupon',
  804: 'coupon with a store',
  805: 'coupon for others',
  806: 'coupon, out of stock',
  807: 'coupon, not started',
  721: 'message',
  722: 'message of 5,000 words',
  900: 'sponsor',
};
const campaignLinks = Object.entries(campaigns).map(([id, name]) => [
  `leafora://campaignDetail?id=${id}`,
  `Campaign ${id}: ${name}`,
]);

const links = [
  ...words(routes).map((route) => `leafora://${route}`),
  ...words(pages).map((page) => `https://app.leafora.example/${page}`),
  'https://www.example.com/not-ours',
];

/** Opens any screen with its parameters, for example a popup that is hard to reach in the app. */
const screenControls = (): Node => {
  const route = {
    name: 'CustomRewardPopup',
    params: '{ "title": "Well done", "point": 20, "firstButtonText": "Collect" }',
  };
  const names = element('datalist', { id: 'routes' });
  window.addEventListener('message', ({ data }: MessageEvent<ReportMessage | undefined>) => {
    if (data?.fromPhone !== 'routes') return;
    names.replaceChildren(...(data.value as string[]).map((value) => element('option', { value })));
  });
  const name = field('Name', route.name, (value) => (route.name = value));
  name.querySelector('input')!.setAttribute('list', names.id);
  const params = field('Parameters', route.params, (value) => (route.params = value));
  const open = () => {
    const input = params.querySelector('input')!;
    try {
      controlPhone('route', { name: route.name, params: JSON.parse(route.params || '{}') });
      input.setCustomValidity('');
    } catch (error) {
      input.setCustomValidity(String(error));
    }
    input.reportValidity();
  };
  return group('Open a screen', name, names, params, buttons({ 'Open it': open }));
};

export const phoneControls = (): Node[] => {
  let link = links[0];
  const linkField = field('Link', link, (value) => (link = value));
  const linkOptions = Object.fromEntries([...links.map((ready) => [ready, ready]), ...campaignLinks]);
  const linkChoice = choice('Example links', linkOptions, link, (value) => {
    link = linkField.querySelector('input')!.value = value;
  });

  const push = {
    title: 'Reward ready',
    content: 'A free oat latte is yours',
    url: 'leafora://myCoupon',
    inbox_message_id: '55',
  };

  const { position, permissions, health = { isInstalled: true, steps: 4200 } } = settings;
  const isCurrentPosition = (place: Controls['position']) =>
    place.latitude === position?.latitude && place.longitude === position?.longitude && place.code === position?.code;
  const here = Object.keys(places).find((name) => isCurrentPosition(places[name])) ?? 'central';

  return [
    group(
      'Phone',
      choice('Screen size', { '375x667': '375 × 667', '390x844': '390 × 844' }, settings.size!, (size) =>
        changeAndOpen({ size }),
      ),
      choice('System', { android: 'Android', ios: 'iOS' }, settings.isIos ? 'ios' : 'android', (system) =>
        changeAndOpen({ isIos: system === 'ios' }),
      ),
      toggle('Safe areas', settings.hasEdges!, (hasEdges) => changeAndOpen({ hasEdges })),
      choice('Language after a reinstall', languages, settings.locale!, (locale) => changeAndOpen({ locale })),
      toggle('Splash screen', settings.hasSplash!, (hasSplash) => changeAndOpen({ hasSplash })),
      toggle('Online', settings.online!, (online) => change('online', online)),
      toggle('In the foreground', true, (isActive) => controlPhone('appState', isActive ? 'active' : 'background')),
      buttons({ 'Restart the app': () => openApp(), 'Reinstall the app': eraseApp, 'See the kit': openKit }),
    ),
    screenControls(),
    group(
      'Incoming link',
      linkChoice,
      linkField,
      buttons({ 'Open it': () => controlPhone('link', link), 'Start the app with it': () => openApp(link) }),
    ),
    group(
      'Push message',
      ...Object.entries(push).map(([name, value]) =>
        field(name, value, (changed) => Object.assign(push, { [name]: changed })),
      ),
      buttons({
        'Arrives in the open app': () => controlPhone('push', { data: { ...push }, how: 'open' }),
        'Tapped outside the app': () => controlPhone('push', { data: { ...push }, how: 'background' }),
      }),
    ),
    cameraControls(),
    group(
      'Health service',
      toggle('Installed', health.isInstalled, (isInstalled) =>
        change('health', { ...health, ...settings.health, isInstalled }),
      ),
      field('Steps on each day', String(health.steps), (steps) =>
        change('health', { ...health, ...settings.health, steps: Number(steps) || 0 }),
      ),
    ),
    group(
      'Permissions and position',
      ...Object.entries(permissionNames).map(([name, label]) =>
        choice(label, permissionAnswers, permissions?.[name] ?? 'denied', (answer) =>
          change('permissions', { ...settings.permissions, [name]: answer } as Controls['permissions']),
        ),
      ),
      choice('Position', Object.fromEntries(Object.entries(places).map(([id, { name }]) => [id, name])), here, (id) => {
        const { name, ...place } = places[id];
        change('position', place);
      }),
    ),
  ];
};
