import { report } from '@/platform/bridge';
import type { ReportContext } from '@/platform/errorReporter';
import { masked } from '@/platform/mask';

export type { ReportContext } from '@/platform/errorReporter';

declare module '@/platform/bridge' {
  interface Reports {
    errorReport: { text: string; context: unknown };
  }
}

export const startErrorReporter = (_address: string): void => undefined;
export const sendException = (error: unknown, context: ReportContext): void =>
  report('errorReport', { text: String(error), context: masked(context) });
export const sendMessage = (text: string, context: ReportContext): void =>
  report('errorReport', { text, context: masked(context) });
