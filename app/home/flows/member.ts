import { navigate } from '@/core/navigation';

/** For what only a member has; a guest signs in first. */
export const openForMember = (isLogin: boolean, open: () => void): void => {
  if (isLogin) open();
  else navigate('Login');
};
