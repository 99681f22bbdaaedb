import { i18n } from '@/localisation/i18n';
import { expiringPoints, parsePointSnapshot } from '@/points/records/balance';
import { getLogTitleAndIcon, getRecordStatusText } from '@/points/records/recordRow';
import { assembleActivityLog, getTrackingPeriod, type LogItem } from '@/points/records/transactions';

afterEach(() => {
  i18n.locale = 'en';
});

const earned = 'CUSTOMER_REWARD_EARNED';
const tea = { name_en: 'Green tea', name_tc: '綠茶', quantity: 2 };

/** The texts of a row: the key of its title, its status and its detail lines. */
const rowOf = (item: LogItem) => {
  const record = assembleActivityLog(item);
  const lines = record.belowLine.map(({ title, content }) => `${title} ${content}`);
  return [getLogTitleAndIcon(record).title, getRecordStatusText(record), ...lines];
};

test.each<[what: string, item: LogItem, row: unknown[]]>([
  [
    'recycling with a photo',
    {
      activity_type: earned,
      log_info: { related_transaction_type: 'RECYCLING', points: 10, campaign_name_en: 'Bottle Day' },
      activity_content_object: {
        photo_taking_items: [
          { id: 4, name_en: 'Plastic bottles', quantity: 1 },
          { id: 23, name_en: 'Paper', quantity: 200 },
          { id: 5, name_en: null, quantity: 1 },
        ],
      },
    },
    [
      'photoTaking',
      'Approved',
      'lf_points_campaign Bottle Day',
      'lf_points_item_plural Plastic bottle x 1, Paper x 200g,  x 1',
    ],
  ],
  [
    'a receipt under review',
    {
      activity_type: 'CUSTOMER_REWARD_PENDING',
      activity_content_object: { transaction_type: 'OFFLINE_REWARD_CLAIM', general_purchase_sub_type: 'GREEN_CAFE' },
    },
    ['campaignDetail.greenDining', 'Pending', 'lf_points_general_purchase_type Plant Milk'],
  ],
  [
    'a new barcode that was refused',
    { activity_type: 'NEW_BARCODE', activity_content_object: { status: 'REJECTED', barcode_items: [tea] } },
    ['barcode_new_barcode_scanning', 'Not accepted', 'lf_points_product_name Green tea'],
  ],
  [
    'scanned products',
    { activity_type: earned, activity_content_object: { transaction_type: 'BARCODE', barcode_items: [tea] } },
    ['barcode_recycling_barcode_scanning', 'Approved', 'lf_points_item_plural Green tea x 2'],
  ],
  [
    'the rides of a month',
    {
      activity_type: earned,
      activity_content_object: { transaction_type: 'OCTOPUS_TRANSPORT', remarks: '35200,3,2024-04-01' },
    },
    ['TramexRides', 'Approved', 'lf_points_month April 2024', 'lf_points_level_reached Level 3'],
  ],
  [
    'joining a community',
    {
      activity_type: earned,
      log_info: { name_en: 'Uni' },
      activity_content_object: { transaction_type: 'COMMUNITY', status: 'APPROVED' },
    },
    ['community_log_title', '', 'community_log_community_name Uni'],
  ],
  [
    'an Octopus receipt with a registration code',
    {
      activity_type: earned,
      log_info: { campaign_name_en: 'Not shown' },
      activity_content_object: {
        transaction_type: 'REWARD_CODE',
        is_octopus_transaction: true,
        merchant_name: 'Mart',
        ocl_transaction_creation_date: '2024-04-29T18:00:00+08:00',
        reward_code_code: 'GREEN24',
      },
    },
    [
      'registration_code',
      'Approved',
      'lf_points_campaign OCL Receipt',
      'ocl.type Octopus',
      'ocl.merchant_name: Mart',
      'ocl.creation_date 29 Apr 2024',
      'registration_code_below GREEN24',
    ],
  ],
  [
    'a recalled birthday reward',
    {
      activity_type: 'CUSTOMER_REWARD_RECALL',
      activity_content_object: { campaign_type: 'EARNING_CAMPAIGN', campaign_earning_type: 'BIRTHDAY' },
    },
    ['birthday', ''],
  ],
  [
    'a recalled coupon',
    { activity_type: 'CUSTOMER_REWARD_RECALL', log_info: { campaign_type: 'COUPON_CAMPAIGN' } },
    ['adminPointsRecall', ''],
  ],
  [
    'a correction that adds points and removes carbon savings',
    { activity_type: earned, log_info: { related_transaction_type: 'OTHERS', points: 50, carbon: -200 } },
    ['adminPointsAdded', 'Approved'],
  ],
  ['an unknown kind of activity', { activity_type: 'SOMETHING_NEW' }, [undefined, '']],
])('the points history shows the right texts for %s', (_, item, row) => expect(rowOf(item)).toEqual(row));

test('a missing Chinese text is replaced by the English one, but not the other way round', () => {
  const item: LogItem = { log_info: { campaign_name_en: 'Walk', small_heading_tc: '更正' } };
  expect(assembleActivityLog(item)).toMatchObject({ campaignTitle: 'Walk', content: undefined });
  i18n.locale = 'zh-hk';
  expect(assembleActivityLog(item)).toMatchObject({ campaignTitle: 'Walk', content: '更正' });
});

test('a record whose coupon count is the text "0.00" has no coupons', () => {
  expect(assembleActivityLog({ log_info: { coupon: '0.00' } }).coupon).toBe(0);
});

test('a recalled reward can be opened even if the reason is its only detail', () => {
  const item: LogItem = {
    activity_type: 'CUSTOMER_REWARD_RECALL',
    activity_content_object: { recalled_reason_en: 'Twice' },
  };
  expect(assembleActivityLog(item)).toMatchObject({ dropDown: true, belowLine: [], recalledReason: 'Twice' });
});

test('the reward for a walk is for the previous week, even if it is given on a Sunday', () => {
  const week = '5 May 2024 - 11 May 2024';
  expect(['2024-05-15T12:00', '2024-05-12T12:00'].map(getTrackingPeriod)).toEqual([week, week]);
});

test('expiring points are sorted by date; without a list, the server’s sum is shown', () => {
  const snapshot = parsePointSnapshot({ points: '250', snapshot_at: 5 });
  expect(snapshot).toEqual({ points: 250, snapshotAt: null });
  expect([undefined, { points: 0 }, { points: 'many' }, { points: -5 }].map(parsePointSnapshot)).toEqual(
    Array(4).fill(null),
  );
  expect(expiringPoints([], snapshot)).toEqual([{ points: 250, date: 'Expired' }]);
  const statuses = [
    { points: 2, expiration_date: '2030-12-31' },
    { points: 1, expiration_date: '2030-06-30' },
  ];
  expect(expiringPoints(statuses, snapshot)).toEqual([
    { points: 1, date: '30 Jun 2030' },
    { points: 2, date: '31 Dec 2030' },
  ]);
});
