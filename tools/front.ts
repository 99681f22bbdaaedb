import { createServer, request as httpRequest, type IncomingMessage, type ServerResponse } from 'node:http';
import { connect, type AddressInfo } from 'node:net';
import { text } from 'node:stream/consumers';
import { pipeline } from 'node:stream/promises';
import { setTimeout } from 'node:timers/promises';

// What stands at the address that `npm start` names. Behind it are the stand-in server and React Native's development
// server, which start anew or get ready while the page stays open.

const host = '127.0.0.1';

const isUp = (port: number): Promise<boolean> =>
  new Promise((resolve) => {
    const probe = connect(port, host, () => resolve(true)).on('error', () => resolve(false));
    probe.on('connect', () => probe.destroy());
  });

/** A change starts the server anew, and a slip in it keeps it away until it is mended: what is asked meanwhile waits. */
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

type Behind = { server: number; live: number };

/** The stand-in server's folders; the rest, and all scripts that are made on demand, are the live app's. */
const forServer = /^\/(?!.*\.(bundle|map)$)((api|app|auth|maintenance|media|site|control|fonts|phone)(\/|$)|$)/;

/** In the built app's page: it gives way to the live one at once, or with the first change when somebody uses it. */
const giveWay = `<script>
  let isUsed = false;
  addEventListener('pointerdown', () => (isUsed = true));
  const news = new EventSource('/live');
  news.addEventListener('ready', () => isUsed || location.reload());
  news.addEventListener('change', () => location.reload());
</script>`;

/** In the live app's page: a script that could not be made is told of, and asked for again with the next change. */
const tryAgain = `<script>
  const onError = async ({ target }) => {
    if (target.tagName !== 'SCRIPT') return;
    new EventSource('/live?next').addEventListener('change', () => location.reload());
    const { message } = await (await fetch(target.src)).json();
    parent.postMessage({ fromPhone: 'error', value: { message } }, location.origin);
  };
  addEventListener('error', onError, true);
</script>`;

/** Takes the port at once: a taken one is told before anything is built. */
export const openFront = async (port: number, behind: Behind) => {
  /** The live app's script, once it has been bundled. */
  let script: string | undefined;
  let hasChanged = false;
  const built = new Set<ServerResponse>();
  const tell = (page: ServerResponse) => page.write(`event: ${hasChanged ? 'change' : 'ready'}\ndata:\n\n`);

  const ask = async (port: number, request: IncomingMessage): Promise<IncomingMessage> => {
    await whenUp(port);
    const { method, url: path, headers } = request;
    return new Promise((resolve, reject) => {
      const way = httpRequest({ host, port, method, path, headers }, resolve).on('error', reject);
      request.pipe(way);
      request.on('close', () => request.complete || way.destroy());
    });
  };

  const pass = async (port: number, request: IncomingMessage, reply: ServerResponse) => {
    const answer = await ask(port, request);
    reply.writeHead(answer.statusCode!, answer.headers);
    await pipeline(answer, reply);
  };

  /** The server's own page, which knows its addresses, with the live script in place of the built one. */
  const sendApp = async (request: IncomingMessage, reply: ServerResponse) => {
    delete request.headers['accept-encoding'];
    const answer = await ask(behind.server, request);
    const page = await text(answer);
    const { 'content-length': length, ...headers } = answer.headers;
    reply.writeHead(answer.statusCode!, headers);
    reply.end(
      script
        ? page.replace(/<script src="[^"]*"/, () => `${tryAgain}<script src="${script}"`)
        : page.replace('<script', (tag) => giveWay + tag),
    );
  };

  const server = createServer((request, reply) => {
    const path = request.url!.replace(/\?.*/, '');
    if (path === '/live') {
      reply.writeHead(200, { 'content-type': 'text/event-stream', 'cache-control': 'no-store' });
      reply.flushHeaders();
      built.add(reply);
      reply.on('close', () => built.delete(reply));
      if (script && !request.url!.endsWith('?next')) tell(reply);
      return;
    }
    const isLive = script && !forServer.test(path);
    const done =
      path === '/app/' ? sendApp(request, reply) : pass(isLive ? behind.live : behind.server, request, reply);
    // Also where the server was told to cut the connection.
    done.catch(() => reply.destroy());
  });
  // The live app hears of changes this way.
  server.on('upgrade', (request, socket, head) => {
    const way = connect(behind.live, host, () => {
      const headers = Object.entries(request.headers).map(([name, value]) => `${name}: ${value}\r\n`);
      way.write(`${request.method} ${request.url} HTTP/1.1\r\n${headers.join('')}\r\n`);
      way.write(head);
      socket.pipe(way).pipe(socket);
    });
    way.on('error', () => socket.destroy());
    socket.on('error', () => way.destroy());
  });
  await new Promise<void>((resolve, reject) => server.once('error', reject).listen(port, host, resolve));

  return {
    /** Bundles the live app, and shows it from then on. */
    goLive: async () => {
      await whenUp(behind.live, 120);
      const page = await (await fetch(`http://${host}:${behind.live}/`)).text();
      const found = /<script src="([^"]*)"/.exec(page)![1];
      await (await fetch(`http://${host}:${behind.live}${found}`)).arrayBuffer();
      script = found;
      built.forEach(tell);
    },
    noteChange: () => {
      hasChanged = true;
      if (script) built.forEach(tell);
    },
    /** The server has forgotten what the live app's pages show. They listen there for "reload". */
    openAnew: () => {
      const way = new WebSocket(`ws://${host}:${behind.live}/message`);
      way.onopen = () => {
        way.send(JSON.stringify({ version: 2, method: 'reload' }));
        way.close();
      };
    },
  };
};
