import { ErrorReportFeatureTag, logException } from '@/core/errorReports';
import { apiServerHandle, raiseWhile } from '@/core/outcomes';
import { createAction, defineModel, latest, operations, type RootState, type Step } from '@/core/store';
import { deletePhoto } from '@/platform/photo';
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

type Held = RootState['uploadFile'];

const photosOf = ({ uploading, imagePayload }: Held) => [uploading, imagePayload];

/** A photo that no record needs any more leaves the phone. */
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
      };
      yield* raiseWhile((isUp) => hold({ uploading: isUp ? image : undefined }), send);
    }),
  },
});
