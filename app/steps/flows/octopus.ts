import { logAlertEvent, logAlertToast, logContentItem, logScreen } from '@/core/analytics';
import { WEB_DOMAIN } from '@/core/configuration';
import {
  goBack,
  home,
  isShown,
  leaveRoute,
  navGoBack,
  navigate,
  navigationRef,
  navigationReset,
} from '@/core/navigation';
import { inAppLanguage } from '@/core/programmePages';
import { createAction, dispatch, finished, readState } from '@/core/store';
import { showCustomToast } from '@/core/toasts';
import { t, type TextKey } from '@/localisation/i18n';
import { showAlert } from '@/platform/alert';

// Linking an Octopus card, which counts the member's railway rides.

/** Tells of the mission that the link completes, over whatever page is on top by then. */
const completeMission = (isWillingToReceiveNotifications?: boolean): void => {
  const showCompletion = () => navigate('MissionCompletePopup');
  const afterAction = isWillingToReceiveNotifications
    ? showCompletion
    : () => navigate('StayInformedPopup', { type: 'rides', afterAction: showCompletion });
  dispatch(createAction('missionList/completeMission')({ trigger: 'LINK_OCTOPUS', afterAction }));
};

/** Ends with the server's answer. `fromSelectPage`: the scanner led here, and the way on is the rides page. */
export const linkCard = (octopusID: string, fromSelectPage = false): Promise<void> => {
  const { isWillingToReceiveNotifications } = readState().users.userInfo;
  const page = navigationRef.getCurrentRoute();
  const leave = (isAwaited: boolean) => {
    if (fromSelectPage && isAwaited) {
      navigationReset({ index: 1, routes: [home, { name: 'TramexRides' }] });
    } else {
      navGoBack();
      if (page) leaveRoute(page.key);
    }
    completeMission(isWillingToReceiveNotifications);
  };
  const successAction = () => {
    logScreen('octopus/success_prompt');
    // Whoever has gone on meanwhile stays there.
    const isAwaited = navigationRef.getCurrentRoute()?.key === page?.key;
    navigate('CustomRewardPopup', {
      animation: require('@assets/animation/octopusLinked.json'),
      title: t('ocl.link_successfully_title'),
      content: t('ocl.link_successfully_content'),
      firstButtonText: t('ocl.got_it'),
      firstButtonAction: () => leave(isAwaited),
    });
  };
  return finished(createAction('users/linkOctopusID')({ octopusID, successAction }));
};

/** Who has left the page meanwhile stays where they are. */
const openAccountPage = () => {
  if (!isShown('LinkMyOctopusV2')) return;
  navigationReset({
    index: 1,
    routes: [{ name: 'MainNavigator', params: { screen: 'ProfileContainer' } }, { name: 'MyAccountListPage' }],
  });
};

/** Asks first. `follow` is handed the end of what a yes sets off. */
export const unlink = (follow: (end: Promise<void>) => void): void => {
  logAlertEvent('tramex_rides_unlink_octopus');
  showAlert({
    title: t('ocl.unlink_prompt_title'),
    message: t('ocl.unlink_prompt_content'),
    buttons: [
      { text: t('ocl.cancel') },
      {
        text: t('ocl.confirm'),
        onPress: () => {
          logContentItem('user_click', 'octopus_confirm_unlink');
          follow(finished(createAction('users/unlinkOctopusID')({ successAction: openAccountPage })));
        },
      },
    ],
  });
};

const openWebView = (page: string, title: TextKey) =>
  navigate('OctopusTerms', { ...inAppLanguage(`${WEB_DOMAIN}/${page}`), headerCenterTitle: t(title) });

export const openTNC = (): void => {
  logScreen('octopus/my_octopus/link_octopus_t&c');
  openWebView('terms-and-conditions-lfpoints', 'settings_terms_of_use');
};

export const openPrivacyStatement = (): void => openWebView('privacy-policy', 'settings_customer_privacy_policy');

const consentToastMs = 4000;

/** For a card that was linked before there were these terms. */
export const acceptTerms = (): void => {
  const successAction = () => {
    logAlertToast('octopus_just_bound_OCL');
    goBack();
    showCustomToast(require('@assets/images/toast/tick.png'), t('ocl.update_successfully'), consentToastMs);
  };
  dispatch(createAction('users/linkOctopusID')({ successAction }));
};
