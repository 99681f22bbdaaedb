import { onReturnToApp } from '@/core/appReturn';
import { createAction, dispatch, readState } from '@/core/store';
import { t, type TextKey } from '@/localisation/i18n';
import { showAlert } from '@/platform/alert';
import {
  askHealthAccess,
  hasHealthAccess,
  isHealthInstalled,
  openHealthSettings,
  readDailySteps,
} from '@/platform/health';
import { openAddress } from '@/platform/links';
import { isIos } from '@/platform/phone';
import { getStepsCount, stepEndDate, stepStartDate } from '@/steps/records/steps';

// How a member lets the phone count steps, and how these reach the programme.

const requestedFlag = isIos ? 'iOSHealthRequested' : 'androidHealthRequested';

type Choice = [text: TextKey, choose: () => void, style?: 'cancel'];

const ask = (title: TextKey, content: TextKey, ...choices: Choice[]): void =>
  showAlert({
    title: t(title),
    message: t(content),
    buttons: choices.map(([text, onPress, style]) => ({ text: t(text), onPress, style })),
    cancelable: false,
  });

const open = (address: string) => void openAddress(address).catch(() => undefined);

/** An iPhone asks once; later only its settings give the steps free. */
const commonRequestPop = (): void =>
  ask(
    'stepCampaign.settingIOSPromptTitle',
    'stepCampaign.settingIOSPromptContent',
    ['stepCampaign.settingNotAllow', () => undefined],
    ['stepCampaign.settingIOSAllow', () => void openHealthSettings().catch(() => undefined)],
  );

/** Undefined for a member who goes to the store to install the health service: that is no answer yet. */
const androidNotInstalledAlert = (): Promise<false | undefined> =>
  new Promise((resolve) =>
    ask(
      'stepCampaign.unableAccessAndroidTitle',
      'stepCampaign.unableAccessAndroidContent',
      [
        'stepCampaign.unableAccessAndroidLeftButton',
        () => {
          open('https://play.google.com/store/apps/details?id=com.google.android.apps.healthdata');
          resolve(undefined);
        },
      ],
      ['stepCampaign.unableAccessAndroidRightButton', () => resolve(false), 'cancel'],
    ),
  );

const androidFirstPermissionPop = (): Promise<boolean> =>
  new Promise((resolve) =>
    ask(
      'stepCampaign.promptAndroidTitle',
      'stepCampaign.promptAndroidContent',
      ['stepCampaign.promptAndroidNotAllow', () => resolve(false), 'cancel'],
      ['stepCampaign.promptAndroidAllow', () => resolve(askHealthAccess())],
    ),
  );

/** Who comes here has refused twice, and the service asks nobody a third time: its settings are the way. */
const androidPermissionPop = (): Promise<boolean> =>
  new Promise((resolve) => {
    const openSettings = () => {
      const end = () => {
        stop();
        resolve(hasHealthAccess());
      };
      const stop = onReturnToApp(end);
      openHealthSettings().catch(end);
    };
    ask(
      'stepCampaign.settingAndroidPromptTitle',
      'stepCampaign.settingAndroidPromptContent',
      ['stepCampaign.settingLater', () => resolve(false), 'cancel'],
      ['stepCampaign.settingAndroidAllow', openSettings],
    );
  });

const iOSJoinNowPress = async (wasRequested: boolean): Promise<boolean> => {
  await askHealthAccess();
  const isAuthorized = await hasHealthAccess().catch(() => false);
  if (!isAuthorized && wasRequested) commonRequestPop();
  return isAuthorized;
};

const androidJoinNowPress = async (wasRequested: boolean): Promise<boolean | undefined> => {
  if (!(await isHealthInstalled())) return androidNotInstalledAlert();
  if ((await hasHealthAccess()) || (await askHealthAccess())) return true;
  return wasRequested ? androidPermissionPop() : androidFirstPermissionPop();
};

/** The system's questions cover the app: coming back from them is no reason to ask again. */
let isAsking = false;

/** Asks for the phone's steps. Counting is on when the member gives them. */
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

/** Android may ask the member once more: several screens that look at the same time share the question. */
let check: Promise<boolean> | undefined;
const checkAuth = (): Promise<boolean> =>
  (check ??= hasHealthAccess()
    .then((hasAccess) => hasAccess || (!isIos && askHealthAccess()))
    .finally(() => {
      check = undefined;
    }));

/** Whether the member counts steps on this phone, and with this phone's leave as far as that has been looked at. */
const isTracking = () => !!readState().users.userInfo.trackingActivity && readState().stepCampaignModel[requestedFlag];

/** Looks again whether the phone still gives its steps, and says so. When it does not, counting is off. */
export const recheckAuth = async (): Promise<boolean | undefined> => {
  if (isAsking || !isTracking()) return undefined;
  // A failure is no refusal: for a moment after it was unlocked, an iPhone gives its health records to nobody.
  const isAuthorized = await checkAuth().catch(() => undefined);
  if (isAuthorized === undefined || !isTracking()) return undefined;
  dispatch(createAction('stepCampaignModel/updateState')({ authChecked: true, isAuthorized }));
  if (!isAuthorized) dispatch(createAction('users/updateTrackingStatus')({ trackingActivity: false }));
  return isAuthorized;
};

/** Reads the week's steps and sends them in. Says whether the phone gave them. */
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
