import { NotificationSetting } from '@/account/components/NotificationSetting';
import { SettingDetails } from '@/account/components/SettingDetails';
import { navigate } from '@/core/navigation';
import { useStore } from '@/core/store';
import { SettingCard } from '@/kit/SettingCard';
import { ProfileListDetailItem } from '@/kit/SettingRows';
import { useText } from '@/localisation/useText';
import { StepSetting } from '@/steps/components/StepSetting';

export function AppSetting() {
  const t = useText();
  const language = useStore((state) => state.settings.language);
  return (
    <SettingDetails title={t('settings_app_settings')}>
      <SettingCard>
        <ProfileListDetailItem
          text={t('settings_option_language')}
          selectedText={t(language === 'zh-hk' ? 'settings_traditional_chinese' : 'settings_english')}
          onPress={() => navigate('AppLanguageSetting')}
        />
        <NotificationSetting />
        <StepSetting />
      </SettingCard>
    </SettingDetails>
  );
}
