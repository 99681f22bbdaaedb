import { getLocales } from 'expo-localization';
import { Settings } from 'react-native';
import { isIos } from '@/platform/phone';

/** The language tags of the phone, the preferred one first. */
export const phoneLanguages = (): string[] => getLocales().map(({ languageTag }) => languageTag);

/** The phone's locale. iOS has a separate setting for it, which can differ from the first language. */
export const phoneLocale = (): string => (isIos && Settings.get('AppleLocale')) || phoneLanguages()[0] || '';

/**
 * In regions such as France and Indonesia, 1.5 is written as "1,5". The number keypad of an iPhone then has a comma but
 * no point.
 */
export const hasDecimalComma = (): boolean => getLocales()[0]?.decimalSeparator === ',';
