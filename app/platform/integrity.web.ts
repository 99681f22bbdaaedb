export const isRootedOrJailbroken = async (): Promise<boolean> => false;
