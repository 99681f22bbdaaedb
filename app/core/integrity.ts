import { isTamperedWith } from '@/platform/integrity';

/** Looks whether the phone's own protection is off. What to do then is not settled, so nothing is shown. */
export const jailBreakAlert = (): Promise<boolean> => isTamperedWith();
