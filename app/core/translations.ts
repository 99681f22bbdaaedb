import { checkLanguages, i18n } from '@/localisation/i18n';

type Translation = { language?: string | null };
/** A server record with its texts in several languages. A translation has the same field names as the record. */
export type Translatable = { translations?: readonly Translation[] | null };

/**
 * Replaces the texts and lists of a record with their translations. Changes the record itself and returns it, or an
 * empty object if it has no `translations`. Use `translated` for a record that is in the store.
 */
export const getTranslationData = <T extends Translatable>(
  record: T | null | undefined,
  language: string = i18n.locale,
): Partial<T> => {
  if (!record || !Array.isArray(record.translations)) return {};
  for (const translation of record.translations as Record<string, unknown>[]) {
    delete translation.id; // The id of the translation must not replace the record's.
    if (checkLanguages(translation.language) !== language) continue;
    for (const [field, value] of Object.entries(translation)) {
      const isFilled = (typeof value === 'string' || Array.isArray(value)) && value.length > 0;
      if (isFilled) (record as Record<string, unknown>)[field] = value;
    }
  }
  return record;
};

/**
 * As `getTranslationData`, but changes a shallow copy. The record keeps its own texts, for when the member changes the
 * language.
 */
export const translated = <T extends Translatable>(record: T | null | undefined, language?: string): Partial<T> =>
  getTranslationData(
    record && { ...record, translations: record.translations?.map((translation) => ({ ...translation })) },
    language,
  );

/** Like `translated`, but a record without `translations` keeps its own texts. */
export const translatedOrOriginal = <T extends Translatable>(record: T | null | undefined): Partial<T> =>
  translated(record && { ...record, translations: record.translations ?? [] });
