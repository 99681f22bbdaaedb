import { inChinese, refuse, type Api, type Ground } from './answers.ts';

const regions = [
  { id: 1, name: 'Hong Kong Island', translations: inChinese({ name: '香港島' }) },
  { id: 2, name: 'Kowloon', translations: inChinese({ name: '九龍' }) },
  { id: 3, name: 'New Territories', translations: inChinese({ name: '新界' }) },
];

const districts = (
  [
    [1, 'Central and Western', '中西區'],
    [1, 'Wan Chai', '灣仔'],
    [1, 'Eastern', '東區'],
    [1, 'Southern', '南區'],
    [2, 'Yau Tsim Mong', '油尖旺'],
    [2, 'Sham Shui Po', '深水埗'],
    [2, 'Kowloon City', '九龍城'],
    [2, 'Wong Tai Sin', '黃大仙'],
    [2, 'Kwun Tong', '觀塘'],
    [3, 'Kwai Tsing', '葵青'],
    [3, 'Tsuen Wan', '荃灣'],
    [3, 'Sha Tin', '沙田'],
    [3, 'Tuen Mun', '屯門'],
    [3, 'Yuen Long', '元朗'],
    [3, 'North', '北區'],
    [3, 'Tai Po', '大埔'],
    [3, 'Sai Kung', '西貢'],
    [3, 'Islands', '離島'],
  ] as const
).map(([region, name, chineseName], i) => ({
  id: i + 1,
  name,
  region,
  translations: inChinese({ name: chineseName }),
}));

export const discovery = (api: Api, _ground: Ground) => {
  api.get('/regions', (c) => c.json(regions));
  api.get('/regions/:id/districts', (c) => {
    const inRegion = districts.filter(({ region }) => region === Number(c.req.param('id')));
    return inRegion.length ? c.json(inRegion) : refuse(404, 'Not found.');
  });
};
