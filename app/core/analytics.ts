import { sendEvent, sendUserProperty, setCollectionEnabled } from '@/platform/analytics';

type Fields = Record<string, unknown>;

const sessionTimeoutMs = 1_800_000;

export const setAnalyticsCollection = (enabled = true): void =>
  setCollectionEnabled(enabled, enabled ? sessionTimeoutMs : undefined);

export const logScreen = (name: string | undefined, fields: Fields = {}): void => {
  if (name) sendEvent('screen_view', { screen_class: name, screen_name: name, ...fields });
};
export const logEvent = (name: string, fields: Fields): void => sendEvent(name, fields);
export const logContentItem = (content_type: string, item_id: string): void =>
  sendEvent('select_content', { content_type, item_id });
export const logViewItem = (items: unknown[]): void => sendEvent('view_item', { items });
export const logScrollEvent = (item_id: string, item_list_name: string, item_list_id: string): void =>
  sendEvent('visual_scroll', { content_type: 'scroll_to_bottom', item_id, item_list_name, item_list_id });
export const logAlertEvent = (item_id: string): void =>
  sendEvent('alert_content', { content_type: 'alert_prompt', item_id });
export const logAlertToast = (item_id: string): void =>
  sendEvent('alert_content', { content_type: 'toast_message', item_id });
export const setUserProperty = (name: string, value: string | null): void => sendUserProperty(name, value);
