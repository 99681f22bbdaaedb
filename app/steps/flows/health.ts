import { onAppForeground } from '@/core/appForeground';
import { createAction, dispatch, readState } from '@/core/store';
import { t, type TextKey } from '@/localisation/i18n';
import { showAlert } from '@/platform/alert';
import { currentAppState, onAppStateChange } from '@/platform/appState';
import {
  hasHealthAccess,
  isHealthInstalled,
  openHealthSettings,
  readDailySteps,
  requestHealthAccess,
} from '@/platform/health';
import { openUrl } from '@/platform/links';
import { isIos } from '@/platform/phone';
import { getStepsCount, stepEndDate, stepStartDate } from '@/steps/records/steps';

// Asking for access to the phone's step count, and uploading the steps.

const requestedFlag = isIos ? 'iOSHealthRequested' : 'androidHealthRequested';

type Choice = [text: TextKey, choose: () => void, style?: 'cancel'];

const showChoices = (title: TextKey, content: TextKey, ...choices: Choice[]): void =>
  showAlert({
    title: t(title),
    message: t(content),
    buttons: choices.map(([text, onPress, style]) => ({ text: t(text), onPress, style })),
    cancelable: false,
  });

/** If the check fails, the member is asked for access, as if they had not allowed it yet. */
const hasAccessNow = (): Promise<boolean> => hasHealthAccess().catch(() => false);

const openStorePage = (address: string) => void openUrl(address).catch(() => undefined);

/** iOS shows its permission dialog only once. After that, only its settings can allow access. */
const commonRequestPop = (): void =>
  showChoices(
    'stepCampaign.settingIOSPromptTitle',
    'stepCampaign.settingIOSPromptContent',
    ['stepCampaign.settingNotAllow', () => undefined],
    ['stepCampaign.settingIOSAllow', () => void openHealthSettings().catch(() => undefined)],
  );

/** Resolves with undefined if the member leaves to install the health service, because they have not decided yet. */
const androidNotInstalledAlert = (): Promise<false | undefined> =>
  new Promise((resolve) =>
    showChoices(
      'stepCampaign.unableAccessAndroidTitle',
      'stepCampaign.unableAccessAndroidContent',
      [
        'stepCampaign.unableAccessAndroidLeftButton',
        () => {
          openStorePage('https://play.google.com/store/apps/details?id=com.google.android.apps.healthdata');
          resolve(undefined);
        },
      ],
      ['stepCampaign.unableAccessAndroidRightButton', () => resolve(false), 'cancel'],
    ),
  );

const androidFirstPermissionPop = (): Promise<boolean> =>
  new Promise((resolve) =>
    showChoices(
      'stepCampaign.promptAndroidTitle',
      'stepCampaign.promptAndroidContent',
      ['stepCampaign.promptAndroidNotAllow', () => resolve(false), 'cancel'],
      ['stepCampaign.promptAndroidAllow', () => resolve(requestHealthAccess())],
    ),
  );

/** After two refusals the health service no longer shows its dialog, so only its settings can allow access. */
const androidPermissionPop = (): Promise<boolean> =>
  new Promise((resolve) => {
    const openSettings = () => {
      const end = () => {
        stop();
        resolve(hasAccessNow());
      };
      const stop = onAppForeground(end);
      openHealthSettings().catch(end);
    };
    showChoices(
      'stepCampaign.settingAndroidPromptTitle',
      'stepCampaign.settingAndroidPromptContent',
      ['stepCampaign.settingLater', () => resolve(false), 'cancel'],
      ['stepCampaign.settingAndroidAllow', openSettings],
    );
  });

const iOSJoinNowPress = async (wasRequested: boolean): Promise<boolean> => {
  await requestHealthAccess();
  const isAuthorized = await hasAccessNow();
  if (!isAuthorized && wasRequested) commonRequestPop();
  return isAuthorized;
};

const androidJoinNowPress = async (wasRequested: boolean): Promise<boolean | undefined> => {
  if (!(await isHealthInstalled())) return androidNotInstalledAlert();
  if ((await hasAccessNow()) || (await requestHealthAccess())) return true;
  return wasRequested ? androidPermissionPop() : androidFirstPermissionPop();
};

/** The permission dialogs cover the app. Coming back from them must not start another check. */
let isAsking = false;

/** Asks for access to the phone's steps, and turns step counting on or off, depending on the answer. */
export const startTracking = async (): Promise<void> => {
  if (isAsking) return;
  isAsking = true;
  const join = isIos ? iOSJoinNowPress : androidJoinNowPress;
  const isAuthorized = await join(readState().stepCampaignModel[requestedFlag]).finally(() => {
    isAsking = false;
  });
  if (isAuthorized === undefined || !readState().users.isLogin) return;
  dispatch(createAction('stepCampaignModel/updateState')({ isAuthorized, [requestedFlag]: true }));
  dispatch(createAction('users/updateTrackingStatus')({ trackingActivity: isAuthorized }));
};

export const stopTracking = (): void => {
  dispatch(createAction('stepCampaignModel/updateState')({ [requestedFlag]: false }));
  dispatch(createAction('users/updateTrackingStatus')({ trackingActivity: false }));
};

/** A check has opened the permission dialog, and the member has not closed it yet. */
let isDialogOpen = false;
const openPermissionDialog = (): Promise<boolean> => {
  isDialogOpen = true;
  return requestHealthAccess().finally(() => {
    isDialogOpen = false;
  });
};

/**
 * Calls the listener when the member returns to the app. Android also reports a return when the permission dialog
 * closes. That return is ignored, because a new check after a refusal would open the dialog again and again.
 */
export const onReturnToApp = (listener: () => void): (() => void) => {
  let hasLeft = currentAppState() !== 'active';
  return onAppStateChange((state) => {
    if (state !== 'active') {
      hasLeft = !isDialogOpen;
      return;
    }
    if (hasLeft) listener();
    hasLeft = false;
  });
};

/** On Android the check may open the permission dialog. Screens that check at the same time share it. */
let runningCheck: Promise<boolean> | undefined;
const checkAuth = (): Promise<boolean> =>
  (runningCheck ??= hasHealthAccess()
    .then((hasAccess) => hasAccess || (!isIos && openPermissionDialog()))
    .finally(() => {
      runningCheck = undefined;
    }));

/** Step counting is on, and the member has been asked for access on this phone. */
const isTracking = () => !!readState().users.userInfo.trackingActivity && readState().stepCampaignModel[requestedFlag];

/**
 * Checks whether the phone still allows access to the steps, and turns step counting off if not. Returns undefined if
 * counting is off already, or if the phone cannot tell right now.
 */
export const recheckAuth = async (): Promise<boolean | undefined> => {
  if (isAsking || !isTracking()) return undefined;
  // A failure is not a refusal: right after it was unlocked, an iPhone does not give its health data to any app.
  const isAuthorized = await checkAuth().catch(() => undefined);
  if (isAuthorized === undefined || !isTracking()) return undefined;
  dispatch(createAction('stepCampaignModel/updateState')({ authChecked: true, isAuthorized }));
  if (!isAuthorized) dispatch(createAction('users/updateTrackingStatus')({ trackingActivity: false }));
  return isAuthorized;
};

/** Reads the week's steps and uploads them. Returns false if they cannot be read. */
export const requestSteps = async (loginDate?: string | null): Promise<boolean> => {
  const [startDate, endDate] = [stepStartDate(loginDate), stepEndDate()];
  if (!startDate || startDate >= endDate) return true;
  const log = createAction('activityLogs/logErrorEvent');
  try {
    const result = await readDailySteps(startDate, endDate);
    const steps = getStepsCount(result);
    dispatch(createAction('stepCampaignModel/updateSteps')({ steps, startDate, endDate }));
    const errorInfo = { result, options: { startDate, endDate }, steps };
    dispatch(log({ errorType: 'RequestStepsSuccess', errorInfo }));
    return true;
  } catch (error) {
    dispatch(createAction('stepCampaignModel/updateState')({ isAuthorized: false }));
    dispatch(log({ errorType: 'RequestStepsError', errorInfo: String(error) }));
    return false;
  }
};
