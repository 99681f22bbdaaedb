import { birthdayText, type UserInfo } from '@/account/records';
import { getMyAccountUserBirthdayForUpdate } from '@/core/dates';
import { tellPhase, type Phase } from '@/core/outcomes';
import { createAction, defineModel } from '@/core/store';
import { t, type TextKey } from '@/localisation/i18n';

type Field = { value: string | null; error?: boolean; errorMessage?: string };

type Form = {
  firstName: Field;
  lastName: Field;
  countryCodeAndPhoneNumber: Field;
  emailAddress: Field;
  gender: Field;
  /** `dateOrigin` is the date behind the text: the server's own text, or what the member has picked. */
  birthday: Field & { dateOrigin?: Date | string | null };
  district: Field & { id?: number | null };
};

type UserInfoTempState = Form & {
  /** The fields that the member has changed; the others follow the record. */
  edits: Partial<Form>;
  /** The member's record, when the page was opened before it. */
  memberAnswer: Phase;
};

declare module '@/core/store' {
  interface RootState {
    /** The personal details as they stand in their form. */
    userInfoTemp: UserInfoTempState;
  }
  interface Actions {
    /** For a page that was opened before the member's record has come. */
    'userInfoTemp/findMember': undefined;
    'userInfoTemp/initTempUser': undefined;
    /** The record as it is now, with what the member has changed. */
    'userInfoTemp/fill': undefined;
    'userInfoTemp/initState': Partial<UserInfoTempState>;
    /** A change by the member. */
    'userInfoTemp/updateState': Partial<Form>;
    'userInfoTemp/updateBirthday': { date: Date | null };
    /** `successAction` is called once the server has these details. */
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
  memberAnswer: 'awaited',
};

const genderTexts: Record<string, TextKey> = {
  FEMALE: 'personal_info_female',
  MALE: 'personal_info_male',
  PREFER_NOT_TO_SAY: 'personal_info_prefer_not_to_say',
  NOT_DISCLOSED: 'personal_info_others',
};

/** Somewhere a name, an @ and a domain. */
export const validateEmail = (email: string | null): boolean => /\S+@\S+\.\S+/.test(email ?? '');

const formOf = (user: UserInfo): Form => {
  const { firstName, lastName, countryCode, phoneNumber, emailAddress, gender, birthday, address, districtId } = user;
  const genderText = gender && genderTexts[gender];
  return {
    firstName: { value: firstName ?? null },
    lastName: { value: lastName ?? null },
    countryCodeAndPhoneNumber: { value: phoneNumber ? `${countryCode ? `+${countryCode} ` : ''}${phoneNumber}` : null },
    // An empty one would be refused as a wrong address, and nothing else could be changed.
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
    updateState: (slice, { payload }) => ({ ...slice, ...payload, edits: { ...slice.edits, ...payload } }),
    clearState: () => state,
  },
  effects: {
    *findMember(_, { put, select }) {
      yield* tellPhase(
        (memberAnswer) => put(createAction('userInfoTemp/initState')({ memberAnswer })),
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
      // While a change is on its way the record has the old values, which would undo it: then only what is new goes out.
      const { emailAddress, birthday, gender, district }: Partial<Form> = users.isChangeAwaited ? form.edits : form;
      const params: Record<string, unknown> = {};
      if (district) Object.assign(params, { address: district.value || null, district: district.id || null });
      if (emailAddress && emailAddress.value !== null) {
        if (!validateEmail(emailAddress.value)) {
          const errorMessage = t('setting_account_format_error');
          const refused = { value: emailAddress.value, error: true, errorMessage };
          yield* put(createAction('userInfoTemp/updateState')({ emailAddress: refused }));
          return;
        }
        params.email_address = emailAddress.value;
      }
      if (birthday?.value) params.date_of_birth = getMyAccountUserBirthdayForUpdate(birthday.dateOrigin);
      // The server keeps every other answer by itself.
      const genderCode = ['FEMALE', 'MALE'].find((code) => gender?.value === t(genderTexts[code]));
      if (genderCode) params.gender = genderCode;
      yield* put(createAction('users/updateUserInfo')({ params, successAction: payload?.successAction }));
    },
  },
});
