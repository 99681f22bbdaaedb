const names = ['url', 'title', 'content', 'photo_url', 'inbox_message_id', 'scheduled_message_id'] as const;

/** The fields of a push message that the app uses. */
export type PushData = { [N in (typeof names)[number]]?: string };

/** Keeps only the known text fields, because the content of a push message cannot be trusted. */
export const readPushData = (data: Record<string, unknown>): PushData =>
  Object.fromEntries(names.filter((name) => typeof data[name] === 'string').map((name) => [name, data[name]]));
