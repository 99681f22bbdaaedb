import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { continueSignedIn, type SignInProgress } from '@/account/flows/signIn';
import { useFocusCheck, type Routes } from '@/core/navigation';
import { networkAvailable } from '@/core/requestStatus';
import { createAction, dispatch, useStore } from '@/core/store';
import { showServerErrorToast } from '@/core/toasts';

type LoginRoute = { key: string; params: NonNullable<Routes['Login']> };

/** Signs the member in with the code from the sign-in page, then opens the page that they wanted to see. */
export const useSignIn = ({ key, params }: LoginRoute, onFailure: () => void) => {
  const isLogin = useStore((state) => state.users.isLogin);
  const wasLogin = useRef(isLogin);
  const progress = useRef<SignInProgress>({ isSignUp: false, isResetPassword: false });
  const triedCode = useRef<string>(undefined);
  const isPending = useRef(false);
  const [isSigningIn, setIsSigningIn] = useState(false);
  const isOnTop = useFocusCheck();

  const openNextPage = useEffectEvent(() => continueSignedIn(progress.current, params, { key, isOnTop: isOnTop() }));
  useEffect(() => {
    if (isLogin && !wasLogin.current) openNextPage();
    wasLogin.current = isLogin;
  }, [isLogin]);

  const failureAction = async () => {
    isPending.current = false;
    setIsSigningIn(false);
    onFailure();
    if (await networkAvailable()) showServerErrorToast();
  };
  const signIn = (code: string) => {
    // Both the web view and the phone may report the redirect. If the member has pressed the page's button twice, a
    // second redirect has a different code.
    if (isPending.current || code === triedCode.current) return;
    isPending.current = true;
    triedCode.current = code;
    setIsSigningIn(true);
    dispatch(createAction('users/login')({ code, isNewMember: progress.current.isSignUp, failureAction }));
  };
  const recordProgress = (changes: Partial<SignInProgress>) => Object.assign(progress.current, changes);
  return { isSigningIn, signIn, recordProgress };
};
