import { useStore } from '@/core/store';
import { t } from '@/localisation/i18n';

const perLanguage: Record<string, typeof t> = {};

/** `t` for components: a new function for each language, so that memoised parts draw again too. */
export const useText = (): typeof t => {
  const language = useStore((state) => state.settings.language);
  return (perLanguage[language ?? ''] ??= (key, options) => t(key, options));
};
