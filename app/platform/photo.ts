import { File } from 'expo-file-system';

/** The photo as a value for `FormData`. `uri` is its file on the phone. */
export const createFormDataFile = async (uri: string, name: string, type: string): Promise<Blob> =>
  // React Native's `FormData` accepts this object and reads the file by itself.
  ({ uri, name, type }) as unknown as Blob;

/** The photo as a `data:` URL, or null if it cannot be read. */
export const getFileBase64Data = async (uri: string): Promise<string | null> => {
  try {
    return `data:image/jpeg;base64,${await new File(uri).base64()}`;
  } catch {
    return null;
  }
};

/** The system does not delete the camera's photos, so the app has to. */
export const deletePhoto = (uri: string): void => {
  const photo = new File(uri);
  if (photo.exists) photo.delete();
};
