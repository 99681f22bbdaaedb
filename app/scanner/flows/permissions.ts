import type { ScanType } from '@/core/features';
import { refreshPosition, startLocationUpdates } from '@/core/location';
import { offerPhoneSettings } from '@/core/permissions';
import { dispatch, readState } from '@/core/store';
import { delay } from '@/core/time';
import { showCautionToast } from '@/core/toasts';
import { requestPermission, type PermissionState } from '@/platform/permissions';
import { isAndroid } from '@/platform/phone';
import { createStepCheck, endModeOrCamera, isGuideDue, showDueGuide, update } from '@/scanner/flows/steps';

type Permission = 'location' | 'camera';

/** The permission dialogs that are open. */
const openDialogs = new Map<Permission, Promise<PermissionState | undefined>>();
/** When the member last answered a permission dialog. */
let answeredAt = -Infinity;

const leaveAfterRefusal = (): void => {
  const { scanType, isQrReceiptScanner, params } = readState().scanner;
  // The guide that opens next needs no permission.
  if (!scanType || (params.fromWhatToDoNext && isGuideDue(scanType, isQrReceiptScanner))) return;
  endModeOrCamera();
};

const alertPauseMs = 100;

/**
 * Shows the system's permission dialog, and offers the phone's settings if the permission is blocked. Returns undefined
 * if the member goes there: `checkPermissionsAgain` runs when they return.
 */
const showDialog = async (permission: Permission): Promise<PermissionState | undefined> => {
  const isSameStep = createStepCheck();
  const state = await requestPermission(permission).catch(() => {
    showCautionToast(
      permission === 'camera' ? 'campaignDetail.cameraPermissionWarning' : 'campaignDetail.locationPermissionWarning',
    );
    return 'unavailable' as const;
  });
  if (state === 'blocked') await delay(alertPauseMs);
  if (state === 'blocked' && isSameStep() && (await offerPhoneSettings(permission))) return undefined;
  answeredAt = Date.now();
  return state;
};

/** Asks for a permission. Callers that ask at the same time share one dialog. */
const request = async (permission: Permission): Promise<boolean | undefined> => {
  const isSameStep = createStepCheck();
  const dialog = openDialogs.get(permission) ?? showDialog(permission).finally(() => openDialogs.delete(permission));
  openDialogs.set(permission, dialog);
  const state = await dialog;
  if (isSameStep() && (state === 'denied' || state === 'blocked')) leaveAfterRefusal();
  return state && state === 'granted';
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
  // Guests have to sign in first.
  if (!readState().users.isLogin) return false;
  const mayUseCamera = await request('camera');
  dispatch(update({ mayUseCamera: !!mayUseCamera }));
  return mayUseCamera;
};

/** Asks for the permissions that the mode needs. Receipts need no location. */
export const requestFor = async (type: ScanType): Promise<boolean> =>
  (type === 'GREEN_DINING' || !!(await requestLocation())) && !!(await requestCamera());

/** On Android, the permission dialogs open after the camera screen has slid in. */
const transitionMs = 500;

export const checkPermissions = async (): Promise<void> => {
  const isSameStep = createStepCheck();
  if (isAndroid) await delay(transitionMs);
  if (!isSameStep()) return;
  const { scanType, isQrReceiptScanner } = readState().scanner;
  if (scanType) await requestFor(scanType);
  // The member has just chosen a mode, which is asking for its own permissions.
  else if (openDialogs.size > 0) return;
  // On the select page the camera is asked for even if the location was refused, because receipts need no location.
  else if ((await requestLocation()) !== undefined && isSameStep()) await requestCamera();
  if (scanType && isSameStep()) showDueGuide(scanType, isQrReceiptScanner);
};

const recheckPauseMs = 1500;

/**
 * Checks again when the member returns, for example from the phone's settings. The permission dialogs also send the app
 * to the background and back, so the check is skipped while one is open and shortly after.
 */
export const checkPermissionsAgain = (): void => {
  if (openDialogs.size === 0 && Date.now() - answeredAt >= recheckPauseMs) checkPermissions();
};
