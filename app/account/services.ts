import type { ServerAFCConfig, ServerCarbonAccount, ServerCustomer, ServerPointAccount } from '@/account/records';
import { AUTH_SIGN_DOMAIN } from '@/core/configuration';
import { APIHelper, path } from '@/core/requests';
import {
  CLIENT_ID,
  DEFAULT_LOGIN_DIRECT_PAGE,
  formEncoded,
  formHeader,
  getTokenBody,
  tokenCommonBody,
} from '@/core/tokens';
import { deviceId } from '@/platform/device';

type Id = string | number | null | undefined;
type Fields = Record<string, unknown>;

// Requests to the sign-in server carry no bearer token.
const signInHeader = { ...formHeader, Authorization: '' };

/** The address of the sign-in page. The server returns `state` with the code, and the app compares the two. */
export const getLoginWebUri = (serverLanguage: string, state: string): string =>
  `${AUTH_SIGN_DOMAIN}/oauth2/auth?client_id=${CLIENT_ID}&response_type=code&state=${state}` +
  `&redirect_uri=${DEFAULT_LOGIN_DIRECT_PAGE}&scope=offline&locale=${serverLanguage}`;

export const getAccessToken = (code: string) =>
  APIHelper.post({
    link: `${AUTH_SIGN_DOMAIN}/oauth2/token`,
    input: getTokenBody('authorization_code', { code }),
    header: signInHeader,
  });

export const revokeToken = (token: string) =>
  APIHelper.post({
    link: `${AUTH_SIGN_DOMAIN}/oauth2/revoke`,
    input: formEncoded({ token, ...tokenCommonBody }),
    header: signInHeader,
  });

/** `param` is the current time. It makes each address unique, so that no cache answers the request. */
export const getUserInfo = (uid: Id, param: string) =>
  APIHelper.get<ServerCustomer>({ link: path`/customers/${uid}?id=${param}` });
export const getUserProfileBundle = (uid: Id) => APIHelper.get({ link: path`/customers/${uid}/profile-bundle` });
export const getHomepageContentBundle = () => APIHelper.get({ link: '/customers/homepage-content-bundle' });
export const updateUserInfo = (uid: Id, params?: Fields) =>
  APIHelper.patch({ link: path`/customers/${uid}`, input: params, header: { 'Accept-Language': 'en' } });
export const resetPassword = (uid: Id, params: Fields) =>
  APIHelper.put({ link: path`/users/${uid}/password`, input: params });

export const linkOctopusID = (fields: Record<string, string | boolean>) =>
  APIHelper.post({ link: '/afc/bind-octopus-id-v2', input: formEncoded(fields), header: formHeader });
export const unlinkOctopusID = () => APIHelper.get({ link: '/afc/unbind-octopus-id', mayBeEmpty: true });
export const viewLinkagePage = () => APIHelper.post({ link: '/afc/view-linkage-page' });
export const collectRewards = () => APIHelper.get({ link: '/afc/collect-points-for-user', mayBeEmpty: true });
export const getAFCConfig = () => APIHelper.get<ServerAFCConfig>({ link: '/afc/global-settings' });

export const getNpsStatus = (uid: Id) => APIHelper.get({ link: path`/customers/${uid}/nps` });
export const getFirstTryRecycling = (uid: Id) =>
  APIHelper.get({ link: path`/customers/${uid}/transactions/recycling?page[number]=1&page[size]=1` });

export const getPointAccount = (uid: Id) => APIHelper.get<ServerPointAccount>({ link: path`/point-accounts/${uid}` });
export const getKolvPlusPointAccount = (uid: Id) => APIHelper.get({ link: path`/kolv-plus-point-accounts/${uid}` });
export const getCarbonAccount = (uid: Id) =>
  APIHelper.get<ServerCarbonAccount>({ link: path`/carbon-accounts/${uid}` });
export const registerApp = (body: Fields) =>
  APIHelper.post({ link: '/app_installations', input: body, isForPhone: true });
export const patchRegistedApp = (id: Id, body: Fields) =>
  APIHelper.patch({ link: path`/app_installations/${id}`, input: body });

export const updateUserRating = ({ recordId, payload }: { recordId?: Id; payload: Fields }) =>
  recordId
    ? APIHelper.patch({ link: path`/afc/app-rating/${recordId}`, input: payload })
    : APIHelper.post({ link: '/afc/app-rating', input: payload });

export const triggerLogin = async (uid: Id) =>
  APIHelper.post({ link: path`/customers/${uid}/log_login?device_identity=${await deviceId()}` });
