import { refreshPosition, startLocationUpdates } from '@/core/location';
import { offerPhoneSettings } from '@/core/permissions';
import { dispatch, readState } from '@/core/store';
import { delay } from '@/core/time';
import { showCautionToast } from '@/core/toasts';
import { askPermission } from '@/platform/permissions';
import { isAndroid } from '@/platform/phone';
import { isGuideDue, leave, returnToSelectPage, showDueGuide, update, watchStep } from '@/scanner/flows/steps';
import type { ScanType } from '@/scanner/records/scanTypes';

type Permission = 'location' | 'camera';

let asked = 0;
let settledAt = -Infinity;

const goBackRefused = (): void => {
  const { scanType, isQrReceiptScanner, params, fromSelectPage } = readState().scanner;
  // The guide, due next, does without.
  if (!scanType || (params.fromWhatToDoNext && isGuideDue(scanType, isQrReceiptScanner))) return;
  if (fromSelectPage) returnToSelectPage();
  else leave();
};

const alertPauseMs = 100;

/** Nothing is answered by a member who has gone to the phone's settings: the return from there asks again. */
const request = async (permission: Permission): Promise<boolean | undefined> => {
  const isStill = watchStep();
  asked += 1;
  const state = await askPermission(permission).catch(() => undefined);
  if (!state) {
    showCautionToast(
      permission === 'camera' ? 'campaignDetail.cameraPermissionWarning' : 'campaignDetail.locationPermissionWarning',
    );
  }
  if (state === 'blocked') await delay(alertPauseMs);
  const isAway = state === 'blocked' && isStill() && (await offerPhoneSettings(permission));
  asked -= 1;
  if (isAway) return undefined;
  settledAt = Date.now();
  if (isStill() && (state === 'denied' || state === 'blocked')) goBackRefused();
  return state === 'granted';
};

const requestLocation = async (): Promise<boolean | undefined> => {
  const mayLocate = await request('location');
  if (mayLocate) {
    refreshPosition();
    startLocationUpdates();
  }
  return mayLocate;
};

const requestCamera = async (): Promise<boolean | undefined> => {
  // A guest signs in first.
  if (!readState().users.isLogin) return false;
  const mayUseCamera = await request('camera');
  dispatch(update({ mayUseCamera: !!mayUseCamera }));
  return mayUseCamera;
};

/** What a mode needs: receipts are recorded without a place. */
export const requestFor = async (type: ScanType): Promise<boolean> =>
  (type === 'GREEN_DINING' || !!(await requestLocation())) && !!(await requestCamera());

const slidingInMs = 500;

export const checkPermissions = async (): Promise<void> => {
  const isStill = watchStep();
  if (isAndroid) await delay(slidingInMs);
  if (!isStill() || asked > 0) return;
  const { scanType, isQrReceiptScanner } = readState().scanner;
  if (scanType) await requestFor(scanType);
  // Before there is a mode, a refused place leaves the receipts.
  else if ((await requestLocation()) !== undefined && isStill()) await requestCamera();
  if (scanType && isStill()) showDueGuide(scanType, isQrReceiptScanner);
};

const settleMs = 1500;

/** The member may come from the phone's settings. Its own questions, too, send the app away and back. */
export const checkPermissionsAgain = (): void => {
  if (asked === 0 && Date.now() - settledAt >= settleMs) checkPermissions();
};
