import { createHmac, randomBytes, randomInt } from 'node:crypto';
import { Hono, type MiddlewareHandler } from 'hono';
import { daysFromNow, refuse, type SharedState } from './helpers.ts';
import { rewardReferral } from './community.ts';
import { sendFile } from './files.ts';
import { aMember, type Member } from './members.ts';
import { registrationCodes } from './scanner.ts';
import { signInPage } from './signInPage.ts';

// The sign-in server (OAuth 2): its page redirects to the app with a code, which the app exchanges for tokens.

type Session = { member: Member; accessToken: string; expiresAt: number; refreshToken: string };

/** The request of the sign-in page: the `uid` of an existing member, or the `registration` of a new one. */
export type SignInRequest = {
  redirectUri: string;
  state: string;
  uid?: string;
  registration?: { firstName: string; lastName: string; phone: string; email: string; referralCode: string };
};

const lifetimeSeconds = 3600;
const signingKey = randomBytes(32);
const random = () => randomBytes(18).toString('base64url');

/**
 * The refresh token contains the member, so that members stay signed in when the server restarts, also those who have
 * registered since the last start. It is not secret: anybody can sign in as any member here.
 */
const refreshTokenFor = ({ uid, customer, registrationCode }: Member): string =>
  Buffer.from(JSON.stringify({ uid, customer, registrationCode, jti: random() })).toString('base64url');

const readRefreshToken = (token: string): Pick<Member, 'uid' | 'customer' | 'registrationCode'> | undefined => {
  try {
    return JSON.parse(Buffer.from(token, 'base64url').toString());
  } catch {
    return undefined;
  }
};

const accessTokenFor = ({ uid, customer }: Member): string => {
  const issuedAt = Math.floor(Date.now() / 1000);
  const claims = {
    sub: uid,
    name: `${customer.last_name} ${customer.first_name}`,
    iat: issuedAt,
    exp: issuedAt + lifetimeSeconds,
  };
  const text = [
    { alg: 'HS256', typ: 'JWT' },
    { ...claims, jti: random() },
  ]
    .map((part) => Buffer.from(JSON.stringify(part)).toString('base64url'))
    .join('.');
  return `${text}.${createHmac('sha256', signingKey).update(text).digest('base64url')}`;
};

export const makeSignIn = ({ members }: SharedState) => {
  const codes = new Map<string, { member: Member; redirectUri: string }>();
  const sessions = new Set<Session>();
  /**
   * Refresh tokens that were used or revoked. Tokens from before the last restart are never in this list, so they work
   * more than once: the restart also reloads the app, which may interrupt the first refresh.
   */
  const usedTokens = new Set<string>();
  const auth = new Hono();

  const openSession = (member: Member): Session => {
    const expiresAt = Date.now() + lifetimeSeconds * 1000;
    const session = { member, accessToken: accessTokenFor(member), expiresAt, refreshToken: refreshTokenFor(member) };
    sessions.add(session);
    return session;
  };

  const register = ({
    firstName,
    lastName,
    phone,
    email,
    referralCode,
  }: NonNullable<SignInRequest['registration']>) => {
    const referrer = members.find(({ customer }) => customer.membership_id === referralCode);
    const registrationCode = Object.hasOwn(registrationCodes, referralCode) ? referralCode : undefined;
    if (referralCode && !referrer && !registrationCode) refuse(400, 'unknownReferralCode');
    // A random id, because the next free one may belong to a member who has registered before the last restart.
    const id = randomInt(1000, 100_000);
    const member = aMember(`sso-${random()}`, {
      id,
      membership_id: `LF${String(id).padStart(8, '0')}`,
      first_name: firstName,
      last_name: lastName,
      email_address: email || null,
      mobile_phone_number_subscriber_number: phone,
      referrer: referrer?.customer.id ?? null,
      last_signed_in_date: daysFromNow(0),
    });
    member.registrationCode = registrationCode;
    members.push(member);
    if (referrer) rewardReferral(referrer, member);
    return member;
  };

  /**
   * Returns the member to whom a refresh token belongs. A token that was issued since the last restart works only once.
   */
  const memberOfToken = (token: string): Member | undefined => {
    const payload = readRefreshToken(token);
    if (!payload?.customer || usedTokens.has(token)) return undefined;
    endSession(token);
    const existing = members.find(({ uid }) => uid === payload.uid);
    if (existing) return existing;
    const { uid, customer, registrationCode } = payload;
    const member = { ...aMember(uid, customer), registrationCode };
    members.push(member);
    return member;
  };
  const endSession = (token: string) => {
    for (const session of sessions) {
      if (session.refreshToken !== token) continue;
      usedTokens.add(token);
      sessions.delete(session);
    }
  };

  auth.get('/oauth2/auth', (c) => c.html(signInPage(c.req.query('locale') === 'en' ? 'en' : 'zh-Hant', members)));
  auth.get('/form.js', (c) => sendFile(c, 'server', 'signInForm.ts')!);
  auth.get('/form.css', (c) => sendFile(c, 'server', 'signInForm.css')!);

  auth.post('/sign-in', async (c) => {
    const { redirectUri, state, uid, registration }: SignInRequest = await c.req.json();
    const member = registration ? register(registration) : members.find((candidate) => candidate.uid === uid);
    if (!member) return refuse(400, 'unknownMember');
    const code = random();
    codes.set(code, { member, redirectUri });
    return c.json({ address: `${redirectUri}?code=${code}&state=${encodeURIComponent(state)}` });
  });

  auth.post('/oauth2/token', async (c) => {
    const form = new URLSearchParams(await c.req.text());
    let member: Member | undefined;
    if (form.get('grant_type') === 'refresh_token') {
      member = memberOfToken(form.get('refresh_token') ?? '');
    } else {
      const code = form.get('code') ?? '';
      const granted = codes.get(code);
      codes.delete(code);
      if (granted?.redirectUri === form.get('redirect_uri')) member = granted?.member;
    }
    if (!member) return refuse(400, { error: 'invalid_grant' });
    const { accessToken, refreshToken } = openSession(member);
    return c.json({
      access_token: accessToken,
      refresh_token: refreshToken,
      expires_in: lifetimeSeconds,
      scope: 'offline',
      token_type: 'bearer',
    });
  });

  auth.post('/oauth2/revoke', async (c) => {
    endSession(new URLSearchParams(await c.req.text()).get('token') ?? '');
    return c.body(null, 200);
  });

  /** Sets the member of the request. Refuses an unknown or expired token. */
  const readBearer: MiddlewareHandler = async (c, next) => {
    const token = c.req.header('authorization')?.replace(/^Bearer /, '');
    if (token) {
      const session = [...sessions].find(
        ({ accessToken, expiresAt }) => accessToken === token && expiresAt > Date.now(),
      );
      if (!session) refuse(403, 'Invalid or expired authorization.');
      c.set('member', session!.member);
    }
    await next();
  };

  return { auth, readBearer, expireTokens: () => sessions.forEach((session) => (session.expiresAt = 0)) };
};
