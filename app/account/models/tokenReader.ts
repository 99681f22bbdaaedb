import { jwtDecode } from 'jwt-decode';

/** The member whom an access token names, or nothing when it cannot be read. */
export const memberOf = (token?: string | null): string | undefined => {
  try {
    return jwtDecode(token ?? '').sub;
  } catch {
    return undefined;
  }
};
