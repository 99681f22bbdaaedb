import { useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import {
  Birthday,
  District,
  Email,
  FirstName,
  Gender,
  LastName,
  PhoneNumber,
} from '@/account/components/PersonalDetails';
import { SettingDetails } from '@/account/components/SettingDetails';
import { birthdayText } from '@/account/records';
import { CustomButton } from '@/components/base/Buttons';
import { scaleFontSize, scaleSize } from '@/components/base/sizes';
import { leaveRoute } from '@/core/navigation';
import { createAction, dispatch, readState, useStore } from '@/core/store';
import { t } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';
import { showAlert } from '@/platform/alert';

export function UpdatePersonalDetails() {
  const translate = useText();
  useEffect(() => {
    dispatch(createAction('userInfoTemp/initTempUser')());
    dispatch(createAction('stores/getStoreRegions')());
    return () => dispatch(createAction('userInfoTemp/clearState')());
  }, []);
  return (
    <SettingDetails title={translate('account_update_personal_details')} isForMembers>
      <FirstName />
      <LastName />
      <PhoneNumber />
      <Email />
      <Birthday />
      <Gender />
      <District />
      <UpdateUserInfoButton />
    </SettingDetails>
  );
}

/** The member confirms a birth date, which is given once. */
const askBeforeBirthday = (send: () => void) =>
  showAlert({
    title: t('account_submit_birth_month_year'),
    message: t('account_birth_month_year_cannot_be_edited'),
    buttons: [
      { text: t('personal_info_cancel'), style: 'cancel' },
      { text: t('campaign_confirm'), onPress: send },
    ],
    cancelable: false,
  });

function UpdateUserInfoButton() {
  const { key } = useRoute();
  const fieldEdited = useStore((state) => state.userInfoTemp.fieldEdited);

  // The page may have been closed by the time of the answer.
  const send = () =>
    dispatch(createAction('userInfoTemp/validateAndUpdateUserInfo')({ successAction: () => leaveRoute(key) }));

  const press = () => {
    const { users, userInfoTemp } = readState();
    const isOldBirthday = userInfoTemp.birthday.value === birthdayText(users.userInfo.birthday);
    if (isOldBirthday) send();
    else askBeforeBirthday(send);
  };

  return (
    <CustomButton
      text="account_update"
      disabled={!fieldEdited}
      onPress={press}
      extraContainer={styles.button}
      extraButtonText={styles.buttonText}
    />
  );
}

const styles = StyleSheet.create({
  button: { marginTop: scaleSize(24) },
  buttonText: { fontSize: scaleFontSize(14) },
});
