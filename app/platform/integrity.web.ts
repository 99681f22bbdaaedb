export const isTamperedWith = (): boolean => false;
