// The data of the mock server's map of Hong Kong: the streets with the stores, parks, highways and the harbour. All
// coordinates are approximate.

export type Place = [longitude: number, latitude: number];

const regions = { island: 1, kowloon: 2, territories: 3 } as const;

/** Reads coordinates with the latitude first, as maps show them. */
export const readPoints = (points: string): Place[] =>
  points.split(', ').map((point) => {
    const [latitude, longitude] = point.split(' ').map(Number);
    return [longitude, latitude];
  });

type Street = [name: string, chineseName: string, points: string];
type District = [region: keyof typeof regions, name: string, chineseName: string, ...streets: Street[]];

const districtData: District[] = [
  [
    ...(['island', 'Central and Western', '中西區'] as const),
    ['Queen’s Road Central', '皇后大道中', '22.2857 114.1525, 22.284 114.1553, 22.2815 114.1583, 22.2795 114.161'],
    ['Des Voeux Road Central', '德輔道中', '22.2866 114.152, 22.2845 114.156, 22.2822 114.1592, 22.2808 114.1612'],
    ['Hollywood Road', '荷李活道', '22.2838 114.15, 22.2822 114.153, 22.281 114.1558'],
  ],
  [
    ...(['island', 'Wan Chai', '灣仔'] as const),
    ['Hennessy Road', '軒尼詩道', '22.2778 114.169, 22.2776 114.1745, 22.279 114.18, 22.28 114.184'],
    ['Yee Wo Street', '怡和街', '22.28 114.184, 22.2798 114.187, 22.281 114.189'],
    ['Lockhart Road', '駱克道', '22.2787 114.169, 22.2786 114.174, 22.2802 114.1815'],
  ],
  [
    ...(['island', 'Eastern', '東區'] as const),
    ['King’s Road', '英皇道', '22.2862 114.192, 22.2903 114.1985, 22.2905 114.204, 22.288 114.2095, 22.2862 114.216'],
    ['Shau Kei Wan Road', '筲箕灣道', '22.283 114.22, 22.28 114.225, 22.2785 114.229'],
    ['Java Road', '渣華道', '22.2908 114.1965, 22.2922 114.2005, 22.2917 114.204'],
  ],
  [
    ...(['island', 'Southern', '南區'] as const),
    ['Aberdeen Main Road', '香港仔大道', '22.248 114.1525, 22.2488 114.1545, 22.2478 114.157'],
    ['Wong Chuk Hang Road', '黃竹坑道', '22.248 114.164, 22.247 114.169, 22.2465 114.174'],
    ['Old Main Street', '舊大街', '22.2497 114.153, 22.249 114.1565'],
  ],
  [
    ...(['kowloon', 'Yau Tsim Mong', '油尖旺'] as const),
    ['Nathan Road', '彌敦道', '22.295 114.172, 22.304 114.1716, 22.312 114.1706, 22.319 114.1694, 22.324 114.1685'],
    ['Canton Road', '廣東道', '22.2965 114.1688, 22.304 114.1695, 22.315 114.168, 22.32 114.1672'],
    ['Argyle Street', '亞皆老街', '22.3185 114.1655, 22.3195 114.1705, 22.3215 114.177'],
  ],
  [
    ...(['kowloon', 'Sham Shui Po', '深水埗'] as const),
    ['Cheung Sha Wan Road', '長沙灣道', '22.327 114.1665, 22.331 114.1615, 22.335 114.1565, 22.3372 114.15'],
    ['Apliu Street', '鴨寮街', '22.3283 114.1637, 22.3315 114.1598'],
    ['Castle Peak Road', '青山道', '22.3315 114.164, 22.336 114.158, 22.3382 114.153'],
  ],
  [
    ...(['kowloon', 'Kowloon City', '九龍城'] as const),
    ['Ma Tau Chung Road', '馬頭涌道', '22.3285 114.1912, 22.3235 114.189'],
    ['To Kwa Wan Road', '土瓜灣道', '22.3235 114.1905, 22.317 114.1895, 22.312 114.1885'],
    ['Prince Edward Road West', '太子道西', '22.3255 114.174, 22.3265 114.181, 22.329 114.189'],
  ],
  [
    ...(['kowloon', 'Wong Tai Sin', '黃大仙'] as const),
    ['Lung Cheung Road', '龍翔道', '22.34 114.18, 22.342 114.19, 22.3415 114.195, 22.3395 114.205'],
    ['Choi Hung Road', '彩虹道', '22.337 114.1945, 22.3355 114.199, 22.334 114.206'],
    ['Shatin Pass Road', '沙田坳道', '22.3455 114.1945, 22.34 114.1955'],
  ],
  [
    ...(['kowloon', 'Kwun Tong', '觀塘'] as const),
    ['Hoi Yuen Road', '開源道', '22.3128 114.2245, 22.309 114.222'],
    ['Kwun Tong Road', '觀塘道', '22.3315 114.211, 22.3235 114.215, 22.3155 114.2225, 22.3115 114.227'],
    ['Ngau Tau Kok Road', '牛頭角道', '22.3195 114.2185, 22.318 114.2215, 22.3155 114.225'],
  ],
  [
    ...(['territories', 'Kwai Tsing', '葵青'] as const),
    ['Hing Fong Road', '興芳路', '22.3585 114.1265, 22.356 114.129, 22.352 114.13'],
    ['Kwai Chung Road', '葵涌道', '22.364 114.13, 22.356 114.1325, 22.347 114.1345'],
    ['Tsing King Road', '青敬路', '22.359 114.106, 22.353 114.1065'],
  ],
  [
    ...(['territories', 'Tsuen Wan', '荃灣'] as const),
    ['Sha Tsui Road', '沙咀道', '22.3712 114.108, 22.3705 114.114, 22.3695 114.118'],
    ['Castle Peak Road', '青山公路', '22.3735 114.11, 22.3728 114.117, 22.37 114.123'],
    ['Chung On Street', '眾安街', '22.3735 114.1165, 22.369 114.116'],
  ],
  [
    ...(['territories', 'Sha Tin', '沙田'] as const),
    ['Sha Tin Centre Street', '沙田正街', '22.3838 114.1875, 22.381 114.1895'],
    ['Tai Wai Road', '大圍道', '22.375 114.177, 22.3732 114.1795'],
    ['Ngan Shing Street', '銀城街', '22.387 114.201, 22.383 114.2035'],
  ],
  [
    ...(['territories', 'Tuen Mun', '屯門'] as const),
    ['Tuen Mun Heung Sze Wui Road', '屯門鄉事會路', '22.3955 113.9735, 22.3905 113.9745, 22.386 113.976'],
    ['Castle Peak Road', '青山公路', '22.399 113.9765, 22.3925 113.9775'],
    ['Wu Chui Road', '湖翠路', '22.3745 113.965, 22.372 113.968'],
  ],
  [
    ...(['territories', 'Yuen Long', '元朗'] as const),
    ['Castle Peak Road', '青山公路', '22.445 114.019, 22.4445 114.026, 22.4455 114.034'],
    ['Kau Yuk Road', '教育路', '22.4432 114.021, 22.443 114.0275'],
    ['Tin Shui Road', '天瑞路', '22.46 114.002, 22.454 114.004'],
  ],
  [
    ...(['territories', 'North', '北區'] as const),
    ['San Fung Avenue', '新豐路', '22.502 114.1275, 22.4995 114.1295'],
    ['Luen Wo Road', '聯和道', '22.4985 114.141, 22.4975 114.145'],
    ['Jockey Club Road', '馬會道', '22.5005 114.131, 22.496 114.137, 22.495 114.141'],
  ],
  [
    ...(['territories', 'Tai Po', '大埔'] as const),
    ['On Cheung Road', '安祥路', '22.4518 114.168, 22.4508 114.1715'],
    ['Kwong Fuk Road', '廣福道', '22.451 114.164, 22.447 114.167'],
    ['Ting Kok Road', '汀角路', '22.4535 114.17, 22.456 114.177'],
  ],
  [
    ...(['territories', 'Sai Kung', '西貢'] as const),
    ['Man Nin Street', '萬年街', '22.3822 114.27, 22.3808 114.2712'],
    ['Po Tung Road', '普通道', '22.383 114.269, 22.3795 114.2705'],
    ['Tong Chun Street', '唐俊街', '22.3085 114.258, 22.305 114.259'],
  ],
  [
    ...(['territories', 'Islands', '離島'] as const),
    ['Tat Tung Road', '達東路', '22.2905 113.9415, 22.288 113.943'],
    ['Man Tung Road', '文東路', '22.292 113.94, 22.2925 113.945'],
    ['Cheung Chau Praya Street', '長洲海傍街', '22.2085 114.028, 22.2065 114.0275'],
  ],
];

export const districts = districtData.map(([region, name, chineseName, ...streets], i) => ({
  id: i + 1,
  region: regions[region],
  name,
  chineseName,
  streets: streets.map(([street, chineseStreet, points]) => ({
    name: street,
    chineseName: chineseStreet,
    points: readPoints(points),
  })),
}));

/** The point at a fraction of a line's length, from 0 to 1. */
export const pointAlong = (points: Place[], fraction: number): Place => {
  const lengths = points.slice(1).map(([x, y], i) => Math.hypot(x - points[i][0], y - points[i][1]));
  let rest = fraction * lengths.reduce((sum, length) => sum + length, 0);
  const segment = lengths.findIndex((length) => (rest -= length) <= 0);
  const [[fromX, fromY], [toX, toY]] = [points[segment], points[segment + 1]];
  const share = 1 + rest / lengths[segment];
  return [fromX + (toX - fromX) * share, fromY + (toY - fromY) * share];
};

export const highways = [
  '22.287 114.136, 22.2882 114.151, 22.2845 114.159, 22.281 114.168, 22.2812 114.18, 22.284 114.19, 22.292 114.199, 22.289 114.213, 22.286 114.222, 22.28 114.234, 22.265 114.24',
  '22.305 114.161, 22.32 114.157, 22.331 114.146, 22.348 114.13, 22.364 114.122, 22.372 114.108, 22.364 114.07, 22.362 114.03, 22.369 113.995, 22.385 113.979, 22.407 113.98, 22.435 113.997',
  '22.435 113.997, 22.438 114.03, 22.46 114.055, 22.493 114.075, 22.502 114.11, 22.493 114.138, 22.465 114.15, 22.445 114.17',
  '22.445 114.17, 22.427 114.196, 22.406 114.208, 22.39 114.196, 22.372 114.178, 22.352 114.176, 22.336 114.176, 22.317 114.178, 22.303 114.181, 22.29 114.182, 22.281 114.18',
  '22.281 114.18, 22.268 114.181, 22.251 114.176, 22.248 114.164, 22.249 114.154, 22.264 114.131, 22.283 114.129, 22.287 114.136',
  '22.348 114.13, 22.351 114.074, 22.33 114.02, 22.31 113.98, 22.292 113.946',
  '22.348 114.13, 22.34 114.156, 22.342 114.19, 22.335 114.209, 22.3235 114.215, 22.315 114.224, 22.317 114.242, 22.308 114.257',
  '22.335 114.209, 22.338 114.23, 22.362 114.25, 22.383 114.27',
].map(readPoints);

type Park = { name: string; chineseName: string; middle: Place; metres: number };
export const parks = (
  [
    ['Victoria Park', '維多利亞公園', '22.2822 114.1885', 190],
    ['Hong Kong Park', '香港公園', '22.2775 114.1617', 150],
    ['Kowloon Park', '九龍公園', '22.3003 114.17', 150],
    ['Kowloon Walled City Park', '九龍寨城公園', '22.332 114.19', 130],
    ['Sha Tin Park', '沙田公園', '22.3795 114.1905', 130],
    ['The Peak', '山頂', '22.268 114.147', 900],
    ['Tai Tam Country Park', '大潭郊野公園', '22.258 114.208', 1400],
    ['Lion Rock', '獅子山', '22.353 114.187', 900],
    ['Tai Mo Shan', '大帽山', '22.411 114.124', 2500],
    ['Ma On Shan', '馬鞍山', '22.405 114.247', 1800],
    ['Sai Kung East Country Park', '西貢東郊野公園', '22.405 114.345', 2600],
    ['Pat Sin Leng', '八仙嶺', '22.485 114.21', 2000],
    ['Lantau Peak', '鳳凰山', '22.25 113.92', 2400],
  ] as const
).map(([name, chineseName, middle, metres]): Park => ({ name, chineseName, middle: readPoints(middle)[0], metres }));

/** The outline of the harbour: from the west along Hong Kong Island, and back along Kowloon. */
export const harbour = readPoints(
  '22.292 114.112, 22.2835 114.1215, 22.2865 114.1265, 22.2888 114.134, 22.2905 114.1435, 22.2893 114.152, 22.288 114.1572, ' +
    '22.2872 114.161, 22.286 114.164, 22.284 114.1665, 22.283 114.17, 22.2852 114.1735, 22.283 114.1755, 22.2828 114.178, ' +
    '22.2836 114.183, 22.2846 114.1885, 22.289 114.1925, 22.2935 114.1992, 22.2925 114.205, 22.2912 114.2105, ' +
    '22.2885 114.219, 22.2852 114.2245, 22.282 114.229, 22.2838 114.236, 22.278 114.246, 22.285 114.246, 22.2887 114.2372, ' +
    '22.294 114.2345, 22.3015 114.229, 22.3072 114.2212, 22.311 114.2155, 22.319 114.2065, 22.319 114.204, 22.304 114.2145, ' +
    '22.303 114.2125, 22.319 114.1965, 22.316 114.1935, 22.309 114.1925, 22.3035 114.1935, 22.301 114.19, 22.3012 114.1835, ' +
    '22.2975 114.1795, 22.2935 114.1745, 22.2935 114.1685, 22.2955 114.1655, 22.2998 114.1665, 22.3015 114.159, ' +
    '22.3005 114.153, 22.306 114.1535, 22.3175 114.157, 22.3265 114.149, 22.326 114.136, 22.32 114.112',
);

/** Land around the harbour, where the outlines are too rough. The harbour is drawn over it. */
export const cityGround = readPoints(
  '22.276 114.126, 22.276 114.232, 22.289 114.238, 22.306 114.23, 22.335 114.21, 22.335 114.15, 22.325 114.135',
);
