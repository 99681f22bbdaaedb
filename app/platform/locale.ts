import { getLocales } from 'expo-localization';
import { Settings } from 'react-native';
import { isIos } from '@/platform/phone';

/** The language tags of the phone, the preferred one first. */
export const phoneLanguages = (): string[] => getLocales().map(({ languageTag }) => languageTag);

/** The phone's locale. iOS has a separate setting for it, which can differ from the first language. */
export const phoneLocale = (): string => (isIos && Settings.get('AppleLocale')) || phoneLanguages()[0] || '';
