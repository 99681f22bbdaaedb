import type { ErrorEvent, Breadcrumb } from '@sentry/react-native';
import { masked } from '@/platform/mask';

// Loaded only when the reporter starts, so a build without a reporter address never runs the package.
const reporter = () => require('@sentry/react-native') as typeof import('@sentry/react-native');
let started = false;

export type ReportContext = {
  tags?: Record<string, string>;
  user?: { id?: string };
  extra?: Record<string, unknown>;
};

export const startErrorReporter = (address: string): void => {
  if (!address || started) return;
  const { init, mobileReplayIntegration } = reporter();
  init({
    dsn: address,
    sendDefaultPii: true,
    replaysSessionSampleRate: 0.1,
    replaysOnErrorSampleRate: 1,
    integrations: [mobileReplayIntegration()],
    beforeSend: (event) => masked(event) as ErrorEvent,
    beforeSendTransaction: (event) => masked(event),
    beforeBreadcrumb: (breadcrumb) => masked(breadcrumb) as Breadcrumb,
  });
  started = true;
};

export const sendException = (error: unknown, context: ReportContext): void => {
  if (started) reporter().captureException(error, masked(context));
};
export const sendMessage = (text: string, context: ReportContext): void => {
  if (started) reporter().captureMessage(text, masked(context));
};
