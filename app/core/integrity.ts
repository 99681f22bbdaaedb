import { isRootedOrJailbroken } from '@/platform/integrity';

/** Whether the phone is rooted or jailbroken. The app does not react to it yet. */
export const jailBreakAlert = (): Promise<boolean> => isRootedOrJailbroken();
