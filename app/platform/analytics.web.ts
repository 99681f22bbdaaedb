import { report } from '@/platform/bridge';

type Fields = Record<string, unknown>;

// Off until start-up switches it on, as on a phone.
let collecting = false;

const reportEvent = (name: string, fields: unknown) => {
  if (collecting) report('analytics', { name, fields });
};

export const sendEvent = (name: string, fields: Fields): void => reportEvent(name, fields);
export const sendUserProperty = (name: string, value: string | null): void =>
  reportEvent('user_property', { [name]: value });
export const setCollectionEnabled = (enabled: boolean, _sessionTimeoutMs?: number): void => {
  collecting = enabled;
};
