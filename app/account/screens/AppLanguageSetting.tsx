import { SettingDetails } from '@/account/components/SettingDetails';
import { createAction, dispatch, useStore } from '@/core/store';
import { SettingCard } from '@/kit/SettingCard';
import { ProfileLanguageSelectItem } from '@/kit/SettingRows';
import { useText } from '@/localisation/useText';

const languages = [
  { code: 'en', name: 'settings_english' },
  { code: 'zh-hk', name: 'settings_traditional_chinese' },
] as const;

export function AppLanguageSetting() {
  const t = useText();
  const current = useStore((state) => state.settings.language);
  return (
    <SettingDetails title={t('settings_language')}>
      <SettingCard>
        {languages.map(({ code, name }) => (
          <ProfileLanguageSelectItem
            key={code}
            text={t(name)}
            hideRightImage={code !== current}
            onPress={() => code !== current && dispatch(createAction('settings/changeLanguage')({ language: code }))}
          />
        ))}
      </SettingCard>
    </SettingDetails>
  );
}
