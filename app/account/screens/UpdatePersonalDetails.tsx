import { useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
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
import { UpdateButton } from '@/account/components/UpdateButton';
import { confirmBirthday } from '@/account/flows/account';
import { removeRoute } from '@/core/navigation';
import { createAction, dispatch, dispatchAndWait, readState, useStore } from '@/core/store';
import { TramexNoNetworkPage } from '@/kit/BlankPages';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { SettingCard } from '@/kit/SettingCard';
import { usePendingPromises } from '@/kit/usePendingPromises';
import { useText } from '@/localisation/useText';

const findMember = () => dispatch(createAction('userInfoTemp/findMember')());

export function UpdatePersonalDetails() {
  const t = useText();
  // Right after a sign-in, the member's record is still loading. Saving an empty form would clear it.
  const isLoaded = useStore((state) => !!state.users.userInfo.id);
  const hasFailed = useStore((state) => state.userInfoTemp.memberStatus === 'failed');
  useEffect(() => {
    if (!isLoaded) findMember();
  }, [isLoaded]);
  return (
    <SettingDetails title={t('account_update_personal_details')} isForMembers>
      {isLoaded && <DetailsForm />}
      {!isLoaded && hasFailed && <TramexNoNetworkPage onPress={findMember} />}
      {!isLoaded && !hasFailed && <ActivityIndicator color={theme.secondaryIconColor} style={styles.loading} />}
    </SettingDetails>
  );
}

function DetailsForm() {
  const record = useStore((state) => state.users.userInfo);
  useEffect(() => {
    dispatch(createAction('userInfoTemp/initTempUser')());
    dispatch(createAction('stores/getStoreRegions')());
    return () => dispatch(createAction('userInfoTemp/clearState')());
  }, []);
  // Updates the form when a newer record loads, for example after a change on another phone.
  useEffect(() => dispatch(createAction('userInfoTemp/fill')()), [record]);
  return (
    <>
      <SettingCard hasFields>
        <FirstName />
        <LastName />
        <PhoneNumber />
        <Email />
        <Birthday />
        <Gender />
        <District />
      </SettingCard>
      <UpdateUserInfoButton />
    </>
  );
}

function UpdateUserInfoButton() {
  const { key } = useRoute();
  const fieldEdited = useStore((state) => state.userInfoTemp.fieldEdited);
  const [isSaving, track] = usePendingPromises();

  // Not `goBack`, because the member may have closed the page before the response arrives.
  const send = () =>
    track(
      dispatchAndWait(
        createAction('userInfoTemp/validateAndUpdateUserInfo')({ successAction: () => removeRoute(key) }),
      ),
    );

  const press = () => {
    if (readState().userInfoTemp.edits.birthday) confirmBirthday(send);
    else send();
  };

  return <UpdateButton disabled={!fieldEdited} isWaiting={isSaving} onPress={press} />;
}

const styles = StyleSheet.create({ loading: { marginTop: scaleSize(64) } });
