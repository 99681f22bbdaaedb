import { useRoute } from '@react-navigation/native';
import { PasswordInput } from '@/account/components/PasswordInput';
import { SettingDetails } from '@/account/components/SettingDetails';
import { removeRoute } from '@/core/navigation';
import { showSimpleToast } from '@/core/toasts';
import { useText } from '@/localisation/useText';

export function ChangePassword() {
  const t = useText();
  const { key } = useRoute();
  const leave = () => {
    showSimpleToast(t('setting_account_update_password_success'));
    // Not `goBack`, because another page may have opened on top of this one in the meantime.
    removeRoute(key);
  };
  return (
    <SettingDetails title={t('account_change_password')} isForMembers>
      <PasswordInput changePasswordSuccess={leave} />
    </SettingDetails>
  );
}
