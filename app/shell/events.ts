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
import { getInitialUrl, onLink, openUrl } from '@/platform/links';
import { onNetworkChange } from '@/platform/network';
import { isIos } from '@/platform/phone';
import { getInitialMessage, onMessage, onMessageOpened, type PushData } from '@/platform/push';
import { bannerMessage, setBannerMessage } from '@/shell/banner';
import { followLink } from '@/shell/links';

// Handles everything that reaches the app from outside its screens: links, push messages, and changes of the app state
// and the connection.

const retryMs = 100;

const processDeepLink = (link: string) => handleOpenLink(link, { isDeepLink: true });

/** Checks every 100 ms until `isReady`, then runs `act` once. */
const waitUntil = (isReady: () => boolean, act: () => void): void =>
  void setTimeout(() => (isReady() ? act() : waitUntil(isReady, act)), retryMs);

/**
 * Waits for the navigator, because a link can arrive before it has mounted: at start-up, or while the maintenance
 * screen replaces it.
 */
const openLinkWhenReady = (link: string): void =>
  waitUntil(
    () => navigationRef.isReady(),
    () => processDeepLink(link),
  );

const markRead = (notificationData: PushData | undefined): void =>
  dispatch(createAction('inboxMessages/handleNotificationPress')({ notificationData }));

const openMessage = (data: PushData | undefined): void => {
  if (data?.url) openLinkWhenReady(data.url);
  // The push message that starts the app arrives before the member's token has been read.
  waitUntil(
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

export const openBannerLink = (): void => {
  const { url, scheduled_message_id, inbox_message_id } = bannerMessage();
  processDeepLink(url);
  markRead({ scheduled_message_id, inbox_message_id, url });
  dispatch(createAction('settings/updateState')({ showInappPush: false }));
};

/** Prevents a second alert, which iOS would show on top of the first. */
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
          openUrl(isIos ? APPLE_STORE_URL : GOOGLE_STORE_URL).catch(() => undefined);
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

/**
 * Called once before the first render. Sets the language, listens for push messages, and handles the link or push
 * message that has started the app.
 */
export const prepareShell = (): void => {
  setLinkRouter(followLink);
  getInitialUrl().then((link) => link && openLinkWhenReady(link));
  i18n.locale = getDefaultLanguage(readState().settings.language) as Language;
  onMessageOpened(openMessage);
  getInitialMessage().then((message) => message && openMessage(message));
  onMessage(receiveMessage);
};

/** Called when the root component mounts. Returns the function that removes the listeners. */
export const addAppListeners = (): (() => void) => {
  const removers = [watchAppState(), onLink(openLinkWhenReady), onNetworkChange((online) => online && checkServer())];
  dispatch(createAction('TramexHome/checkAppVersion')());
  checkServer();
  return () => removers.forEach((remove) => remove());
};
