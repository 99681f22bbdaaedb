import { logAlertEvent, logAlertToast, logContentItem, logScreen } from '@/core/analytics';
import { WEB_DOMAIN } from '@/core/configuration';
import {
  goBack,
  home,
  isRouteFocused,
  navGoBack,
  navigate,
  navigationRef,
  navigationReset,
  removeRoute,
} from '@/core/navigation';
import { inAppLanguage } from '@/core/programmePages';
import { createAction, dispatch, dispatchAndWait, readState } from '@/core/store';
import { showCustomToast } from '@/core/toasts';
import { t, type TextKey } from '@/localisation/i18n';
import { showAlert } from '@/platform/alert';

// Linking an Octopus card. It counts the member's railway rides.

/** Completes the mission for linking a card, and shows that over whatever page is open by then. */
const completeMission = (isWillingToReceiveNotifications?: boolean): void => {
  const showCompletion = () => navigate('MissionCompletePopup');
  const afterAction = isWillingToReceiveNotifications
    ? showCompletion
    : () => navigate('StayInformedPopup', { type: 'rides', afterAction: showCompletion });
  dispatch(createAction('missionList/completeMission')({ trigger: 'LINK_OCTOPUS', afterAction }));
};

/** Resolves after the response. `fromSelectPage`: the member came from the camera, and the rides page opens next. */
export const linkCard = async (octopusID: string, fromSelectPage = false): Promise<void> => {
  const { isLogin, userInfo } = readState().users;
  if (!isLogin) {
    navigate('Login');
    return;
  }
  const { isWillingToReceiveNotifications } = userInfo;
  const page = navigationRef.getCurrentRoute();
  const leave = (isStillOnPage: boolean) => {
    if (fromSelectPage && isStillOnPage) {
      navigationReset({ index: 1, routes: [home, { name: 'TramexRides' }] });
    } else {
      navGoBack();
      if (page) removeRoute(page.key);
    }
    completeMission(isWillingToReceiveNotifications);
  };
  const successAction = () => {
    logScreen('octopus/success_prompt');
    // If the member has gone on to another page, they stay there.
    const isStillOnPage = navigationRef.getCurrentRoute()?.key === page?.key;
    navigate('CustomRewardPopup', {
      animation: require('@assets/animation/octopusLinked.json'),
      title: t('ocl.link_successfully_title'),
      content: t('ocl.link_successfully_content'),
      firstButtonText: t('ocl.got_it'),
      firstButtonAction: () => leave(isStillOnPage),
    });
  };
  await dispatchAndWait(createAction('users/linkOctopusID')({ octopusID, successAction }));
};

/** Does nothing if the member has left the page in the meantime. */
const openAccountPage = () => {
  if (!isRouteFocused('LinkMyOctopusV2')) return;
  navigationReset({
    index: 1,
    routes: [{ name: 'MainNavigator', params: { screen: 'ProfileContainer' } }, { name: 'MyAccountListPage' }],
  });
};

/** Asks for confirmation first. `track` gets a promise that resolves when the request has ended. */
export const unlink = (track: (end: Promise<void>) => void): void => {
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
          track(dispatchAndWait(createAction('users/unlinkOctopusID')({ successAction: openAccountPage })));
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

/** Accepts the terms for a card that was linked before they existed. */
export const acceptTerms = (): void => {
  const successAction = () => {
    logAlertToast('octopus_just_bound_OCL');
    goBack();
    showCustomToast(require('@assets/images/toast/tick.png'), t('ocl.update_successfully'), consentToastMs);
  };
  dispatch(createAction('users/linkOctopusID')({ successAction }));
};
