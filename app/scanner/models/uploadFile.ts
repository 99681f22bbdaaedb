import { ErrorReportFeatureTag, logException } from '@/core/errorReports';
import { apiServerHandle, withLoadingFlag } from '@/core/requestStatus';
import { createAction, defineModel, latest, sagaEffects, type RootState, type SagaGenerator } from '@/core/store';
import { deletePhoto } from '@/platform/photo';
import { getFileData, upload, uploadV2 } from '@/scanner/services';

declare module '@/core/store' {
  interface RootState {
    uploadFile: {
      /** The URL of the last uploaded photo. `imagePayload` is its local URI. */
      image?: string | null;
      imagePayload?: string;
      newBarcodeImage?: string;
      /** The local URI of the photo that is being uploaded. */
      uploading?: string;
    };
  }
  interface Actions {
    'uploadFile/uploadFilePhoto': {
      image: string;
      isNewBarcode?: boolean;
      successAction?: () => void;
      /** If it is given, the caller tells the member about a failure. Otherwise a toast does. */
      failureAction?: () => void;
    };
    'uploadFile/resetData': undefined;
  }
}

const log = (errorType: string, errorInfo?: unknown): SagaGenerator<void> =>
  sagaEffects.put(createAction('activityLogs/logErrorEvent')({ errorType, errorInfo }));

type UploadFileState = RootState['uploadFile'];

const photosOf = ({ uploading, imagePayload }: UploadFileState) => [uploading, imagePayload];

/** Updates the slice, and deletes the files of photos that it no longer holds. */
function* updateAndDeleteOldPhotos(fields: UploadFileState): SagaGenerator<void> {
  const previous = yield* sagaEffects.select((state) => state.uploadFile);
  yield* sagaEffects.put(createAction('uploadFile/updateState')(fields));
  const keptPhotos = photosOf(yield* sagaEffects.select((state) => state.uploadFile));
  for (const photo of new Set(photosOf(previous))) if (photo && !keptPhotos.includes(photo)) deletePhoto(photo);
}

const emptyState: UploadFileState = {
  image: undefined,
  imagePayload: undefined,
  newBarcodeImage: undefined,
  uploading: undefined,
};

export const uploadFile = defineModel('uploadFile', {
  state: {},
  resetOn: 'users/logoutUser',
  effects: {
    *resetData() {
      yield* updateAndDeleteOldPhotos(emptyState);
    },

    uploadFilePhoto: latest(function* (
      { payload: { image, isNewBarcode, successAction, failureAction } },
      { call, select },
    ) {
      const isReplaced = (state: RootState) => state.uploadFile.uploading !== image;
      const send = function* (): SagaGenerator<void> {
        const form = yield* call(getFileData, image);
        yield* log('UploadPhoto', { formData: form });
        const id = yield* select((state) => state.users.userInfo.uid);
        yield* apiServerHandle(
          [isNewBarcode ? uploadV2 : upload, form],
          function* ({ data }) {
            if (yield* select(isReplaced)) return;
            const uploaded = isNewBarcode
              ? { newBarcodeImage: data.image }
              : { image: data.image, imagePayload: image };
            yield* updateAndDeleteOldPhotos({ ...uploaded, uploading: undefined });
            yield* log('UploadPhotoSuccess', { responseImage: data.image, payload: image });
            successAction?.();
          },
          function* (response) {
            yield* log('UploadPhotoError');
            failureAction?.();
            // Only these two fields: the headers have no place in an error report.
            const summary = response && { status: response.status, data: response.data };
            logException(new Error('A photo could not be uploaded'), {
              tags: { feature: ErrorReportFeatureTag.photoTaking },
              user: { id: id ?? undefined },
              extra: { function: 'uploadFilePhoto', service: isNewBarcode ? 'uploadV2' : 'upload', response: summary },
            });
          },
          !!failureAction,
        );
      };
      yield* withLoadingFlag(
        (isLoading) => updateAndDeleteOldPhotos({ uploading: isLoading ? image : undefined }),
        send,
      );
    }),
  },
});
