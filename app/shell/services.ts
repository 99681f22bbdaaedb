import { MAINTENANCE_CONFIG_DOMAIN } from '@/core/configuration';
import { APIHelper } from '@/core/requests';

// These responses can change at any time, so they must not come from a cache.
const header = { 'cache-control': 'no-cache, no-store, max-age=0, must-revalidate' };
const timeout = 10_000;

export const latestVersion = () => APIHelper.get({ link: '/app-latest-version' });
export const getAppMaintenanceStatus = () =>
  APIHelper.get({
    link: '/maintenance_config/maintenance.json',
    header,
    config: { baseURL: MAINTENANCE_CONFIG_DOMAIN, timeout },
  });
export const getFeatureStates = () => APIHelper.get({ link: '/feature-states', header, config: { timeout } });

export const getSplashAd = (input: object) => APIHelper.post({ link: '/customers/get_splash_ad', input });
export const viewSplashAd = (input: object) => APIHelper.post({ link: '/customers/view_splash_ad', input });
