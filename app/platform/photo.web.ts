export const createFormDataFile = async (uri: string, name: string, type: string): Promise<Blob> =>
  new File([await (await fetch(uri)).blob()], name, { type });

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

export const deletePhoto = (uri: string): void => URL.revokeObjectURL(uri);
