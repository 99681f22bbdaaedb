import { parseAddress } from '@/core/address';
import { MESSAGE_LINK, OPEN_IN_APP_HOST, SHARE_URL_SCHEMA } from '@/core/configuration';
import { openAddress } from '@/platform/links';

// A key that a build leaves empty matches no link.

/** A web link by its host alone: pages that share one of ours name it in their own address. */
export const urlBelongsToApp = (link?: string | null): boolean => {
  if (!link) return false;
  const address = parseAddress(link);
  if (address && /^https?:$/.test(address.protocol)) {
    return OPEN_IN_APP_HOST !== '' && address.host.toLowerCase() === OPEN_IN_APP_HOST.toLowerCase();
  }
  return (
    (SHARE_URL_SCHEMA !== '' && link.startsWith(SHARE_URL_SCHEMA)) ||
    (MESSAGE_LINK !== '' && link.includes(`${MESSAGE_LINK}://`))
  );
};

export const urlInAppLink = (link?: string | null): boolean =>
  !!link &&
  ((SHARE_URL_SCHEMA !== '' && link.startsWith(SHARE_URL_SCHEMA)) ||
    (MESSAGE_LINK !== '' && link.includes(`${MESSAGE_LINK}:`)));

/** What would run a script, read the phone's files or reach into other apps. */
const leadsNowhere = /^\s*(javascript|file|content|intent|data):/i;

/** Hands a link that is not the app's own to the system. */
export const openOutside = (link: string): void => {
  if (!leadsNowhere.test(link)) openAddress(link).catch(() => undefined);
};

export type LinkOptions = {
  /** From outside the app or from a text: a campaign's code is followed, not only its page opened. */
  isDeepLink?: boolean;
};
type LinkRouter = (link: string, options?: LinkOptions) => void;

let route: LinkRouter | undefined;

/** The shell knows where the app's own links lead and says so here. */
export const setLinkRouter = (router: LinkRouter): void => {
  route = router;
};

/** Follows a link: the app's own inside the app, every other one with the system. */
export const handleOpenLink: LinkRouter = (link, options) => {
  if (route) route(link, options);
  else if (!urlBelongsToApp(link)) openOutside(link);
};
