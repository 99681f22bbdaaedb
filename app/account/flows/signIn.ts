import { messengerAction } from '@/account/flows/account';
import { parseUrl } from '@/core/address';
import { logContentItem } from '@/core/analytics';
import { SHARE_URL_SCHEMA } from '@/core/configuration';
import {
  home,
  navGoBack,
  navigate,
  navigationReset,
  navReplace,
  push,
  removeRoute,
  type Routes,
} from '@/core/navigation';
import { createAction, dispatch } from '@/core/store';
import { randomDigits } from '@/platform/random';

const storeHosts = ['apps.apple.com', 'itunes.apple.com', 'play.google.com'];

/** What the app does when the sign-in page opens an address. */
export type SignInStep = { kind: 'load' } | { kind: 'open' } | { kind: 'signIn'; code: string } | { kind: 'refuse' };

/**
 * `sentState` is the OAuth `state` in the address of the sign-in page, which the server returns with the code. A code
 * with another `state` belongs to somebody else's sign-in and is refused.
 */
export const readSignInStep = (address: string, sentState: string): SignInStep => {
  const isOwn = [`${SHARE_URL_SCHEMA}://`, 'leafora://'].some((start) => address.startsWith(start));
  const parsed = parseUrl(address);
  if (!isOwn) {
    const isStore = parsed?.protocol === 'https:' && storeHosts.includes(parsed.host.toLowerCase());
    return { kind: isStore || address.startsWith('intent://') ? 'open' : 'load' };
  }
  const code = parsed?.query('code');
  if (!code) return { kind: 'open' };
  const state = parsed?.query('state');
  return state !== undefined && state !== sentState ? { kind: 'refuse' } : { kind: 'signIn', code };
};

/** Reads the code from a deep link. Any app can open one, so the link must carry the `state` that the page has sent. */
export const readSignInLink = (link: string, sentState: string): string | undefined => {
  const address = parseUrl(link);
  return address?.query('state') === sentState ? address.query('code') || undefined : undefined;
};

/** Returns a new OAuth `state`. It ends with random digits, so that nobody can guess it. */
export const newSignInState = (): string => `${Date.now()}${randomDigits(16)}`;

/** Says that too many verification codes were requested. `startOver` replaces the sign-in page with a new one. */
export const showLimitPopup = (startOver: () => void): void =>
  navigate('CustomPopupView', {
    image: require('@assets/images/register/reach_limit.png'),
    title: 'Verification failed',
    content: 'verification_reach_limit_comment',
    firstButtonText: 'Got it!',
    firstButtonOnPress: () => {
      navGoBack();
      startOver();
    },
    secondButtonText: 'Go to Customer Support Centre',
    secondButtonOnPress: () => {
      logContentItem('user_click', 'registration_contact_cs');
      navGoBack();
      navGoBack();
      messengerAction();
    },
  });

const showPasswordPopup = () =>
  navigate('CustomPopupView', {
    image: require('@assets/images/register/reset_password.png'),
    title: 'Your password has been updated!',
    content: 'reset_password_content',
    firstButtonText: 'Got it!',
    firstButtonOnPress: navGoBack,
  });

/** What the member has done on the sign-in page, as reported by the page. */
export type SignInProgress = { isSignUp: boolean; isResetPassword: boolean };

/**
 * Closes the sign-in page and opens the page that the member wanted to see. If they have opened another page on top of
 * it in the meantime, they stay there.
 */
export const continueSignedIn = (
  progress: SignInProgress,
  params: NonNullable<Routes['Login']>,
  page: { key: string; isOnTop: boolean },
): void => {
  removeRoute(page.key);
  if (progress.isSignUp) return;
  if (params.fromBrisel) dispatch(createAction('missionList/getBriselMissions')());
  if (!page.isOnTop) return;
  const goHome = () => navReplace(home.name, home.params);
  if (progress.isResetPassword) showPasswordPopup();
  else if (params.goToMissionList) {
    goHome();
    push('MissionList', { fromDeepLink: true });
  } else if (params.goToCommunity) {
    goHome();
    dispatch(createAction('community/goToCommunityOverview')({ communityId: params.communityId!, fromLogin: true }));
  } else if (params.backToHome) goHome();
  else if (params.goToReferralPage) navigationReset({ index: 1, routes: [home, { name: 'ReferralPage' }] });
};
