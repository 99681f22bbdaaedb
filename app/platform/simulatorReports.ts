import type { Middleware } from 'redux';
import type { HttpRequest, HttpResponse } from '@/platform/http';

// Phones report nothing. The web version reports to the phone simulator.
export const reportActions: Middleware[] = [];
export const reportError = (error: unknown): void => console.error('onError', error);
export const reportRequest = (
  _request: HttpRequest,
  send: () => Promise<HttpResponse | undefined>,
): Promise<HttpResponse | undefined> => send();
