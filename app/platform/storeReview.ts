import { isAvailableAsync, requestReview } from 'expo-store-review';

/** Shows the system's dialog to rate the app. Resolves with false if the phone cannot show it; a browser never can. */
export const requestStoreReview = async (): Promise<boolean> => {
  try {
    if (!(await isAvailableAsync())) return false;
    await requestReview();
    return true;
  } catch {
    return false;
  }
};
