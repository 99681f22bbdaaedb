import { isRootedExperimentalAsync } from 'expo-device';

/** Whether the phone's own protection has been taken off. */
export const isTamperedWith = (): Promise<boolean> => isRootedExperimentalAsync().catch(() => false);
