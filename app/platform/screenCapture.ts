import { allowScreenCaptureAsync, preventScreenCaptureAsync } from 'expo-screen-capture';

/** Allows or blocks screenshots, screen recordings and the preview in the list of recent apps. */
export const allowScreenCapture = (isAllowed: boolean): Promise<void> =>
  isAllowed ? allowScreenCaptureAsync() : preventScreenCaptureAsync();
