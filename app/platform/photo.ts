import { File } from 'expo-file-system';

/** A photo as a part of a form. `uri` is its address on the phone. */
export const photoPart = async (uri: string, name: string, type: string): Promise<Blob> =>
  // The phone's forms read the file themselves.
  ({ uri, name, type }) as unknown as Blob;

/** The photo's content as a data address, or null when it cannot be read. */
export const getFileBase64Data = async (uri: string): Promise<string | null> => {
  try {
    return `data:image/jpeg;base64,${await new File(uri).base64()}`;
  } catch {
    return null;
  }
};

/** Nobody else clears away what the camera has taken. */
export const deletePhoto = (uri: string): void => {
  const photo = new File(uri);
  if (photo.exists) photo.delete();
};
