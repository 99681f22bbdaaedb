import { APIHelper } from '@/core/requests';
import { photoPart } from '@/platform/photo';

/** The form in which every photo goes up; `uri` is the photo's address on the phone. */
export const getFileData = async (uri: string): Promise<FormData> => {
  const form = new FormData();
  form.append('image', await photoPart(uri, 'canvasImage.jpeg', 'image/jpeg'));
  return form;
};

/** The photo's content as a data address, or null when it cannot be read. */
export const getFileBase64Data = async (uri: string): Promise<string | null> => {
  try {
    const photo = await (await fetch(uri)).blob();
    return await new Promise((resolve) => {
      const reader = new FileReader();
      reader.onload = () => resolve(reader.result as string);
      reader.onerror = () => resolve(null);
      reader.readAsDataURL(photo);
    });
  } catch {
    return null;
  }
};

type Stored = { image?: string };

export const upload = (form: FormData) => APIHelper.post<Stored>({ link: '/receipt-images', input: form });
/** For the photo of a product that the programme does not know yet. */
export const uploadV2 = (form: FormData) => APIHelper.post<Stored>({ link: '/files', input: form });
