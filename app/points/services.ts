import { APIHelper, path } from '@/core/requests';

type Id = string | number | null | undefined;
type Fields = Record<string, unknown>;

export const getPointStatus = (id: Id, pageLink?: string) =>
  APIHelper.get({ link: pageLink || path`/point-accounts/${id}/point_statuses?page[number]=1&page[size]=20` });

export const getCarbonPercentageOfConstituent = (uid: Id) =>
  APIHelper.get({ link: path`/customers/${uid}/carbon_percentage_of_constituent_v2` });
export const getTransactionsComposition = (customerId: Id) =>
  APIHelper.get({ link: path`/customers/${customerId}/transactions_composition` });
export const getTransactionsGreenMeals = (customerId: Id) =>
  APIHelper.get({ link: path`/customers/${customerId}/transactions_green_meals` });

export const getUserActivityLogsV3 = (uid: Id, pageLink: string | undefined, greenJourneyType: string) =>
  APIHelper.get({
    link:
      pageLink ||
      path`/customers/${uid}/activity_logs_v3?page[number]=1&page[size]=20&green_journey_type=${greenJourneyType}`,
  });
export const getUserActivityLogs = (uid: Id, pageLink?: string, levelRelated = false) =>
  APIHelper.get({
    link:
      pageLink ||
      path`/customers/${uid}/activity_logs?page[number]=1&page[size]=20&level_related=${String(levelRelated)}`,
  });

// The server keeps a log of what members do and of what fails; nobody reads the reply.
export const triggerEventLog = (body: Fields) => APIHelper.post({ link: '/customers/log_event', input: body });
export const triggerErrorEventLog = (body: Fields) =>
  APIHelper.post({ link: '/customers/error_log_event', input: body });
