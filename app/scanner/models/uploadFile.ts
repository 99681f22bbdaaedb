import { ErrorReportFeatureTag, logException } from '@/core/errorReports';
import { apiServerHandle, raiseWhile } from '@/core/outcomes';
import { createAction, defineModel, latest, operations, type RootState, type Step } from '@/core/store';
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

const log = (errorType: string, errorInfo?: unknown): Step<void> =>
  operations.put(createAction('activityLogs/logErrorEvent')({ errorType, errorInfo }));

type Held = RootState['uploadFile'];

const photosOf = ({ uploading, imagePayload }: Held) => [uploading, imagePayload];

/** Updates the slice, and deletes the files of photos that it no longer holds. */
function* hold(fields: Held): Step<void> {
  const before = yield* operations.select((state) => state.uploadFile);
  yield* operations.put(createAction('uploadFile/updateState')(fields));
  const kept = photosOf(yield* operations.select((state) => state.uploadFile));
  for (const photo of new Set(photosOf(before))) if (photo && !kept.includes(photo)) deletePhoto(photo);
}

const nothing: Held = { image: undefined, imagePayload: undefined, newBarcodeImage: undefined, uploading: undefined };

export const uploadFile = defineModel('uploadFile', {
  state: {},
  resetOn: 'users/logoutUser',
  effects: {
    *resetData() {
      yield* hold(nothing);
    },

    uploadFilePhoto: latest(function* (
      { payload: { image, isNewBarcode, successAction, failureAction } },
      { call, select },
    ) {
      const isGivenUp = (state: RootState) => state.uploadFile.uploading !== image;
      const send = function* (): Step<void> {
        const form = yield* call(getFileData, image);
        yield* log('UploadPhoto', { formData: form });
        const id = yield* select((state) => state.users.userInfo.uid);
        yield* apiServerHandle(
          [isNewBarcode ? uploadV2 : upload, form],
          function* ({ data }) {
            if (yield* select(isGivenUp)) return;
            const held = isNewBarcode ? { newBarcodeImage: data.image } : { image: data.image, imagePayload: image };
            yield* hold({ ...held, uploading: undefined });
            yield* log('UploadPhotoSuccess', { responseImage: data.image, payload: image });
            successAction?.();
          },
          function* (reply) {
            yield* log('UploadPhotoError');
            failureAction?.();
            // Only these two fields: the headers have no place in an error report.
            const response = reply && { status: reply.status, data: reply.data };
            logException(new Error('A photo could not be uploaded'), {
              tags: { feature: ErrorReportFeatureTag.photoTaking },
              user: { id: id ?? undefined },
              extra: { function: 'uploadFilePhoto', service: isNewBarcode ? 'uploadV2' : 'upload', response },
            });
          },
          !!failureAction,
        );
      };
      yield* raiseWhile((isUp) => hold({ uploading: isUp ? image : undefined }), send);
    }),
  },
});
