import { sagaEffects, type SagaGenerator } from '@/core/store';

/** The id of the signed-in member. Undefined for a guest. */
export function* memberId(): SagaGenerator<string | null | undefined> {
  const { isLogin, userInfo } = yield* sagaEffects.select((state) => state.users);
  return isLogin ? userInfo.uid : undefined;
}

type Names = { nickname?: string | null; firstName?: string | null; lastName?: string | null };

/** The nickname or else the real name: in English the first name, in Chinese the family name and the first name. */
export const getDisplayName = ({ nickname, firstName, lastName }: Names): string => {
  if (nickname) return nickname;
  if (firstName && /[A-Za-z!]/.test(firstName)) return firstName;
  return [lastName, firstName].filter(Boolean).join(' ');
};

/** The country codes of the members' phone numbers. */
export const CountryCode = { HONG_KONG: '852', MACAU: '853', CHINA: '86' } as const;

export const MASCOT_KEY_BEAR = 'POLAR_BEAR_TEAM';
export const MASCOT_KEY_PENGUIN = 'PENGUIN_TEAM';
