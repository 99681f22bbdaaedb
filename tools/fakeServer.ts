import axios, {
  AxiosError,
  type AxiosAdapter,
  type AxiosInstance,
  type CreateAxiosDefaults,
  type InternalAxiosRequestConfig,
} from 'axios';

type Answer = { status: number; data?: unknown; headers?: Record<string, string> } | undefined;
export type Sent = { method: string; url: string; body: any; headers: Record<string, unknown> };

/**
 * Only the network is replaced in tests. `answer` is asked for each request; nothing means that the phone got no
 * answer. Gives the list of what was sent.
 */
export const fakeServer = (answer: (request: Sent) => Answer | Promise<Answer>): Sent[] => {
  const sent: Sent[] = [];
  const adapter: AxiosAdapter = async (config: InternalAxiosRequestConfig) => {
    const request: Sent = {
      method: (config.method ?? 'get').toUpperCase(),
      url: decodeURIComponent(config.url ?? ''),
      body: typeof config.data === 'string' && config.data.startsWith('{') ? JSON.parse(config.data) : config.data,
      headers: config.headers.toJSON(),
    };
    sent.push(request);
    const reply = await answer(request);
    if (!reply) throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config);
    const { status, data = '', headers = {} } = reply;
    const response = {
      status,
      data: typeof data === 'string' ? data : JSON.stringify(data),
      headers,
      config,
      statusText: '',
      request: {},
    };
    if (status < 300) return response;
    throw new AxiosError(`Status ${status}`, undefined, config, {}, response);
  };
  for (const client of clients) client.defaults.adapter = adapter;
  return sent;
};

// Every client of the app is made by its own `create`.
const clients: AxiosInstance[] = [];
const library = axios as { create: (settings?: CreateAxiosDefaults) => AxiosInstance };
const make = library.create.bind(axios);
library.create = (settings) => {
  const client = make(settings);
  clients.push(client);
  return client;
};
