import type { ServerCustomer, UserInfo } from '@/account/records';
import {
  getUserInfo,
  linkOctopusID,
  resetPassword,
  unlinkOctopusID,
  updateUserInfo,
  updateUserRating,
  viewLinkagePage,
} from '@/account/services';
import { logAlertEvent } from '@/core/analytics';
import { isFromTry } from '@/core/changeLookups';
import { changeOnce } from '@/core/changeOnce';
import { isRouteFocused, navigate, navReplace } from '@/core/navigation';
import type { ApiResponse } from '@/core/requests';
import { apiServerHandle, isSuccess, showFailure } from '@/core/requestStatus';
import { createAction, dispatch, latest, type Model, sagaEffects, type SagaGenerator } from '@/core/store';
import { showSimpleToast } from '@/core/toasts';
import { currentSession } from '@/core/tokens';
import { t } from '@/localisation/i18n';
import { showAlert } from '@/platform/alert';

type Rating = { experience?: unknown; feedback?: string; recommend?: string; feedbackNPS?: string };

declare module '@/core/store' {
  interface Actions {
    'users/updateUserInfo': {
      /** Customer fields under the server's names. Without any, the response only updates the member's record. */
      params?: Record<string, unknown>;
      hasAgreedSkipExtraPointsReminder?: boolean;
      successAction?: () => void;
    };
    'users/changeDirectMarketing': undefined;
    'users/updateMascot': { selectedMascot: string };
    'users/updateTrackingStatus': { trackingActivity: boolean };
    'users/resetPassword': { password: string };
    'users/appRating': Rating;
    'users/linkOctopusID': { octopusID?: string; successAction?: () => void } | undefined;
    'users/unlinkOctopusID': { successAction?: () => void } | undefined;
    'users/viewLinkagePage': undefined;
  }
}

const successFlagMs = 1000;
const emailTaken = ['customer with this email address already exists.', '具有 email address 的 customer 已存在。'];

/** Stores the record after a change. It also cancels a fetch in flight, whose stale response would undo the change. */
const storeChangedRecord = (record: ServerCustomer) => createAction('users/fetchUserInfo')(undefined, record);

/** Sets the flag for a second. A timer clears it, because a newer run of the effect may cancel this one. */
function* setFlagForASecond(flag: 'updateUserInfoSuccess' | 'resetPasswordSuccess'): SagaGenerator<void> {
  yield* sagaEffects.put(createAction('users/updateState')({ [flag]: true }));
  setTimeout(() => dispatch(createAction('users/updateState')({ [flag]: false })), successFlagMs);
}

/** Optimistic update: shows the change at once, then sends it to the server. */
function* updateOptimistically(changes: Partial<UserInfo>, params: Record<string, unknown>): SagaGenerator<void> {
  const { userInfo, valuesBeforeChange } = yield* sagaEffects.select((state) => state.users);
  const before = Object.fromEntries(Object.keys(changes).map((name) => [name, userInfo[name as keyof UserInfo]]));
  yield* sagaEffects.put(
    createAction('users/updateState')({
      userInfo: { ...userInfo, ...changes },
      // Keeps the older entries: after several quick taps, the server's value is the one from before the first tap.
      valuesBeforeChange: { ...before, ...valuesBeforeChange },
    }),
  );
  yield* sagaEffects.put(createAction('users/updateUserInfo')({ params }));
}

/** Restores the server's values after a failed change, so that the app shows no consent or team that was not saved. */
function* rollBackChanges(): SagaGenerator<void> {
  const { userInfo, valuesBeforeChange } = yield* sagaEffects.select((state) => state.users);
  if (Object.keys(valuesBeforeChange).length === 0) return;
  yield* sagaEffects.put(
    createAction('users/updateState')({ userInfo: { ...userInfo, ...valuesBeforeChange }, valuesBeforeChange: {} }),
  );
  // After several quick taps, an earlier change may have been saved. So the server's current values are requested.
  yield* sagaEffects.put(createAction('users/fetchUserInfo')());
}

/** For `changeOnce`: returns the member's record if it contains the change. */
const lookUpMember = async (uid: string | null | undefined, isChanged: (record: ServerCustomer) => boolean) => {
  const response: ApiResponse<ServerCustomer> = await getUserInfo(uid, new Date().toISOString());
  if (!isSuccess(response)) return undefined;
  return isChanged(response.data) ? [response.data] : [];
};

const showOctopusTaken = (): void => {
  logAlertEvent('tramex_rides_octopus_error');
  logAlertEvent('octopus_error_prompt_duplicated');
  showAlert({
    title: t('ocl.octopus_number_is_taken_title'),
    message: t('ocl.octopus_number_is_taken_content'),
    buttons: [{ text: t('ocl.contact_us'), onPress: () => navReplace('CustomerSupport') }, { text: t('ocl.ok') }],
  });
};

export const profileEffects = {
  updateUserInfo: latest(function* ({ payload: { params, successAction } }, { call, put, select }) {
    const uid = yield* select((state) => state.users.userInfo.uid);
    yield* put(createAction('users/updateState')({ isChangeAwaited: true }));
    const response = yield* call(updateUserInfo, uid, params);
    yield* put(createAction('users/updateState')({ isChangeAwaited: false }));
    if (response?.status === 200 && response.data) {
      yield* put(createAction('users/updateState')({ valuesBeforeChange: {} }));
      yield* put(storeChangedRecord(response.data));
      yield* setFlagForASecond('updateUserInfoSuccess');
      successAction?.();
      return;
    }
    // The member has signed out in the meantime.
    if ((yield* select((state) => state.users.userInfo.uid)) !== uid) return;
    yield* rollBackChanges();
    if (response?.status === 400 && emailTaken.includes(response.data?.email_address?.[0])) {
      // If the form is closed, the member does not see the error in it, and would think that the address was saved.
      if (!isRouteFocused('UpdatePersonalDetails')) showSimpleToast(t('setting_account_email_taken_error'));
      // Keeps what the member has typed during the request.
      const typed = yield* select((state) => state.userInfoTemp.emailAddress.value);
      yield* put(
        createAction('userInfoTemp/updateState')({
          emailAddress: {
            value: typed ?? (params?.email_address as string),
            error: true,
            errorMessage: t('setting_account_email_taken_error'),
          },
        }),
      );
      return;
    }
    showSimpleToast(t('ticket_no_internet_connection'));
  }),

  *changeDirectMarketing(_, { select }) {
    const directMarketing = !(yield* select((state) => state.users.userInfo.directMarketing));
    yield* updateOptimistically({ directMarketing }, { has_agreed_direct_marketing: directMarketing });
  },

  *updateMascot({ payload: { selectedMascot } }) {
    yield* updateOptimistically({ accountType: selectedMascot }, { account_type: selectedMascot });
  },

  updateTrackingStatus: latest(function* ({ payload: { trackingActivity } }, { put, select }) {
    const { isWillingToReceiveNotifications } = yield* select((state) => state.users.userInfo);
    if (trackingActivity) {
      const showCompletion = () => navigate('MissionCompletePopup');
      const afterAction = isWillingToReceiveNotifications
        ? showCompletion
        : () => navigate('StayInformedPopup', { type: 'steps', afterAction: showCompletion });
      yield* put(createAction('missionList/completeMission')({ trigger: 'STEPS', afterAction }));
    }
    yield* updateOptimistically({ trackingActivity }, { has_agreed_track_step_count_activity: trackingActivity });
  }),

  resetPassword: latest(function* ({ payload: { password } }, { call, select }) {
    const uid = yield* select((state) => state.users.userInfo.uid);
    const session = currentSession();
    const response = yield* call(resetPassword, uid, { new_password: password });
    if (response?.status === 200) yield* setFlagForASecond('resetPasswordSuccess');
    else showFailure(session);
  }),

  appRating: latest(function* ({ payload: { experience, feedback, recommend, feedbackNPS } }, { call, put, select }) {
    const { isLogin, userInfo, appRating } = yield* select((state) => state.users);
    if (!isLogin) return;
    const response = yield* call(updateUserRating, {
      recordId: appRating.recommend ? undefined : appRating.id,
      payload: {
        experience: experience || null,
        feedback: feedback || null,
        recommend: recommend || null,
        customer_sso_uid: userInfo.uid,
        feedback_nps: feedbackNPS || null,
      },
    });
    if (isSuccess(response)) yield* put(createAction('users/updateState')({ appRating: response.data }));
  }),

  /** Uses `latest` so that a member who presses again on a slow connection sees the result only once. */
  linkOctopusID: latest(function* ({ payload }, { call, put, select }) {
    const { octopusID, successAction } = payload ?? {};
    const session = currentSession();
    const uid = yield* select((state) => state.users.userInfo.uid);
    const outcome = yield* call(changeOnce<ServerCustomer>, {
      id: `card ${uid} ${octopusID}`,
      send: () => linkOctopusID({ agree_terms_and_condition: true, ...(octopusID ? { octopus_id: octopusID } : {}) }),
      lookUp: (tried) =>
        lookUpMember(uid, (record) =>
          // Without a card number, the member has only accepted the terms.
          octopusID ? record.octopus_id === octopusID : isFromTry(tried, record.agreed_terms_and_condition_date),
        ),
    });
    if (outcome.is === 'done') {
      yield* put(storeChangedRecord(outcome.data));
      logAlertEvent('tramex_rides_octopus_linked');
      successAction?.();
    } else if (outcome.response?.status === 400) {
      // The card is linked to another member.
      showOctopusTaken();
    } else showFailure(session);
  }),

  unlinkOctopusID: latest(function* ({ payload }, { call, put, select }) {
    const session = currentSession();
    const uid = yield* select((state) => state.users.userInfo.uid);
    const outcome = yield* call(changeOnce<ServerCustomer>, {
      id: `no card ${uid}`,
      send: unlinkOctopusID,
      lookUp: () => lookUpMember(uid, (record) => !record.octopus_id),
    });
    if (outcome.is === 'done') {
      yield* put(storeChangedRecord(outcome.data));
      payload?.successAction?.();
    } else showFailure(session);
  }),

  *viewLinkagePage(_, { put }) {
    yield* apiServerHandle([viewLinkagePage], ({ data }) => put(storeChangedRecord(data)));
  },
} satisfies Model<'users'>['effects'];
