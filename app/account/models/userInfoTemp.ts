import { birthdayText, type UserInfo } from '@/account/records';
import { getMyAccountUserBirthdayForUpdate } from '@/core/dates';
import { trackRequest, type RequestStatus } from '@/core/requestStatus';
import { createAction, defineModel } from '@/core/store';
import { t, type TextKey } from '@/localisation/i18n';

type Field = { value: string | null; error?: boolean; errorMessage?: string };

type Form = {
  firstName: Field;
  lastName: Field;
  countryCodeAndPhoneNumber: Field;
  emailAddress: Field;
  gender: Field;
  /** `dateOrigin` is the date that `value` shows: the server's date string, or the date that the member has picked. */
  birthday: Field & { dateOrigin?: Date | string | null };
  district: Field & { id?: number | null };
};

type UserInfoTempState = Form & {
  /** The fields that the member has changed. All others are updated when the member's record changes. */
  edits: Partial<Form>;
  /** The member has changed a field, so the form can be saved. */
  fieldEdited: boolean;
  /** The status of the request for the member's record. Only used if the page opens before the record has loaded. */
  memberStatus: RequestStatus;
};

declare module '@/core/store' {
  interface RootState {
    /** The personal details form. */
    userInfoTemp: UserInfoTempState;
  }
  interface Actions {
    /** Loads the member's record, if the page was opened before it had loaded. */
    'userInfoTemp/findMember': undefined;
    'userInfoTemp/initTempUser': undefined;
    /** Fills the form from the member's record, but keeps the fields that the member has changed. */
    'userInfoTemp/fill': undefined;
    'userInfoTemp/initState': Partial<UserInfoTempState>;
    /** Stores changes by the member, which `fill` then keeps. */
    'userInfoTemp/updateState': Partial<Form>;
    'userInfoTemp/updateBirthday': { date: Date | null };
    /** `successAction` is called after the server has saved the details. */
    'userInfoTemp/validateAndUpdateUserInfo': { successAction?: () => void } | undefined;
    'userInfoTemp/clearState': undefined;
  }
}

const empty: Field = { value: null, error: false, errorMessage: '' };

const state: UserInfoTempState = {
  firstName: empty,
  lastName: empty,
  countryCodeAndPhoneNumber: empty,
  emailAddress: empty,
  gender: empty,
  birthday: { ...empty, dateOrigin: null },
  district: empty,
  edits: {},
  fieldEdited: false,
  memberStatus: 'loading',
};

const genderTexts: Record<string, TextKey> = {
  FEMALE: 'personal_info_female',
  MALE: 'personal_info_male',
  PREFER_NOT_TO_SAY: 'personal_info_prefer_not_to_say',
  NOT_DISCLOSED: 'personal_info_others',
};

/** Only checks that the text contains something like `name@domain.com`. */
export const validateEmail = (email: string | null): boolean => /\S+@\S+\.\S+/.test(email ?? '');

const formOf = (user: UserInfo): Form => {
  const { firstName, lastName, countryCode, phoneNumber, emailAddress, gender, birthday, address, districtId } = user;
  const genderText = gender && genderTexts[gender];
  return {
    firstName: { value: firstName ?? null },
    lastName: { value: lastName ?? null },
    countryCodeAndPhoneNumber: { value: phoneNumber ? `${countryCode ? `+${countryCode} ` : ''}${phoneNumber}` : null },
    // An empty string would fail the e-mail check, and then the other fields could not be saved either.
    emailAddress: { value: emailAddress || null },
    gender: { value: genderText ? t(genderText) : (gender ?? null) },
    birthday: { value: birthdayText(birthday), dateOrigin: birthday ?? null },
    district: { value: address ?? null, id: districtId ?? null },
  };
};

export const userInfoTemp = defineModel('userInfoTemp', {
  resetOn: 'users/logoutUser',
  state,
  reducers: {
    initState: (slice, { payload }) => ({ ...slice, ...payload }),
    updateState: (slice, { payload }) => ({
      ...slice,
      ...payload,
      edits: { ...slice.edits, ...payload },
      fieldEdited: true,
    }),
    clearState: () => state,
  },
  effects: {
    *findMember(_, { put, select }) {
      yield* trackRequest(
        (memberStatus) => put(createAction('userInfoTemp/initState')({ memberStatus })),
        function* () {
          yield* put.resolve(createAction('users/fetchUserInfo')());
          return !!(yield* select(({ users }) => users.userInfo.id));
        },
      );
    },

    *initTempUser(_, { put }) {
      yield* put(createAction('userInfoTemp/clearState')());
      yield* put(createAction('users/fetchUserInfo')());
      yield* put(createAction('userInfoTemp/fill')());
    },

    *fill(_, { put, select }) {
      const { users, userInfoTemp: form } = yield* select((state) => state);
      yield* put(createAction('userInfoTemp/initState')({ ...formOf(users.userInfo), ...form.edits }));
    },

    *updateBirthday({ payload: { date } }, { put }) {
      const birthday = { value: birthdayText(date), dateOrigin: date };
      yield* put(createAction('userInfoTemp/updateState')({ birthday }));
    },

    *validateAndUpdateUserInfo({ payload }, { put, select }) {
      const { users, userInfoTemp: form } = yield* select((state) => state);
      // While an earlier change is in flight, the record still has the old values, and sending them would undo that
      // change. So only the fields that the member has edited are sent.
      const { emailAddress, birthday, gender, district }: Partial<Form> = users.isChangeAwaited ? form.edits : form;
      const params: Record<string, unknown> = {};
      if (district) Object.assign(params, { address: district.value || null, district: district.id || null });
      if (emailAddress && emailAddress.value !== null) {
        if (!validateEmail(emailAddress.value)) {
          const errorMessage = t('setting_account_format_error');
          const invalidEmail = { value: emailAddress.value, error: true, errorMessage };
          yield* put(createAction('userInfoTemp/updateState')({ emailAddress: invalidEmail }));
          return;
        }
        params.email_address = emailAddress.value;
      }
      if (birthday?.value) params.date_of_birth = getMyAccountUserBirthdayForUpdate(birthday.dateOrigin);
      // Any other gender is not sent, so the server keeps the value that it has.
      const genderCode = ['FEMALE', 'MALE'].find((code) => gender?.value === t(genderTexts[code]));
      if (genderCode) params.gender = genderCode;
      // Waits for the response, because the button shows a loading indicator until this effect has ended.
      yield* put.resolve(createAction('users/updateUserInfo')({ params, successAction: payload?.successAction }));
    },
  },
});
