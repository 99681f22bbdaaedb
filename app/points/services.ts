import { APIHelper, path } from '@/core/requests';
import { deviceId } from '@/platform/device';
import type { ServerClaim, ServerStore } from '@/points/records/claims';

type Id = string | number | null | undefined;
type Fields = Record<string, unknown>;

export const getPointStatus = (id: Id, pageLink?: string) =>
  APIHelper.getList({ link: pageLink || path`/point-accounts/${id}/point_statuses?page[number]=1&page[size]=20` });

export const getCarbonPercentageOfConstituent = (uid: Id) =>
  APIHelper.get({ link: path`/customers/${uid}/carbon_percentage_of_constituent_v2` });
export const getTransactionsComposition = (customerId: Id) =>
  APIHelper.get({ link: path`/customers/${customerId}/transactions_composition` });
export const getTransactionsGreenMeals = (customerId: Id) =>
  APIHelper.get({ link: path`/customers/${customerId}/transactions_green_meals` });

export const getUserActivityLogs = (uid: Id, pageLink?: string, levelRelated = false) =>
  APIHelper.getList({
    link:
      pageLink ||
      path`/customers/${uid}/activity_logs?page[number]=1&page[size]=20&level_related=${String(levelRelated)}`,
  });

// These log events and errors on the server. The app ignores the responses.
export const triggerEventLog = (body: Fields) => APIHelper.post({ link: '/customers/log_event', input: body });
export const triggerErrorEventLog = (body: Fields) =>
  APIHelper.post({ link: '/customers/error_log_event', input: body });

type NewClaim = {
  date: string;
  store: number;
  total_value: string;
  invoice_id: string;
  /** The file names of the uploaded photos. */
  receipt_image: string | null;
  credit_card_slip_image: string | null;
};

export const createClaim = (uid: Id, claim: NewClaim) =>
  APIHelper.post({ link: path`/customers/${uid}/transactions`, input: claim });
export const getClaimList = (uid: Id, pageLink?: string | null) =>
  APIHelper.getList<ServerClaim>({
    link: pageLink || path`/customers/${uid}/transactions?page[number]=1&page[size]=20&sort=-creation_date`,
  });
export const getClaimDetail = (uid: Id, claimId: Id) =>
  APIHelper.get<ServerClaim>({ link: path`/customers/${uid}/transactions/${claimId}` });
export const deleteClaim = (uid: Id, claimId: Id) =>
  APIHelper.delete({ link: path`/customers/${uid}/transactions/${claimId}` });
/** The stores that can be selected for a claim. */
export const getStoreList = async (pageLink?: string | null) =>
  APIHelper.getList<ServerStore>({
    link: pageLink || path`/stores?sort=name&page[number]=1&page[size]=100&device_identity=${await deviceId()}`,
  });
