import { allowScreenCaptureAsync, preventScreenCaptureAsync } from 'expo-screen-capture';

/** Whether screenshots, recordings and the list of open apps may show what is on the screen. */
export const allowScreenCapture = (isAllowed: boolean): Promise<void> =>
  isAllowed ? allowScreenCaptureAsync() : preventScreenCaptureAsync();
