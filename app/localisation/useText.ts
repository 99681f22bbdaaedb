import { useStore } from '@/core/store';
import { t, type Translate } from '@/localisation/i18n';

const perLanguage: Record<string, Translate> = {};

/** `t` for components: a new function for each language, so that memoised parts draw again too. */
export const useText = (): Translate => {
  const language = useStore((state) => state.settings.language);
  return (perLanguage[language ?? ''] ??= (key, options) => t(key, options));
};
