import { isRootedExperimentalAsync } from 'expo-device';

/** Whether the phone is rooted or jailbroken. */
export const isRootedOrJailbroken = (): Promise<boolean> => isRootedExperimentalAsync().catch(() => false);
