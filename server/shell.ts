import { inChinese, memberOf, type Api, type SharedState } from './helpers.ts';
import type { Feature } from './control.ts';

// The requests of the app shell: versions, features and the splash advertisement.

const splashAd = {
  id: 9,
  cover_photo_url: '/media/splash-ad-en.png',
  translations: inChinese({ cover_photo_url: '/media/splash-ad-zh.png' }),
  type: 'IMAGE_WITH_SEE_MORE_BUTTON',
  loading_delay: 3,
  redirect_type: 'IN_APP_CAMPAIGN',
  redirect_url: '',
  campaign: 601,
};

export const shell = (api: Api, { switches, now }: SharedState) => {
  const viewedBy = new Set<unknown>();

  api.get('/app-latest-version', (c) => c.json({ app_version: switches.versions }));

  // An announced change applies as soon as the server's clock has reached its time.
  const currentState = ({ enabled, next_transition_at }: Feature): Feature =>
    next_transition_at && Date.parse(next_transition_at) <= now()
      ? { enabled: !enabled }
      : { enabled, next_transition_at };

  api.get('/feature-states', (c) => {
    const features = Object.entries(switches.features).map(([key, feature]) => [key, currentState(feature)]);
    return c.json({ features: Object.fromEntries(features), server_time: new Date(now()).toISOString() });
  });

  api.post('/customers/get_splash_ad', async (c) => {
    const { app_installation } = await c.req.json();
    return c.json(switches.splashAd && !viewedBy.has(app_installation) ? { splash_ad: splashAd } : {});
  });
  api.post('/customers/view_splash_ad', async (c) => {
    viewedBy.add((await c.req.json()).app_installation);
    return c.json({});
  });

  // The app sends these logs, and nothing here uses them.
  api.post('/customers/log_event', (c) => c.json({}));
  api.post('/customers/error_log_event', (c) => c.json({}));
  api.post('/customers/log_campaign/:id', (c) => c.json({}));
  api.post('/customers/:uid/log_login', (c) => c.json({ uid: memberOf(c).uid }));
};
