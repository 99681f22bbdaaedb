import { accountEffects } from '@/account/models/usersAccounts';
import { profileEffects } from '@/account/models/usersProfile';
import { isLoggingOut, sessionEffects } from '@/account/models/usersSession';
import {
  assembleUserInfo,
  memberOf,
  emptyUserInfo,
  type AFCConfig,
  type CarbonInfo,
  type ServerCustomer,
  type UserInfo,
} from '@/account/records';
import { backToTop } from '@/core/navigation';
import { getDisplayName } from '@/core/people';
import { Storage } from '@/core/storage';
import { createAction, defineModel } from '@/core/store';
import { camelCase } from '@/core/text';
import { IS_LOGIN, REFRESH_TOKEN } from '@/core/tokens';
import type { PointSnapshot } from '@/points/records/balance';

/** The token response of the sign-in server. */
export type TokenResponse = { access_token: string; refresh_token?: string; [field: string]: unknown };

export type PointStatus = { id: number; points: number; expiration_date: string };
export type AppRating = { id?: number; recommend?: string | null; [field: string]: unknown };

export type UsersState = {
  isLogin: boolean;
  /** The tokens from the sign-in. A token refresh replaces only those in the phone's storage, not these. */
  accessToken: string | null;
  refreshToken: string | null;
  userInfo: UserInfo;
  /** The server's values of fields that already show a change in flight. They are restored if the change fails. */
  valuesBeforeChange: Partial<UserInfo>;
  displayName: string | null;
  availablePoints: number;
  totalPointsEarned: number;
  pointSnapshot: PointSnapshot | null;
  kolvPlusPoints?: number;
  carbonInfo: CarbonInfo;
  pointStatus: PointStatus[];
  AFCConfig: AFCConfig;
  appInstallationID: number | null;
  pushToken: string | null;
  refererCode: string | null;
  userSignUp: boolean;
  appRating: AppRating;
  updateUserInfoSuccess: boolean;
  /** A change to the member's record is in flight. */
  isChangeAwaited: boolean;
  resetPasswordSuccess: boolean;
  showFirstTryBanner: boolean;
  showRecyclingNpsRating: boolean;
  showGroupMissionNpsRating: boolean;
};

declare module '@/core/store' {
  interface RootState {
    users: UsersState;
  }
  interface Actions {
    'users/loginUser': TokenResponse;
    'users/logoutUser': undefined;
    'users/setNewUser': { user: ServerCustomer };
  }
}

const signedOut: UsersState = {
  isLogin: false,
  accessToken: null,
  refreshToken: null,
  userInfo: emptyUserInfo,
  valuesBeforeChange: {},
  displayName: null,
  availablePoints: 0,
  totalPointsEarned: 0,
  pointSnapshot: null,
  carbonInfo: { total: 0, thisWeek: 0, lastWeek: 0, weeklyGoal: 0, changedPercent: 0 },
  pointStatus: [],
  AFCConfig: {},
  appInstallationID: null,
  pushToken: null,
  refererCode: null,
  userSignUp: false,
  appRating: {},
  updateUserInfoSuccess: false,
  isChangeAwaited: false,
  resetPasswordSuccess: false,
  showFirstTryBanner: false,
  showRecyclingNpsRating: false,
  showGroupMissionNpsRating: false,
};

/** The state after a logout. It keeps only the fields that belong to the phone and not to the member. */
const forgetMember = ({ appInstallationID, AFCConfig, pushToken }: UsersState): UsersState => ({
  ...signedOut,
  appInstallationID,
  AFCConfig,
  pushToken,
});

export const users = defineModel('users', {
  state: signedOut,
  reducers: {
    loginUser: (state, { payload }) => {
      const uid = memberOf(payload.access_token);
      if (!uid) return forgetMember(state);
      const fields = Object.fromEntries(Object.entries(payload).map(([name, value]) => [camelCase(name), value]));
      return { ...state, ...fields, isLogin: true, userInfo: { ...state.userInfo, uid } };
    },
    logoutUser: forgetMember,
    setNewUser: (state, { payload: { user } }) => {
      // An empty response would clear the member's record.
      if (!user?.id) return state;
      const before = state.userInfo;
      const received = assembleUserInfo(user);
      // Fields with a change in flight keep the new value. The response may be older than the change.
      const changed = Object.keys(state.valuesBeforeChange) as (keyof typeof received)[];
      const pickChanged = (record: UserInfo) => Object.fromEntries(changed.map((name) => [name, record[name]]));
      // The first record after a sign-in still has the date of the previous sign-in, so that date is not used.
      const loginDate = before.id ? user.last_signed_in_date : before.loginDate;
      return {
        ...state,
        userInfo: { ...before, ...received, ...pickChanged(before), loginDate },
        valuesBeforeChange: pickChanged(received),
        displayName: getDisplayName({ nickname: user.nickname, firstName: user.first_name, lastName: user.last_name }),
      };
    },
  },
  effects: { ...sessionEffects, ...accountEffects, ...profileEffects },
  subscriptions: {
    /** A refused token refresh clears the refresh token. Then this signs the member out and closes the open pages. */
    signOutWithoutToken: ({ dispatch }, onError) => {
      Storage.addValueChangeListener((key, value) => {
        if (key !== REFRESH_TOKEN || value !== '') return;
        Storage.get(IS_LOGIN)
          .then((isLogin) => {
            if (isLogin !== true || isLoggingOut()) return;
            dispatch(createAction('users/logout')());
            backToTop();
          })
          .catch(onError);
      });
    },
  },
});
