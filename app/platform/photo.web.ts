export const photoPart = async (uri: string, name: string, type: string): Promise<Blob> =>
  new File([await (await fetch(uri)).blob()], name, { type });

export const deletePhoto = (uri: string): void => URL.revokeObjectURL(uri);
