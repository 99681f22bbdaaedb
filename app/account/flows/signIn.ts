import { messengerAction } from '@/account/flows/account';
import { parseAddress } from '@/core/address';
import { logContentItem } from '@/core/analytics';
import { SHARE_URL_SCHEMA } from '@/core/configuration';
import {
  home,
  leaveRoute,
  navGoBack,
  navigate,
  navigationReset,
  navReplace,
  push,
  type Routes,
} from '@/core/navigation';
import { createAction, dispatch } from '@/core/store';
import { randomDigits } from '@/platform/random';

const storeHosts = ['apps.apple.com', 'itunes.apple.com', 'play.google.com'];

/** What a step of the sign-in page to an address means. */
export type SignInStep = { kind: 'load' } | { kind: 'open' } | { kind: 'signIn'; code: string } | { kind: 'refuse' };

/**
 * `sentState` went to the sign-in server with the page and comes back with the code. A code that carries another one
 * belongs to somebody else's sign-in.
 */
export const readSignInStep = (address: string, sentState: string): SignInStep => {
  const isOwn = [`${SHARE_URL_SCHEMA}://`, 'leafora://'].some((start) => start !== '://' && address.startsWith(start));
  const parsed = parseAddress(address);
  if (!isOwn) {
    const isStore = parsed?.protocol === 'https:' && storeHosts.includes(parsed.host.toLowerCase());
    return { kind: isStore || address.startsWith('intent://') ? 'open' : 'load' };
  }
  const code = parsed?.query('code');
  if (!code) return { kind: 'open' };
  const state = parsed?.query('state');
  return state !== undefined && state !== sentState ? { kind: 'refuse' } : { kind: 'signIn', code };
};

/** Only a code that carries the page's own state may come from outside it. */
export const readSignInLink = (link: string, sentState: string): string | undefined => {
  const address = parseAddress(link);
  return address?.query('state') === sentState ? address.query('code') || undefined : undefined;
};

/** The time, and something that nobody can guess. */
export const newSignInState = (): string => `${Date.now()}${randomDigits(16)}`;

/** `startOver` opens a fresh sign-in page in the place of this one. */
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

/** What the sign-in page has reported on the way. */
export type SignInProgress = { isSignUp: boolean; isResetPassword: boolean };

/**
 * Where the member goes on from the sign-in page that is closed here; `done` is what it reported on the way. Who has
 * opened another page over it meanwhile stays there.
 */
export const continueSignedIn = (
  done: SignInProgress,
  params: NonNullable<Routes['Login']>,
  page: { key: string; isOnTop: boolean },
): void => {
  leaveRoute(page.key);
  if (done.isSignUp) return;
  if (params.fromBrisel) dispatch(createAction('missionList/getBriselMissions')());
  if (!page.isOnTop) return;
  const goHome = () => navReplace(home.name, home.params);
  if (done.isResetPassword) showPasswordPopup();
  else if (params.goToMissionList) {
    goHome();
    push('MissionList', { fromDeepLink: true });
  } else if (params.goToCommunity) {
    goHome();
    dispatch(createAction('community/goToCommunityOverview')({ communityId: params.communityId!, fromLogin: true }));
  } else if (params.backToHome) goHome();
  else if (params.goToReferralPage) navigationReset({ index: 1, routes: [home, { name: 'ReferralPage' }] });
};
