import { getLocales } from 'expo-localization';
import { Settings } from 'react-native';
import { isIos } from '@/platform/phone';

/** The tags of the phone's languages, the preferred one first. */
export const phoneLanguages = (): string[] => getLocales().map(({ languageTag }) => languageTag);

/** An iPhone keeps its region's format under a setting of its own, which can differ from its first language. */
export const phoneLocale = (): string => (isIos && Settings.get('AppleLocale')) || phoneLanguages()[0] || '';
