import { inChinese, type Api } from './helpers.ts';
import { brands } from './stores.ts';

const guideRecords = (
  [
    ['photo_taking', 'At the collection point', '在回收點', 'In the app', '在應用程式'],
    ['barcode', 'Scan each product', '逐件掃瞄', 'Take a group photo', '拍攝合照'],
    ['green_dining', 'Ask for the receipt', '索取收據', 'Capture the receipt', '拍攝收據'],
    ['green_shopping', 'Ask for the receipt', '索取收據', 'Capture the receipt', '拍攝收據'],
    ['plant_milk', 'Ask for the receipt', '索取收據', 'Capture the receipt', '拍攝收據'],
  ] as const
).map(([type, first, firstChinese, second, secondChinese]) => {
  const name = type.replaceAll('_', '-');
  const activity = type === 'photo_taking' || type === 'barcode' ? 'RECYCLING' : type.toUpperCase();
  const partners = brands.filter(({ activity_type: [mainActivity] }) => mainActivity === activity);
  const texts = (first_title: string, second_title: string) => ({
    first_title,
    first_image_url: `/media/guide-${name}-1.png`,
    second_title,
    second_image_url: `/media/guide-${name}-2.png`,
  });
  return {
    type,
    ...texts(first, second),
    translations: inChinese(texts(firstChinese, secondChinese)),
    receipt_partner: activity === 'RECYCLING' ? [] : partners,
    ocl_partner: activity === 'RECYCLING' ? [] : partners.slice(0, 1),
  };
});

export const guides = (api: Api) => {
  api.get('/banner/green-dining-guide-v3', (c) => c.json(guideRecords));
};
