import { useSyncExternalStore } from 'react';
import { listeners } from '@/platform/listeners';

/** The push message that the in-app banner shows. */
export type BannerMessage = {
  title: string;
  content: string;
  url: string;
  photoUrl: string;
  inbox_message_id: string;
  scheduled_message_id: string;
};

const none: BannerMessage = {
  title: '',
  content: '',
  url: '',
  photoUrl: '',
  inbox_message_id: '',
  scheduled_message_id: '',
};

let message = none;
const changes = listeners<void>();

export const bannerMessage = (): BannerMessage => message;
export const setBannerMessage = (fields: Partial<BannerMessage>): void => {
  message = { ...message, ...fields };
  changes.notify();
};
export const useBannerMessage = (): BannerMessage => useSyncExternalStore(changes.add, bannerMessage, bannerMessage);
