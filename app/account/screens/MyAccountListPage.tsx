import { useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { SettingDetails } from '@/account/components/SettingDetails';
import { confirmLogOut, requestDeletion } from '@/account/flows/account';
import { logScreen } from '@/core/analytics';
import { navigate } from '@/core/navigation';
import { useStore } from '@/core/store';
import { theme } from '@/kit/look/theme';
import { BasePopup } from '@/kit/Popup';
import { SettingCard } from '@/kit/SettingCard';
import { ProfileListDetailItem } from '@/kit/SettingRows';
import { useText } from '@/localisation/useText';

export function MyAccountListPage() {
  const t = useText();
  const memberShipID = useStore((state) => state.users.userInfo.memberShipID);
  const hasViewedOctopusPage = useStore((state) => state.users.userInfo.hasViewedOctopusPage);
  const [isDeletionShown, setIsDeletionShown] = useState(false);
  const hideDeletion = () => setIsDeletionShown(false);

  // The page closes when the logout is done. On a slow connection that takes a moment.
  const [isLoggingOut, setIsLoggingOut] = useState(false);

  if (isLoggingOut) {
    return (
      <SettingDetails title={t('account_my_account')} isForMembers>
        <ActivityIndicator color={theme.secondaryIconColor} />
      </SettingDetails>
    );
  }
  return (
    <SettingDetails title={t('account_my_account')} isForMembers>
      <SettingCard>
        <ProfileListDetailItem
          text={t('personal_info_update_personal_details')}
          onPress={() => navigate('UpdatePersonalDetails')}
        />
        <ProfileListDetailItem
          text={t('personal_info_octopus_information')}
          hasRedDot={!hasViewedOctopusPage}
          onPress={() => navigate('LinkMyOctopusV2')}
        />
        <ProfileListDetailItem text={t('account_change_password_lower')} onPress={() => navigate('ChangePassword')} />
        <ProfileListDetailItem text={t('account_refer_a_friend')} onPress={() => navigate('ReferralPage')} />
        <ProfileListDetailItem text={t('account_direct_marketing')} onPress={() => navigate('DirectMarketing')} />
        <ProfileListDetailItem
          text={t('account_delete_account')}
          onPress={() => {
            logScreen('my_account/delete_account');
            setIsDeletionShown(true);
          }}
        />
        <ProfileListDetailItem text={t('account_logout')} onPress={() => confirmLogOut(() => setIsLoggingOut(true))} />
      </SettingCard>

      <BasePopup
        visible={isDeletionShown}
        image={require('@assets/images/DeleteAccountPopup.png')}
        title="account_delete_account"
        content="account_delete_account_content"
        firstButtonText="settings_cancel"
        firstButtonOnPress={hideDeletion}
        secondButtonText="account_delete_account_delete"
        secondButtonOnPress={() => {
          hideDeletion();
          requestDeletion(memberShipID ?? '');
        }}
        onRequestClose={hideDeletion}
      />
    </SettingDetails>
  );
}
