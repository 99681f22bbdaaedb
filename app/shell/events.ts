import { APPLE_STORE_URL, GOOGLE_STORE_URL } from '@/core/configuration';
import { jailBreakAlert } from '@/core/integrity';
import { getDefaultLanguage } from '@/core/language';
import { handleOpenLink, setLinkRouter } from '@/core/links';
import { navigationRef } from '@/core/navigation';
import { createAction, dispatch, readState } from '@/core/store';
import { i18n, t, type Language } from '@/localisation/i18n';
import { showAlert } from '@/platform/alert';
import { currentAppState, onAppStateChange, type AppStateName } from '@/platform/appState';
import { clearImageCache } from '@/platform/imageCache';
import { launchLink, onLink, openAddress } from '@/platform/links';
import { onNetworkChange } from '@/platform/network';
import { isIos } from '@/platform/phone';
import { launchMessage, onMessage, onMessageOpened, type PushData } from '@/platform/push';
import { bannerMessage, setBannerMessage } from '@/shell/banner';
import { followLink } from '@/shell/links';

// The app's one place for what comes from outside its screens: links, push messages, the phone's state and its
// connection. Every listener reads the store when its event comes.

const waitingPauseMs = 100;

const processDeepLink = (link: string) => handleOpenLink(link, { isDeepLink: true });

const once = (isReady: () => boolean, act: () => void): void =>
  void setTimeout(() => (isReady() ? act() : once(isReady, act)), waitingPauseMs);

/** A link can come before there is a screen to open: at the start, and while maintenance has taken all screens away. */
const followWhenReady = (link: string): void =>
  once(
    () => navigationRef.isReady(),
    () => processDeepLink(link),
  );

const markRead = (notificationData: PushData | undefined): void =>
  dispatch(createAction('inboxMessages/handleNotificationPress')({ notificationData }));

const openMessage = (data: PushData | undefined): void => {
  if (data?.url) followWhenReady(data.url);
  // The message that starts the app comes before the member's token.
  once(
    () => readState().startUp.loadedToken,
    () => markRead(data),
  );
};

const receiveMessage = (data: PushData | undefined): void => {
  dispatch(createAction('users/fetchPointAccount')());
  dispatch(createAction('users/fetchCarbonAccount')());
  dispatch(createAction('users/fetchPointStatus')());
  dispatch(createAction('users/fetchKolvPlusPointAccount')());
  if (!data?.content) return;
  const { title = '', content, url = '', photo_url = '', inbox_message_id = '', scheduled_message_id = '' } = data;
  setBannerMessage({ title, content, url, photoUrl: photo_url, inbox_message_id, scheduled_message_id });
  dispatch(createAction('inboxMessages/refreshMessages')());
  dispatch(createAction('settings/updateState')({ showInappPush: true }));
};

export const followBanner = (): void => {
  const { url, scheduled_message_id, inbox_message_id } = bannerMessage();
  processDeepLink(url);
  markRead({ scheduled_message_id, inbox_message_id, url });
  dispatch(createAction('settings/updateState')({ showInappPush: false }));
};

/** An iPhone would lay one alert over the other. */
let isUpdateAlertOpen = false;

export const updateAlert = (): void => {
  if (isUpdateAlertOpen) return;
  isUpdateAlertOpen = true;
  const close = () => {
    isUpdateAlertOpen = false;
  };
  showAlert({
    title: t('newVersionAvailableTitle'),
    message: t('newVersionAvailableContent'),
    buttons: [
      {
        text: t('newVersionUpdate'),
        onPress: () => {
          close();
          openAddress(isIos ? APPLE_STORE_URL : GOOGLE_STORE_URL).catch(() => undefined);
        },
      },
    ],
    onDismiss: close,
  });
};

const checkServer = (): void => {
  dispatch(createAction('TramexHome/checkAppMaintenanceStatus')());
  dispatch(createAction('featureStates/fetchFeatureStates')());
};

const watchAppState = () => {
  let previous = currentAppState();
  return onAppStateChange((next: AppStateName) => {
    const cameFrom = previous;
    previous = next;
    if (cameFrom !== 'active' && next === 'active') {
      if (readState().TramexHome.forceUpdate) updateAlert();
      jailBreakAlert();
      checkServer();
    } else if (cameFrom !== 'background' && next === 'background') {
      setBannerMessage({ title: '', content: '', url: '', photoUrl: '' });
      clearImageCache().catch(() => undefined);
    }
  });
};

/** Once, before the first drawing: the language and what may have launched the app. */
export const prepareShell = (): void => {
  setLinkRouter(followLink);
  launchLink().then((link) => link && followWhenReady(link));
  i18n.locale = getDefaultLanguage(readState().settings.language) as Language;
  onMessageOpened(openMessage);
  launchMessage().then((message) => message && openMessage(message));
  onMessage(receiveMessage);
};

/** While the root is mounted. Gives the way to end it. */
export const listen = (): (() => void) => {
  const ends = [watchAppState(), onLink(followWhenReady), onNetworkChange((online) => online && checkServer())];
  dispatch(createAction('TramexHome/checkAppVersion')());
  checkServer();
  return () => ends.forEach((end) => end());
};
