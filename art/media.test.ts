/** @jest-environment node */
import { makeServer } from '../server/main.ts';

// A record that names a picture which nobody draws shows a placeholder for ever, and nothing else tells.
test('every picture that the stand-in server names is drawn', async () => {
  const answer = makeServer();
  const ask = async (path: string) => answer(new Request(new URL(path, 'http://127.0.0.1')));
  const lists = [
    '/api/campaigns?page[size]=999',
    '/api/brands?page[size]=999',
    '/api/customers/homepage-content-bundle',
  ];
  const texts = await Promise.all(lists.map(async (path) => (await ask(path)).text()));
  const addresses = [...new Set(texts.join().match(/http:[^"]+\/media\/[^"]+/g))];

  expect(addresses).toContain('http://127.0.0.1/media/campaign-recycling.png');
  const replies = await Promise.all(addresses.map(ask));
  expect(addresses.filter((_, i) => replies[i].status !== 200)).toEqual([]);
});
