import { ErrorReportFeatureTag, logException } from '@/core/errorReports';
import { apiServerHandle } from '@/core/outcomes';
import { createAction, defineModel, latest, operations, type Step } from '@/core/store';
import { getFileData, upload, uploadV2 } from '@/scanner/services';

declare module '@/core/store' {
  interface RootState {
    uploadFile: {
      /** The server's address of the last photo, and the phone's own. */
      image?: string | null;
      imagePayload?: string;
      newBarcodeImage?: string;
      /** On its way to the server: the photo's address on the phone. */
      uploading?: string;
    };
  }
  interface Actions {
    'uploadFile/uploadFilePhoto': {
      image: string;
      isNewBarcode?: boolean;
      successAction?: () => void;
      /** With one of its own, the caller tells the member. */
      failureAction?: () => void;
    };
    'uploadFile/resetData': undefined;
  }
}

const log = (errorType: string, errorInfo?: unknown): Step<void> =>
  operations.put(createAction('activityLogs/logErrorEvent')({ errorType, errorInfo }));

export const uploadFile = defineModel('uploadFile', {
  state: {},
  resetOn: 'users/logoutUser',
  reducers: { resetData: () => ({}) },
  effects: {
    uploadFilePhoto: latest(function* (
      { payload: { image, isNewBarcode, successAction, failureAction } },
      { call, put, select },
    ) {
      yield* put(createAction('uploadFile/updateState')({ uploading: image }));
      const form = yield* call(getFileData, image);
      yield* log('UploadPhoto', { formData: form });
      const id = yield* select((state) => state.users.userInfo.uid);
      yield* apiServerHandle(
        [isNewBarcode ? uploadV2 : upload, form],
        function* ({ data }) {
          // Its record has been given up meanwhile.
          if (!(yield* select((state) => state.uploadFile.uploading))) return;
          const held = isNewBarcode ? { newBarcodeImage: data.image } : { image: data.image, imagePayload: image };
          yield* put(createAction('uploadFile/updateState')({ ...held, uploading: undefined }));
          yield* log('UploadPhotoSuccess', { responseImage: data.image, payload: image });
          successAction?.();
        },
        function* (reply) {
          yield* put(createAction('uploadFile/updateState')({ uploading: undefined }));
          yield* log('UploadPhotoError');
          failureAction?.();
          // The whole response would carry the member's token.
          const response = reply && { status: reply.status, data: reply.data };
          logException(new Error('A photo could not be uploaded'), {
            tags: { feature: ErrorReportFeatureTag.photoTaking },
            user: { id: id ?? undefined },
            extra: { function: 'uploadFilePhoto', service: isNewBarcode ? 'uploadV2' : 'upload', response },
          });
        },
        !!failureAction,
      );
    }),
  },
});
