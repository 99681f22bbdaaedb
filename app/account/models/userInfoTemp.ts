import { defineModel } from '@/core/store';

type Field = { value: string | null; error?: boolean; errorMessage?: string };

type UserInfoTempState = {
  firstName: Field;
  lastName: Field;
  countryCodeAndPhoneNumber: Field;
  emailAddress: Field;
  gender: Field;
  /** `dateOrigin` is the date behind the text. */
  birthday: Field & { dateOrigin?: Date | null };
  district: Field & { id?: number | null };
  /** Something has been edited: the details can be sent. */
  fieldEdited: boolean;
};

declare module '@/core/store' {
  interface RootState {
    /** The personal details as they stand in their form. */
    userInfoTemp: UserInfoTempState;
  }
  interface Actions {
    'userInfoTemp/initTempUser': undefined;
    'userInfoTemp/initState': Partial<UserInfoTempState>;
    'userInfoTemp/updateState': Partial<UserInfoTempState>;
    'userInfoTemp/updateBirthday': { date: Date | null };
    'userInfoTemp/validateAndUpdateUserInfo': undefined;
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
  fieldEdited: false,
};

export const userInfoTemp = defineModel({
  namespace: 'userInfoTemp',
  state,
  reducers: {
    initState: (slice, { payload }) => ({ ...slice, ...payload }),
    updateState: (slice, { payload }) => ({ ...slice, ...payload, fieldEdited: true }),
    clearState: () => state,
  },
});
