import { getRecordsOfPicture } from '@/core/changeLookups';
import { changeOnce, failureTexts, isServerDecision } from '@/core/changeOnce';
import type { ApiResponse } from '@/core/requests';
import { apiServerHandle, isSuccess, networkAvailable, trackRequest, type RequestStatus } from '@/core/requestStatus';
import { createAction, defineModel, latest, type SagaGenerator } from '@/core/store';
import { showCautionToast, showRequestFailureToast } from '@/core/toasts';
import { i18n } from '@/localisation/i18n';
import { deletePhoto } from '@/platform/photo';
import {
  assembleSubmitReceipt,
  parseReceiptDetail,
  type ReceiptDetail,
  type ReceiptForm,
} from '@/scanner/records/receipt';
import { getFileData, getMerchantNameList, submitReceipt, uploadReceiptImage } from '@/scanner/services';

type ReceiptState = {
  /** `SUCCESS` opens the form in which the member checks what the server has read. */
  scanningStatus: 'NONE' | 'SCANNING' | 'SUCCESS';
  // Why the last receipt was refused. At most one of the two is true.
  exceedDailyLimit: boolean;
  invalidReceipt: boolean;
  /** The last accepted receipt was paid by Octopus card. */
  octopusReceipt: boolean;
  submitSuccess: boolean;
  merchantNameList: { label: string; value: string }[];
  receiptDetail: ReceiptDetail;
};

declare module '@/core/store' {
  interface RootState {
    receiptModel: ReceiptState;
  }
  interface Actions {
    'receiptModel/uploadReceiptImage': { image: string; noNetworkAction?: () => void };
    'receiptModel/getMerchantNameList': undefined;
    'receiptModel/submitReceipt': { receiptDetail: ReceiptForm; successAction?: () => void };
    'receiptModel/resetPromptPopupStatus': undefined;
    'receiptModel/clearStateExceptOctopus': undefined;
    'receiptModel/clearState': undefined;
  }
}

const state: ReceiptState = {
  scanningStatus: 'NONE',
  exceedDailyLimit: false,
  invalidReceipt: false,
  octopusReceipt: false,
  submitSuccess: false,
  merchantNameList: [],
  receiptDetail: {},
};

const update = createAction('receiptModel/updateState');
const statusOf = { loading: 'SCANNING', loaded: 'SUCCESS', failed: 'NONE' } as const;

/** Any refusal other than the daily limit counts as an invalid receipt. The member is then asked for another photo. */
const refusal = (response: ApiResponse, limitReached: string) => {
  const exceedDailyLimit = response?.data?.detail === limitReached;
  return { exceedDailyLimit, invalidReceipt: !exceedDailyLimit };
};

export const receiptModel = defineModel('receiptModel', {
  state,
  resetOn: 'users/logoutUser',
  reducers: {
    resetPromptPopupStatus: (slice) => ({ ...slice, exceedDailyLimit: false, invalidReceipt: false }),
    // The thank-you popup still reads `octopusReceipt` after the camera has closed.
    clearStateExceptOctopus: ({ octopusReceipt }) => ({ ...state, octopusReceipt }),
    clearState: () => state,
  },
  effects: {
    uploadReceiptImage: latest(function* ({ payload: { image, noNetworkAction } }, { call, put, select }) {
      if (!(yield* call(networkAvailable))) {
        deletePhoto(image);
        noNetworkAction?.();
        return;
      }
      // Leaving the receipt mode resets the status, so a late response is ignored.
      const isAwaited = () => select((root) => root.receiptModel.scanningStatus === 'SCANNING');
      const read = function* (): SagaGenerator<boolean> {
        const uid = yield* select((root) => root.users.userInfo.uid);
        const form = yield* call(getFileData, image);
        const errorInfo = { formData: form };
        yield* put(createAction('activityLogs/logErrorEvent')({ errorType: 'UploadPhoto', errorInfo }));
        const response = yield* call(uploadReceiptImage, uid, form);
        if (!(yield* isAwaited())) return false;
        if (!isServerDecision(response)) {
          showRequestFailureToast(response);
          noNetworkAction?.();
          return false;
        }
        if (isSuccess(response)) yield* put(update({ receiptDetail: parseReceiptDetail(response.data) }));
        else yield* put(update(refusal(response, 'user has submitted receipt over daily limit')));
        yield* put(createAction('receiptModel/getMerchantNameList')());
        return isSuccess(response);
      };
      const show = function* (status: RequestStatus): SagaGenerator<void> {
        if (status === 'loading' || (yield* isAwaited())) yield* put(update({ scanningStatus: statusOf[status] }));
      };
      try {
        yield* trackRequest(show, read);
      } finally {
        deletePhoto(image);
      }
    }),

    getMerchantNameList: latest(function* (_, { call, put, select }) {
      if (!(yield* call(networkAvailable))) return;
      const uid = yield* select((root) => root.users.userInfo.uid);
      yield* apiServerHandle([getMerchantNameList, uid, i18n.locale === 'en' ? 'name' : 'id'], ({ data }) =>
        put(
          update({
            merchantNameList: (data.merchants ?? []).map((name: string) => ({ label: name, value: name })),
          }),
        ),
      );
    }),

    submitReceipt: latest(function* ({ payload: { receiptDetail: form, successAction } }, { call, put, select }) {
      const { users, receiptModel } = yield* select((root) => root);
      const { uid } = users.userInfo;
      const body = assembleSubmitReceipt(form, receiptModel.receiptDetail);
      const outcome = yield* call(changeOnce, {
        id: `receipt ${uid} ${body.receipt_image}`,
        send: () => submitReceipt(uid, body),
        lookUp: () => getRecordsOfPicture(uid, body.receipt_image),
      });
      if (outcome.is === 'done') {
        yield* put(update({ octopusReceipt: form.paymentMethod === 'OCTOPUS', submitSuccess: true }));
        successAction?.();
      } else {
        const reason = outcome.is === 'refused' ? refusal(outcome.response, 'exceed daily limit') : {};
        yield* put(update({ ...reason, octopusReceipt: false, submitSuccess: false }));
        if (outcome.is !== 'refused') showCautionToast(failureTexts[outcome.is]);
      }
    }),
  },
});
