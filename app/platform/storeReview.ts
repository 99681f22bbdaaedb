import { isAvailableAsync, requestReview } from 'expo-store-review';

/** Lets the member rate the app without leaving it; false where the phone cannot ask. A browser never can. */
export const askForRating = async (): Promise<boolean> => {
  try {
    if (!(await isAvailableAsync())) return false;
    await requestReview();
    return true;
  } catch {
    return false;
  }
};
