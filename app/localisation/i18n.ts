import type { texts as englishTexts } from '@/localisation/texts/en';
import { phoneLanguages } from '@/platform/locale';

export type Language = 'en' | 'zh-hk' | 'zh-cn';

type Paths<T> = { [K in keyof T & string]: T[K] extends string ? K : `${K}.${Paths<T[K]>}` }[keyof T & string];
/** Every key of the English table: the namespace, a full stop, the key. */
export type TextKey = Paths<typeof englishTexts>;
/** Values for a text's placeholders, already formatted. */
export type TextOptions = Record<string, string | number | null | undefined>;

type Texts = { [key: string]: string | Texts };

// Required when first asked, so that a start reads one language and not three.
const load: Record<Language, () => Texts> = {
  en: () => require('@/localisation/texts/en').texts,
  'zh-hk': () => require('@/localisation/texts/zh-hk').texts,
  'zh-cn': () => require('@/localisation/texts/zh-cn').texts,
};

const find = (language: Language, key: string): string | undefined => {
  let found: string | Texts | undefined = load[language]();
  for (const name of key.split('.')) {
    found = typeof found === 'object' && Object.hasOwn(found, name) ? found[name] : undefined;
  }
  return typeof found === 'string' ? found : undefined;
};

const placeholder = /%\{(\w+)\}|\{\{(\w+)\}\}/g;

/**
 * For keys made at run time, above all from the server's values. A value that the tables do not know is shown itself,
 * without its namespace.
 */
export const serverText = (key: string, options: TextOptions = {}): string => {
  // An empty text is an answer: some sentences have a part in one language only.
  const text = find(i18n.locale, key) ?? find('en', key) ?? key.slice(key.indexOf('.') + 1);
  return text.includes('{') ? text.replace(placeholder, (_, one, other) => String(options[one ?? other] ?? '')) : text;
};

export type Translate = (key: TextKey, options?: TextOptions) => string;
/** The text in the language of now. Screens take `useText`, which also draws them again in a new language. */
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
  /** Only the settings and the shell set it. */
  locale: phoneLanguages().map(languageOf).find(Boolean) ?? ('en' as Language),
  t,
  withZhNumberFormat,
};

/** The server's name for the app's language. */
export const getCMSLanguage = (language: string | null | undefined): 'zh-Hant' | 'en' =>
  language === 'zh-hk' ? 'zh-Hant' : 'en';

/** The app's language for the `language` of a server record's translation. */
export const checkLanguages = (language: unknown): Language => {
  if (typeof language === 'string' && language.includes('en')) return 'en';
  return language === 'zh-Hans' || language === 'zh_CN' ? 'zh-cn' : 'zh-hk';
};
