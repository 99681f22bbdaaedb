import { parseUrl } from '@/core/address';
import { readQrCode } from '@/scanner/flows/qrCodes';

const read = (query: string) => readQrCode(42, parseUrl(`https://app.leafora.example/campaign/42?${query}`)!);

test.each([
  ['detail.code=ABC&detail.amount=500', { qr_code: 'ABC', amount: '500' }],
  ['meta.machine_id=M7&detail.amount=500\n', { machine_id: 'M7', water_volume: '500' }],
  ['detail.amount=500&sign=&zid.code=Z', {}],
  [
    'detail.items=cup%7Cbottle&detail.amounts=1|2&detail.items=other',
    {
      item_amount_map: [
        { name: 'cup', amount: '1' },
        { name: 'bottle', amount: '2' },
      ],
      items: 'cup|bottle',
      amounts: '1|2',
    },
  ],
  ['detail.items=cup|bottle&detail.amounts=1&r=a+b', { random: 'a b' }],
])('reads a campaign code with %s', (query, fields) => expect(read(query)).toEqual({ campaignID: 42, ...fields }));
