import { checkLanguages, i18n } from '@/localisation/i18n';

type Translation = { language?: string | null };
/** A server record that carries its texts in several languages, under its own field names. */
export type Translatable = { translations?: readonly Translation[] | null };

/**
 * Lays the texts and lists of the language over the record itself and gives the same record back; an empty one when it
 * has no translations. For replies that are read once: what stays in the store goes through `translated`.
 */
export const getTranslationData = <T extends Translatable>(
  record: T | null | undefined,
  language: string = i18n.locale,
): Partial<T> => {
  if (!record || !Array.isArray(record.translations)) return {};
  for (const translation of record.translations as Record<string, unknown>[]) {
    delete translation.id; // The translation's own, not the record's.
    if (checkLanguages(translation.language) !== language) continue;
    for (const [field, value] of Object.entries(translation)) {
      const isFilled = (typeof value === 'string' || Array.isArray(value)) && value.length > 0;
      if (isFilled) (record as Record<string, unknown>)[field] = value;
    }
  }
  return record;
};

/** The same on a copy: the record keeps its own texts for the next language. Records inside it are still shared. */
export const translated = <T extends Translatable>(record: T | null | undefined, language?: string): Partial<T> =>
  getTranslationData(
    record && { ...record, translations: record.translations?.map((translation) => ({ ...translation })) },
    language,
  );

/** The record in the member's language. One without translations keeps its own words. */
export const inWords = <T extends Translatable>(record: T | null | undefined): Partial<T> =>
  translated(record && { ...record, translations: record.translations ?? [] });
