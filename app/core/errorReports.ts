import { sendException, sendMessage, type ReportContext } from '@/platform/errorReporter';

export const ErrorReportFeatureTag = {
  photoTaking: 'photoTaking',
  barcode: 'barcode',
  campaign: 'campaign',
  coupon: 'coupon',
} as const;
type Feature = (typeof ErrorReportFeatureTag)[keyof typeof ErrorReportFeatureTag];

type Context = Omit<ReportContext, 'tags'> & { tags?: { feature: Feature } };

export const logException = (error: unknown, context: Context = {}): void => sendException(error, context);
export const logMessage = (text: string, context: Context = {}): void => sendMessage(text, context);
