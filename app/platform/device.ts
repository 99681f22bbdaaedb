import * as Application from 'expo-application';
import { isIos } from '@/platform/phone';

/** "0" when the phone tells none, which is older than every version. */
export const appVersion: string = Application.nativeApplicationVersion ?? '0';

/** Stable for this phone and app; names the phone to the server. */
export const deviceId = async (): Promise<string> =>
  (isIos ? await Application.getIosIdForVendorAsync() : Application.getAndroidId()) ?? '';
