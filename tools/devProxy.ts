import { createServer, request as httpRequest, type IncomingMessage, type ServerResponse } from 'node:http';
import { connect, type AddressInfo } from 'node:net';
import { text } from 'node:stream/consumers';
import { pipeline } from 'node:stream/promises';
import { setTimeout } from 'node:timers/promises';

// The server at the address that `npm start` prints. It forwards each request to the mock server or to React Native's
// development server, and waits while one of them is starting.

const host = '127.0.0.1';

const isUp = (port: number): Promise<boolean> =>
  new Promise((resolve) => {
    const probe = connect(port, host, () => resolve(true)).on('error', () => resolve(false));
    probe.on('connect', () => probe.destroy());
  });

/**
 * Waits until the server accepts connections. The mock server restarts after each change, and stays down while its code
 * has an error.
 */
const whenUp = async (port: number, seconds = Infinity): Promise<void> => {
  for (let tries = 0; tries < seconds * 10 && !(await isUp(port)); tries++) await setTimeout(100);
};

export const freePort = (): Promise<number> =>
  new Promise((resolve, reject) => {
    const probe = createServer().once('error', reject);
    probe.listen(0, host, () => {
      const { port } = probe.address() as AddressInfo;
      probe.close(() => resolve(port));
    });
  });

type Ports = { server: number; live: number };

/** Paths of the mock server. All others belong to the live app, and so does every bundle and source map. */
const forServer = /^\/(?!.*\.(bundle|map)$)((api|app|auth|maintenance|media|site|control|fonts|phone)(\/|$)|$)/;

/**
 * A script for the page of the built app. It reloads the page as soon as the live app is ready, or at the next change
 * if somebody is using the page.
 */
const reloadWhenLive = `<script>
  let isUsed = false;
  addEventListener('pointerdown', () => (isUsed = true));
  const liveEvents = new EventSource('/live');
  liveEvents.addEventListener('ready', () => isUsed || location.reload());
  liveEvents.addEventListener('change', () => location.reload());
</script>`;

/**
 * A script for the page of the live app. If the bundle has an error, it reports the error to the phone simulator and
 * reloads the page at the next change.
 */
const reloadAfterError = `<script>
  const onError = async ({ target }) => {
    if (target.tagName !== 'SCRIPT') return;
    new EventSource('/live?next').addEventListener('change', () => location.reload());
    const { message } = await (await fetch(target.src)).json();
    parent.postMessage({ fromPhone: 'error', value: { message } }, location.origin);
  };
  addEventListener('error', onError, true);
</script>`;

/** Starts the proxy. `npm start` does this before it builds the app, to report at once that the port is in use. */
export const openProxy = async (port: number, ports: Ports) => {
  /** The address of the live app's bundle, as soon as it is ready. */
  let liveScript: string | undefined;
  let hasChanged = false;
  const eventStreams = new Set<ServerResponse>();
  const notifyPage = (page: ServerResponse) => page.write(`event: ${hasChanged ? 'change' : 'ready'}\ndata:\n\n`);

  const requestFrom = async (port: number, request: IncomingMessage): Promise<IncomingMessage> => {
    await whenUp(port);
    const { method, url: path, headers } = request;
    return new Promise((resolve, reject) => {
      const forwarded = httpRequest({ host, port, method, path, headers }, resolve).on('error', reject);
      request.pipe(forwarded);
      request.on('close', () => request.complete || forwarded.destroy());
    });
  };

  const forward = async (port: number, request: IncomingMessage, response: ServerResponse) => {
    const original = await requestFrom(port, request);
    response.writeHead(original.statusCode!, original.headers);
    await pipeline(original, response);
  };

  /**
   * Sends the page of the mock server, because it contains the server's addresses. The live app's bundle replaces the
   * built one.
   */
  const sendApp = async (request: IncomingMessage, response: ServerResponse) => {
    delete request.headers['accept-encoding'];
    const original = await requestFrom(ports.server, request);
    const page = await text(original);
    const { 'content-length': length, ...headers } = original.headers;
    response.writeHead(original.statusCode!, headers);
    response.end(
      liveScript
        ? page.replace(/<script src="[^"]*"/, () => `${reloadAfterError}<script src="${liveScript}"`)
        : page.replace('<script', (tag) => reloadWhenLive + tag),
    );
  };

  const server = createServer((request, response) => {
    const path = request.url!.replace(/\?.*/, '');
    if (path === '/live') {
      response.writeHead(200, { 'content-type': 'text/event-stream', 'cache-control': 'no-store' });
      response.flushHeaders();
      eventStreams.add(response);
      response.on('close', () => eventStreams.delete(response));
      if (liveScript && !request.url!.endsWith('?next')) notifyPage(response);
      return;
    }
    const isLive = liveScript && !forServer.test(path);
    const done =
      path === '/app/' ? sendApp(request, response) : forward(isLive ? ports.live : ports.server, request, response);
    // The forwarding fails, for example, if the mock server was told to cut the connection.
    done.catch(() => response.destroy());
  });
  // The development server announces changes through a WebSocket.
  server.on('upgrade', (request, socket, head) => {
    const target = connect(ports.live, host, () => {
      const headers = Object.entries(request.headers).map(([name, value]) => `${name}: ${value}\r\n`);
      target.write(`${request.method} ${request.url} HTTP/1.1\r\n${headers.join('')}\r\n`);
      target.write(head);
      socket.pipe(target).pipe(socket);
    });
    target.on('error', () => socket.destroy());
    socket.on('error', () => target.destroy());
  });
  await new Promise<void>((resolve, reject) => server.once('error', reject).listen(port, host, resolve));

  return {
    /** Waits until the live app is bundled, and serves it from then on. */
    goLive: async () => {
      await whenUp(ports.live, 120);
      const page = await (await fetch(`http://${host}:${ports.live}/`)).text();
      const script = /<script src="([^"]*)"/.exec(page)![1];
      await (await fetch(`http://${host}:${ports.live}${script}`)).arrayBuffer();
      liveScript = script;
      eventStreams.forEach(notifyPage);
    },
    notifyChange: () => {
      hasChanged = true;
      if (liveScript) eventStreams.forEach(notifyPage);
    },
    /** Reloads the open pages of the live app, because the mock server has restarted with fresh data. */
    reloadApp: () => {
      const socket = new WebSocket(`ws://${host}:${ports.live}/message`);
      socket.onopen = () => {
        socket.send(JSON.stringify({ version: 2, method: 'reload' }));
        socket.close();
      };
    },
  };
};
