import { useState } from 'react';
import { DatePickModal } from '@/account/components/DatePickModal';
import { createAction, dispatch, readState, useStore } from '@/core/store';
import { CommonDistrictPicker, noDistrict } from '@/kit/CommonDistrictPicker';
import { ProfileChoiceField, ProfileInputField, ProfileUnEditableField } from '@/kit/ProfileFields';
import { useText } from '@/localisation/useText';

// The fields of the personal details form. Each reads its value from the `userInfoTemp` slice and saves changes there.

export function FirstName() {
  const t = useText();
  const value = useStore((state) => state.userInfoTemp.firstName.value);
  return <ProfileUnEditableField title={t('personal_info_first_name')} value={value} isRequired />;
}

export function LastName() {
  const t = useText();
  const value = useStore((state) => state.userInfoTemp.lastName.value);
  return <ProfileUnEditableField title={t('personal_info_last_name')} value={value} isRequired />;
}

export function PhoneNumber() {
  const t = useText();
  const value = useStore((state) => state.userInfoTemp.countryCodeAndPhoneNumber.value);
  return <ProfileUnEditableField title={t('ticket_phone_number')} value={value} />;
}

export function Gender() {
  const t = useText();
  const value = useStore((state) => state.userInfoTemp.gender.value);
  return <ProfileUnEditableField title={t('personal_info_gender')} value={value} />;
}

export function Email() {
  const t = useText();
  const { value, error, errorMessage } = useStore((state) => state.userInfoTemp.emailAddress);
  return (
    <ProfileInputField
      title={t('settings_email')}
      placeHolder={t('settings_email')}
      value={value}
      valueChange={(text) => dispatch(createAction('userInfoTemp/updateState')({ emailAddress: { value: text } }))}
      inputError={error}
      errorMessage={errorMessage}
      keyboardType="email-address"
    />
  );
}

export function Birthday() {
  const t = useText();
  const value = useStore((state) => state.userInfoTemp.birthday.value);
  // A saved birth date cannot be changed any more. A newly picked one can, until the page closes.
  const [mayBeChosen] = useState(() => !readState().users.userInfo.birthday);
  const [isOpen, setIsOpen] = useState(false);
  const title = t('account_birth_month_year');

  if (!mayBeChosen) return <ProfileUnEditableField title={title} value={value} />;
  return (
    <>
      <ProfileChoiceField
        title={title}
        text={value ?? t('account_submit_birth_reminder')}
        isChosen={value !== null}
        onPress={() => setIsOpen(true)}
      />
      <DatePickModal
        showModal={isOpen}
        dismiss={(date) => {
          setIsOpen(false);
          if (date) dispatch(createAction('userInfoTemp/updateBirthday')({ date }));
        }}
      />
    </>
  );
}

export function District() {
  const t = useText();
  const chosen = useStore((state) => state.userInfoTemp.district);
  const districts = useStore((state) => state.stores.districts);
  // Older member records hold only the district's name, not its id.
  const selected = districts.find(({ id }) => id === chosen.id) ?? districts.find(({ name }) => name === chosen.value);

  const choose = (value: number) => {
    const district = districts.find(({ id }) => id === value);
    const entry = { ...chosen, value: district?.name ?? '', id: district?.id ?? null };
    dispatch(createAction('userInfoTemp/updateState')({ district: entry }));
  };
  return (
    <CommonDistrictPicker
      title={t('account_district')}
      placeholder={t('account_district_placeholder')}
      items={districts.map(({ id, name }) => ({ value: id, label: name }))}
      defaultValue={selected?.id ?? noDistrict}
      onValueChange={choose}
    />
  );
}
