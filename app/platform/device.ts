import * as Application from 'expo-application';
import { isIos } from '@/platform/phone';

/** "0" if the phone does not report its version. Every other version is newer than that. */
export const appVersion: string = Application.nativeApplicationVersion ?? '0';

/** The ID by which the server recognises this phone. It stays the same as long as the app is installed. */
export const deviceId = async (): Promise<string> =>
  (isIos ? await Application.getIosIdForVendorAsync() : Application.getAndroidId()) ?? '';
