import { defineModel } from '@/core/store';

declare module '@/core/store' {
  interface RootState {
    uploadFile: {
      /** The server's address of the last photo, and the phone's own. */
      image?: string | null;
      imagePayload?: string;
      newBarcodeImage?: string;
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

export const uploadFile = defineModel('uploadFile', { state: {}, reducers: { resetData: () => ({}) } });
