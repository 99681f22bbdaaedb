import { existsSync, readFileSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { serve } from '@hono/node-server';
import { Hono } from 'hono';
import { compress } from 'hono/compress';
import { account } from './account.ts';
import { type Api, type SharedState } from './helpers.ts';
import { campaigns } from './campaigns.ts';
import { barcode } from './barcode.ts';
import { codes } from './codes.ts';
import { community } from './community.ts';
import { control, newControlState, type ControlMessage } from './control.ts';
import { discovery } from './discovery.ts';
import { sendFile } from './files.ts';
import { guides } from './guides.ts';
import { home } from './home.ts';
import { seededMembers } from './members.ts';
import { missions } from './missions.ts';
import { onboarding } from './onboarding.ts';
import { points } from './points.ts';
import { rewards } from './rewards.ts';
import { scanner } from './scanner.ts';
import { shell } from './shell.ts';
import { makeSignIn } from './signIn.ts';
import { site } from './site.ts';
import { steps } from './steps.ts';

// The mock server. It serves the phone simulator, the app, the API, the sign-in page, the maintenance file, the
// pictures and the programme's web site. Its data is in memory, and a restart resets it.

type Options = {
  port?: number;
  /** The folder with the web build of the app. */
  build?: string;
  /** Build keys that override the app's own. */
  keys?: Record<string, string>;
};

const createApp = ({ build = 'dist/web', keys = {} }: Options, reset: () => Hono) => {
  const state: SharedState = {
    ...newControlState(),
    members: seededMembers(),
    now: () => Date.now() + state.switches.clockAheadMs,
  };
  const { switches, requests } = state;
  const signIn = makeSignIn(state);

  const api: Api = new Hono();
  api.use(signIn.readBearer);
  api.use(async (c, next) => {
    await next();
    // Some GET requests change data, so nothing may be cached. The records contain only the paths of pictures, and a
    // phone needs the whole address.
    c.header('cache-control', 'no-store');
    if (!c.res.headers.get('content-type')?.includes('json')) return;
    const text = await c.res.text();
    c.res = new Response(text.replaceAll(/"(?=\/(media|api)\/)/g, `"${new URL(c.req.url).origin}`), c.res);
  });
  // `account` comes last, because its route "/customers/:uid" also matches paths of other features, such as
  // "/customers/referral_status".
  const features = [
    shell,
    home,
    points,
    rewards,
    steps,
    scanner,
    barcode,
    missions,
    onboarding,
    guides,
    discovery,
    campaigns,
    community,
    account,
  ];
  features.forEach((addRoutes) => addRoutes(api, state));
  api.all('*', (c) => c.json({ detail: `The mock server has no route for ${c.req.method} ${c.req.path}` }, 501));

  const app = new Hono();
  app.use(compress());
  app.use(async (c, next) => {
    const address = new URL(c.req.url);
    if (address.hostname !== 'localhost') return next();
    address.hostname = '127.0.0.1';
    return c.redirect(address.href, 307);
  });

  for (const path of ['/api/*', '/auth/*', '/maintenance/*', '/media/*', '/site/*']) app.use(path, control(state));
  app.route('/api', api);
  app.route('/auth', signIn.auth);
  app.get('/maintenance/maintenance_config/maintenance.json', (c) => c.json({ backend_server: switches.maintenance }));
  // The app requests the pictures of the sponsor campaign as .jpg files.
  app.get('/media/*', (c) => sendFile(c, 'assets', c.req.path.replace(/\.jpg$/, '.png')) ?? c.notFound());
  app.get('/site', (c) => c.redirect('/site/'));
  app.route('/site', site);

  app.get('/control', (c) => c.json({ switches, requests, codes }));
  app.post('/control', async (c) => {
    const { reset: isReset, expireTokens, ...message }: ControlMessage = await c.req.json();
    if (isReset) {
      const rest = JSON.stringify({ expireTokens, ...message });
      return reset().request(c.req.url, { method: 'POST', body: rest });
    }
    if (expireTokens) signIn.expireTokens();
    Object.assign(switches, message);
    return c.json({ switches });
  });

  app.get('/app', (c) => c.redirect('/app/'));
  app.get('/app/*', (c) => {
    const name = c.req.path.slice('/app/'.length);
    if (/\.\w+$/.test(name) && name !== 'index.html') {
      // The web version of the app requests "name.png", even if there is only "name@3x.png".
      return sendFile(c, build, name) ?? sendFile(c, build, name.replace(/\.png$/, '@3x.png')) ?? c.notFound();
    }
    const { origin } = new URL(c.req.url);
    const serverKeys = {
      CMS_DOMAIN: `${origin}/api`,
      AUTH_SIGN_DOMAIN: `${origin}/auth`,
      MAINTENANCE_CONFIG_DOMAIN: `${origin}/maintenance`,
      WEB_DOMAIN: `${origin}/site`,
      BUCKET_URL: `${origin}/media`,
      FAQ_LINK: `${origin}/site/faq`,
      INITIAL_SCREEN: 'MainNavigator',
      BRISEL_VIDEO: `${origin}/media/brisel/video.mp4`,
    };
    const values = JSON.stringify({ ...serverKeys, ...keys, ...switches.build }).replaceAll('<', '\\u003c');
    const path = join(build, 'index.html');
    if (!existsSync(path)) return c.text(`There is no web build in ${build}. "npm start" creates it.`, 404);
    const page = readFileSync(path, 'utf8');
    return c.html(page.replace('<script', () => `<script>window.leaforaBuild = ${values}</script><script`));
  });

  app.get(
    '/fonts/*',
    (c) => sendFile(c, 'node_modules/@fontsource', c.req.path.slice('/fonts'.length)) ?? c.notFound(),
  );
  app.get('/', (c) => sendFile(c, 'phone', 'index.html') ?? c.notFound());
  app.get('/phone/*', (c) => sendFile(c, '.', c.req.path) ?? c.notFound());
  return app;
};

/** Returns the function that handles all requests. A reset replaces the server behind it. */
export const makeServer = (
  options: Options = {},
): ((request: Request, env?: object) => Response | Promise<Response>) => {
  let app: Hono;
  const start = () => (app = createApp(options, start));
  start();
  return (request, env) => app.fetch(request, env);
};

export async function startServer(options: Options = {}): Promise<{ address: string; close(): Promise<void> }> {
  const server = serve({ fetch: makeServer(options), port: options.port ?? 4400, hostname: '127.0.0.1' });
  await new Promise((resolve, reject) => server.once('listening', resolve).once('error', reject));
  return {
    address: `http://127.0.0.1:${(server.address() as AddressInfo).port}`,
    close: () =>
      new Promise((resolve) => {
        server.close(() => resolve());
        if ('closeAllConnections' in server) server.closeAllConnections();
      }),
  };
}

if (process.argv[1]?.endsWith('server/main.ts')) {
  startServer({ port: Number(process.env.PORT) || undefined }).then(() => console.log('The server is ready.'));
}
