import type { texts as englishTexts } from '@/localisation/texts/en';
import { phoneLanguages } from '@/platform/locale';

export type Language = 'en' | 'zh-hk' | 'zh-cn';

type Paths<T> = { [K in keyof T & string]: T[K] extends string ? K : `${K}.${Paths<T[K]>}` }[keyof T & string];
/** Every key of the English texts, such as `coupon.expired`. The texts of `root.ts` have no prefix. */
export type TextKey = Paths<typeof englishTexts>;
/** Values for a text's placeholders, already formatted. */
export type TextOptions = Record<string, string | number | null | undefined>;

type Texts = { [key: string]: string | Texts };

// Loaded on first use, so that the app starts with one language and not with three.
const load: Record<Language, () => Texts> = {
  en: () => require('@/localisation/texts/en').texts,
  'zh-hk': () => require('@/localisation/texts/zh-hk').texts,
  'zh-cn': () => require('@/localisation/texts/zh-cn').texts,
};

const find = (language: Language, key: string): string | undefined => {
  let value: string | Texts | undefined = load[language]();
  for (const name of key.split('.')) {
    value = typeof value === 'object' && Object.hasOwn(value, name) ? value[name] : undefined;
  }
  return typeof value === 'string' ? value : undefined;
};

const placeholder = /%\{(\w+)\}|\{\{(\w+)\}\}/g;

/**
 * Looks up a key that is built at run time, usually from a value of the server. If no text exists for it, this returns
 * the value itself, without the prefix.
 */
export const serverText = (key: string, options: TextOptions = {}): string => {
  // An empty text is valid, because some sentences have a part that only one language needs.
  const text = find(i18n.locale, key) ?? find('en', key) ?? key.slice(key.indexOf('.') + 1);
  return text.includes('{')
    ? text.replace(placeholder, (_, percentName, braceName) => String(options[percentName ?? braceName] ?? ''))
    : text;
};

export type Translate = (key: TextKey, options?: TextOptions) => string;
/** The text in the current language. Components use `useText`, which also re-renders them when the language changes. */
export const t: Translate = serverText;

/** In Traditional Chinese the option `zhNumber` is written as a Chinese numeral, up to ten. */
const withZhNumberFormat = (key: TextKey, options: TextOptions = {}): string => {
  const { zhNumber } = options;
  const numeral = typeof zhNumber === 'number' ? '零一二三四五六七八九十'[zhNumber] : undefined;
  return t(key, i18n.locale === 'zh-hk' && numeral ? { ...options, zhNumber: numeral } : options);
};

const languageOf = (tag: string): Language | undefined => {
  if (/^en\b/i.test(tag)) return 'en';
  if (/^zh\b/i.test(tag)) return /hans|^zh.(cn|sg)/i.test(tag) ? 'zh-cn' : 'zh-hk';
  return undefined;
};

export const i18n = {
  /** Set only by the settings model and the app shell. */
  locale: phoneLanguages().map(languageOf).find(Boolean) ?? ('en' as Language),
  t,
  withZhNumberFormat,
};

/** The server's name for the app's language. */
export const getCMSLanguage = (language: string | null | undefined): 'zh-Hant' | 'en' =>
  language === 'zh-hk' ? 'zh-Hant' : 'en';

/** Converts the `language` of a translation that the server has sent. */
export const checkLanguages = (language: unknown): Language => {
  if (typeof language === 'string' && language.includes('en')) return 'en';
  return language === 'zh-Hans' || language === 'zh_CN' ? 'zh-cn' : 'zh-hk';
};
