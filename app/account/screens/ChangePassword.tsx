import { PasswordInput } from '@/account/components/PasswordInput';
import { SettingDetails } from '@/account/components/SettingDetails';
import { navGoBack } from '@/core/navigation';
import { showSimpleToast } from '@/core/toasts';
import { t } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';

const leave = () => {
  showSimpleToast(t('setting_account_update_password_success'));
  navGoBack();
};

export function ChangePassword() {
  const translate = useText();
  return (
    <SettingDetails title={translate('account_change_password')} isForMembers>
      <PasswordInput changePasswordSuccess={leave} />
    </SettingDetails>
  );
}
