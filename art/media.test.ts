/** @jest-environment node */
import { makeServer } from '../server/main.ts';

// Without this test, nobody would notice a missing picture: the app just goes on showing the placeholder.
test('the mock server has every picture to which its records link', async () => {
  const handleRequest = makeServer();
  const send = async (path: string) => handleRequest(new Request(new URL(path, 'http://127.0.0.1')));
  const lists = [
    '/api/campaigns?page[size]=999',
    '/api/brands?page[size]=999',
    '/api/customers/homepage-content-bundle',
  ];
  const texts = await Promise.all(lists.map(async (path) => (await send(path)).text()));
  const addresses = [...new Set(texts.join().match(/http:[^"]+\/media\/[^"]+/g))];

  expect(addresses).toContain('http://127.0.0.1/media/campaign-recycling.png');
  const responses = await Promise.all(addresses.map(send));
  expect(addresses.filter((_, i) => responses[i].status !== 200)).toEqual([]);
});
