import { parseUrl } from '@/core/address';
import { MESSAGE_LINK, OPEN_IN_APP_HOST, SHARE_URL_SCHEMA } from '@/core/configuration';
import { openUrl } from '@/platform/links';

// A scheme or host that the build's configuration leaves empty matches no link.

/**
 * Whether the app opens the link itself. Only the host of a web link counts: a page for sharing on another website may
 * contain one of our links in its address.
 */
export const urlBelongsToApp = (link?: string | null): boolean => {
  if (!link) return false;
  const address = parseUrl(link);
  if (address && /^https?:$/.test(address.protocol)) {
    return OPEN_IN_APP_HOST !== '' && address.host.toLowerCase() === OPEN_IN_APP_HOST.toLowerCase();
  }
  return (
    (SHARE_URL_SCHEMA !== '' && link.startsWith(SHARE_URL_SCHEMA)) ||
    (MESSAGE_LINK !== '' && link.includes(`${MESSAGE_LINK}://`))
  );
};

/** Whether the link has one of the app's own schemes, such as `leafora:`. */
export const urlInAppLink = (link?: string | null): boolean =>
  !!link &&
  ((SHARE_URL_SCHEMA !== '' && link.startsWith(SHARE_URL_SCHEMA)) ||
    (MESSAGE_LINK !== '' && link.includes(`${MESSAGE_LINK}:`)));

/** Schemes that could run a script, read files on the phone or control other apps. */
const unsafeSchemes = /^\s*(javascript|file|content|intent|data):/i;

/** Opens a link outside of the app, for example in the browser. */
export const openOutside = (link: string): void => {
  if (!unsafeSchemes.test(link)) openUrl(link).catch(() => undefined);
};

export type LinkOptions = {
  /**
   * Set for links in texts and from outside of the app. If such a link contains a campaign's code, the member takes
   * part in the campaign. Other links only open its page.
   */
  isDeepLink?: boolean;
};
type LinkRouter = (link: string, options?: LinkOptions) => void;

let route: LinkRouter | undefined;

/** The app shell sets the function that follows the app's own links, because core does not know the screens. */
export const setLinkRouter = (router: LinkRouter): void => {
  route = router;
};

/** Opens a link: the app's own links in the app, all others outside. */
export const handleOpenLink: LinkRouter = (link, options) => {
  if (route) route(link, options);
  else if (!urlBelongsToApp(link)) openOutside(link);
};
