import { operations, type Step } from '@/core/store';

/** Nothing for a guest, to whom what is the member's does not apply. */
export function* memberId(): Step<string | null | undefined> {
  const { isLogin, userInfo } = yield* operations.select((state) => state.users);
  return isLogin ? userInfo.uid : undefined;
}

type Names = { nickname?: string | null; firstName?: string | null; lastName?: string | null };

/** English names show as the first name alone, Chinese ones in full, the family name first. */
export const getDisplayName = ({ nickname, firstName, lastName }: Names): string => {
  if (nickname) return nickname;
  if (firstName && /[A-Za-z!]/.test(firstName)) return firstName;
  return [lastName, firstName].filter(Boolean).join(' ');
};

/** The codes of the mobile numbers that members have. */
export const CountryCode = { HONG_KONG: '852', MACAU: '853', CHINA: '86' } as const;

export const MASCOT_KEY_BEAR = 'POLAR_BEAR_TEAM';
export const MASCOT_KEY_PENGUIN = 'PENGUIN_TEAM';
