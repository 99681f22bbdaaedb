import type { Context, Hono } from 'hono';
import { HTTPException } from 'hono/http-exception';
import type { ControlState } from './control.ts';
import type { Member } from './members.ts';

export type Api = Hono<{ Variables: { member?: Member } }>;

/** What all features share. Each feature keeps the rest of its state to itself, and a reset recreates them all. */
export type SharedState = ControlState & {
  members: Member[];
  now: () => number;
};

export const refuse = (status: 400 | 401 | 403 | 404, body: string | object): never => {
  throw new HTTPException(status, {
    res: Response.json(typeof body === 'string' ? { detail: body } : body, { status }),
  });
};

/** The signed-in member. Refuses a request to another member's path. */
export const memberOf = (c: Context): Member => {
  const member: Member | undefined = c.get('member');
  if (!member) return refuse(401, 'Authentication credentials were not provided.');
  const uid = c.req.param('uid');
  if (uid !== undefined && uid !== member.uid) refuse(403, 'You do not have permission to perform this action.');
  return member;
};

/** One page of a list, as the request asks for it. The `link` header is set only if there is another page. */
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

/** The path of a photo. The records contain only its file name. */
export const photoAddress = (name: string | null): string | null => name && `/api/receipt-images/${name}`;

let translationId = 0;

/** The Chinese texts of a record, for its `translations` field. */
export const inChinese = <T extends object>(texts: T) => [{ id: ++translationId, language: 'zh-Hant', ...texts }];

const dayMs = 86_400_000;

/** The seed data uses dates relative to the server's start, so that it never expires. */
export const daysFromNow = (days: number): string => new Date(Date.now() + days * dayMs).toISOString();

/** A date in Hong Kong's time zone, which is eight hours ahead of UTC. */
export const dateFromNow = (days: number): string => daysFromNow(days + 8 / 24).slice(0, 10);
