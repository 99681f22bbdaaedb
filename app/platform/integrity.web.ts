export const isTamperedWith = async (): Promise<boolean> => false;
