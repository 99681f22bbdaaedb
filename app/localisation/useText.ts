import { useStore } from '@/core/store';
import { t, type Translate } from '@/localisation/i18n';

const perLanguage: Record<string, Translate> = {};

/**
 * `t` for components. It is a different function for each language, so that memoised children also re-render when the
 * language changes.
 */
export const useText = (): Translate => {
  const language = useStore((state) => state.settings.language);
  return (perLanguage[language ?? ''] ??= (key, options) => t(key, options));
};
