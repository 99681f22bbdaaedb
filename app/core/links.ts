import { MESSAGE_LINK, OPEN_IN_APP_HOST, SHARE_URL_SCHEMA } from '@/core/configuration';
import { openAddress } from '@/platform/links';

// A key that a build leaves empty matches no link.

export const urlBelongsToApp = (link?: string | null): boolean =>
  !!link &&
  ((OPEN_IN_APP_HOST !== '' && link.includes(OPEN_IN_APP_HOST)) ||
    (SHARE_URL_SCHEMA !== '' && link.startsWith(SHARE_URL_SCHEMA)) ||
    (MESSAGE_LINK !== '' && link.includes(`${MESSAGE_LINK}://`)));

export const urlInAppLink = (link?: string | null): boolean =>
  !!link &&
  ((SHARE_URL_SCHEMA !== '' && link.startsWith(SHARE_URL_SCHEMA)) ||
    (MESSAGE_LINK !== '' && link.includes(`${MESSAGE_LINK}:`)));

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
  else if (!urlBelongsToApp(link)) openAddress(link).catch(() => undefined);
};
