import { Platform } from 'react-native';

// Use these instead of `Platform.OS`: in a browser the phone simulator decides whether the app behaves as on iOS or as
// on Android.
export const isIos: boolean = Platform.OS === 'ios';
export const isAndroid: boolean = !isIos;
export const isBrowser: boolean = false;
