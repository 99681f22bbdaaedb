import JailMonkey from 'jail-monkey';

/** Whether the phone's own protection has been taken off. */
export const isTamperedWith = (): boolean => JailMonkey.isJailBroken();
