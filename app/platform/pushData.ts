const names = ['url', 'title', 'content', 'photo_url', 'inbox_message_id', 'scheduled_message_id'] as const;

/** What a push message says to the app. */
export type PushData = { [N in (typeof names)[number]]?: string };

/** Anybody's text until it has passed here. */
export const readPushData = (data: Record<string, unknown>): PushData =>
  Object.fromEntries(names.filter((name) => typeof data[name] === 'string').map((name) => [name, data[name]]));
