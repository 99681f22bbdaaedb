/** The photo's content as a data address, or null when it cannot be read. */
export const getFileBase64Data = async (uri: string): Promise<string | null> => {
  try {
    const photo = await (await fetch(uri)).blob();
    return await new Promise((resolve) => {
      const reader = new FileReader();
      // An iPhone does not know its own photo's type.
      reader.onload = () => resolve((reader.result as string).replace('application/octet-stream', 'image/jpeg'));
      reader.onerror = () => resolve(null);
      reader.readAsDataURL(photo);
    });
  } catch {
    return null;
  }
};
