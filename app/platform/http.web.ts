import axios, { AxiosError, type AxiosInstance, type AxiosResponse, type CreateAxiosDefaults } from 'axios';
import { report } from '@/platform/bridge';
import { isOnlineNow } from '@/platform/network.web';

/** As on a phone, but without a connection when the frame says so; the frame lists what is sent. */
export const createHttpClient = (settings: CreateAxiosDefaults): AxiosInstance => {
  const client = axios.create(settings);
  const send = axios.getAdapter(client.defaults.adapter);
  client.defaults.adapter = async (config) => {
    const startedAt = Date.now();
    const tell = (answer?: AxiosResponse) =>
      report('request', {
        method: (config.method ?? 'get').toUpperCase(),
        url: client.getUri(config),
        status: answer?.status ?? null,
        ms: Date.now() - startedAt,
      });
    try {
      if (!isOnlineNow()) throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config);
      const answer = await send(config);
      tell(answer);
      return answer;
    } catch (error) {
      tell((error as AxiosError).response);
      throw error;
    }
  };
  return client;
};
