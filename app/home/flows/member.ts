import { navigate } from '@/core/navigation';

/** Opens something that only members have. A guest gets the sign-in page instead. */
export const openForMember = (isLogin: boolean, open: () => void): void => {
  if (isLogin) open();
  else navigate('Login');
};
