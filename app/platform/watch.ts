import type { Middleware } from 'redux';

// On a phone nobody watches.
export const reportActions: Middleware[] = [];
export const reportError = (error: unknown): void => console.error('onError', error);
