import { isRootedExperimentalAsync } from 'expo-device';

/** Whether the phone is rooted or jailbroken. */
export const isTamperedWith = (): Promise<boolean> => isRootedExperimentalAsync().catch(() => false);
