import type { Context, Hono } from 'hono';
import { HTTPException } from 'hono/http-exception';
import type { ControlState } from './control.ts';
import type { Member } from './members.ts';

export type Api = Hono<{ Variables: { member?: Member } }>;

/** What every room is given. A room keeps the rest of its state for itself: a reset opens all rooms anew. */
export type Ground = ControlState & {
  members: Member[];
  now: () => number;
};

export const refuse = (status: 400 | 401 | 403 | 404, body: string | object): never => {
  throw new HTTPException(status, {
    res: Response.json(typeof body === 'string' ? { detail: body } : body, { status }),
  });
};

/** The bearer's member. What lies under a member's address is answered to that member alone. */
export const memberOf = (c: Context): Member => {
  const member: Member | undefined = c.get('member');
  if (!member) return refuse(401, 'Authentication credentials were not provided.');
  const uid = c.req.param('uid');
  if (uid !== undefined && uid !== member.uid) refuse(403, 'You do not have permission to perform this action.');
  return member;
};

/** The asked page of a list; the `link` header stands only where another page follows. */
export const page = (c: Context, rows: object[]): Response => {
  const address = new URL(c.req.url);
  const read = (name: string, fallback: number) => Number(address.searchParams.get(`page[${name}]`)) || fallback;
  const [number, size] = [read('number', 1), read('size', 20)];
  if (rows.length > number * size) {
    address.searchParams.set('page[number]', String(number + 1));
    c.header('link', `<${address}>; rel="next"`);
  }
  return c.json(rows.slice((number - 1) * size, number * size));
};

/** A record names its photo by the file alone. */
export const photoAddress = (name: string | null): string | null => name && `/api/receipt-images/${name}`;

let translationId = 0;

/** A record's texts in Chinese, as the server sends them beside the English ones. */
export const inChinese = <T extends object>(texts: T) => [{ id: ++translationId, language: 'zh-Hant', ...texts }];

const dayMs = 86_400_000;

/** Seeds are dated from the day on which the server starts, so that they never grow old. */
export const daysFromNow = (days: number): string => new Date(Date.now() + days * dayMs).toISOString();

/** A day of Hong Kong's calendar, which is eight hours ahead. */
export const dateFromNow = (days: number): string => daysFromNow(days + 8 / 24).slice(0, 10);
