import type { Middleware } from 'redux';
import type { HttpAnswer, HttpRequest } from '@/platform/http';

// Phones report nothing. The web version reports to the phone simulator.
export const reportActions: Middleware[] = [];
export const reportError = (error: unknown): void => console.error('onError', error);
export const watchRequest = (
  _request: HttpRequest,
  send: () => Promise<HttpAnswer | undefined>,
): Promise<HttpAnswer | undefined> => send();
