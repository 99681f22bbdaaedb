import { Platform } from 'react-native';

// Nothing else asks `Platform.OS`: in the browser the frame's switch decides which phone the app believes in.
export const isIos: boolean = Platform.OS === 'ios';
export const isAndroid: boolean = !isIos;
export const isBrowser: boolean = false;
