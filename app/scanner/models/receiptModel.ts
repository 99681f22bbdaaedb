import { changeOnce } from '@/core/lostAnswers';
import { apiServerHandle, isSuccess, networkAvailable } from '@/core/outcomes';
import type { ApiResponse } from '@/core/requests';
import { createAction, defineModel, latest } from '@/core/store';
import { getRecordsOfPicture } from '@/core/traces';
import { i18n } from '@/localisation/i18n';
import {
  assembleSubmitReceipt,
  parseReceiptDetail,
  type ReceiptDetail,
  type ReceiptForm,
} from '@/scanner/records/receipt';
import { getFileData, getMerchantNameList, submitReceipt, uploadReceiptImage } from '@/scanner/services';

type ReceiptState = {
  /** With "SUCCESS" a receipt waits to be checked by the member. */
  scanningStatus: 'NONE' | 'SCANNING' | 'SUCCESS';
  // Why the last receipt was refused: at most one of the two.
  exceedDailyLimit: boolean;
  invalidReceipt: boolean;
  /** The last accepted receipt was paid by Octopus. */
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
    'receiptModel/submitReceipt': { receiptDetail: ReceiptForm; successAction?: () => void; afterAction?: () => void };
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

/** A receipt that the server did not answer for counts as invalid: the member is asked to try again. */
const refusal = (reply: ApiResponse, limitReached: string) => {
  const exceedDailyLimit = reply?.data?.detail === limitReached;
  return { exceedDailyLimit, invalidReceipt: !exceedDailyLimit };
};

export const receiptModel = defineModel('receiptModel', {
  state,
  resetOn: 'users/logoutUser',
  reducers: {
    resetPromptPopupStatus: (slice) => ({ ...slice, exceedDailyLimit: false, invalidReceipt: false }),
    // Asked for after the camera has gone.
    clearStateExceptOctopus: ({ octopusReceipt }) => ({ ...state, octopusReceipt }),
    clearState: () => state,
  },
  effects: {
    uploadReceiptImage: latest(function* ({ payload: { image, noNetworkAction } }, { call, put, select }) {
      if (!(yield* call(networkAvailable))) {
        noNetworkAction?.();
        return;
      }
      const uid = yield* select((root) => root.users.userInfo.uid);
      const form = yield* call(getFileData, image);
      yield* put(
        createAction('activityLogs/logErrorEvent')({ errorType: 'UploadPhoto', errorInfo: { formData: form } }),
      );
      yield* put(update({ scanningStatus: 'SCANNING' }));
      const reply = yield* call(uploadReceiptImage, uid, form);
      // The member has left the receipts meanwhile.
      if ((yield* select((root) => root.receiptModel.scanningStatus)) !== 'SCANNING') return;
      if (isSuccess(reply)) {
        yield* put(update({ scanningStatus: 'SUCCESS', receiptDetail: parseReceiptDetail(reply.data) }));
      } else {
        const why = refusal(reply, 'user has submitted receipt over daily limit');
        yield* put(update({ scanningStatus: 'NONE', ...why }));
      }
      yield* put(createAction('receiptModel/getMerchantNameList')());
    }),

    getMerchantNameList: latest(function* (_, { call, put, select }) {
      if (!(yield* call(networkAvailable))) return;
      const uid = yield* select((root) => root.users.userInfo.uid);
      yield* apiServerHandle([getMerchantNameList, uid, i18n.locale === 'en' ? 'name' : 'id'], ({ data }) =>
        put(update({ merchantNameList: (data.merchants ?? []).map((name) => ({ label: name, value: name })) })),
      );
    }),

    submitReceipt: latest(function* (
      { payload: { receiptDetail: form, successAction, afterAction } },
      { call, put, select },
    ) {
      const { users, receiptModel: held } = yield* select((root) => root);
      const { uid } = users.userInfo;
      const body = assembleSubmitReceipt(form, held.receiptDetail);
      const outcome = yield* call(changeOnce, {
        what: `receipt ${uid} ${body.receipt_image}`,
        send: () => submitReceipt(uid, body),
        look: () => getRecordsOfPicture(uid, body.receipt_image),
      });
      if (outcome.is === 'done') {
        yield* put(update({ octopusReceipt: form.paymentMethod === 'OCTOPUS', submitSuccess: true }));
        successAction?.();
      } else {
        const why = refusal(outcome.reply, 'exceed daily limit');
        yield* put(update({ ...why, octopusReceipt: false, submitSuccess: false }));
      }
      afterAction?.();
    }),
  },
});
