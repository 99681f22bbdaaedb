import { getRandomBytes } from 'expo-crypto';

/** Random digits that cannot be predicted. */
export const randomDigits = (count: number): string => Array.from(getRandomBytes(count), (byte) => byte % 10).join('');
