import { getRandomBytes } from 'expo-crypto';

/** Digits that nobody can guess. */
export const randomDigits = (count: number): string => Array.from(getRandomBytes(count), (byte) => byte % 10).join('');
