import { dateFromNow, daysFromNow, inChinese } from './helpers.ts';

// The seeded missions: one of every category, type and state that looks different in the app.

type Pair = [english: string, chinese: string];
type Texts = { name: Pair } & Record<string, Pair>;

export type Level = {
  level_grade: number;
  level_name: string;
  number_of_points: number;
  reward_coupon_quantity: number;
  recycling_items?: number;
  joined_times?: number;
  translations: { level_name: string }[];
};

/** A mission of any category. Only some categories have the optional fields. */
export type Mission = {
  id: number;
  category: string;
  name: string;
  start_date: string;
  end_date: string | null;
  is_active: boolean;
  reward_points: number;
  reward_coupon_quantity: number;
  link_to_campaign: number | null;
  translations: { name: string }[];
  trigger_page_type?: string;
  mission_earning_type?: string;
  habitual_levels?: Level[];
  secondary_type_limit?: number | null;
  individual_target?: number;
  total_target?: number;
  group_total_records?: number;
  joined_users?: number;
};

const mission = (id: number, category: string, texts: Texts) => {
  const inLanguage = (language: 0 | 1) =>
    Object.fromEntries(Object.entries(texts).map(([field, pair]) => [field, pair[language]]));
  return {
    id,
    category,
    ...inLanguage(0),
    name: texts.name[0],
    start_date: daysFromNow(-30),
    end_date: daysFromNow(60) as string | null,
    last_modified_date: daysFromNow(-id / 1000),
    is_active: true,
    reward_points: 0,
    reward_coupon_quantity: 0,
    link_to_campaign: null as number | null,
    translations: inChinese({ ...inLanguage(1), name: texts.name[1] }),
  };
};

const stepsHelp: Pair = ['Allow the app to **count your steps** on the home page.', '在主頁允許應用程式**計算步數**。'];

/** The basic missions. Each is completed by one action in the app, its trigger. */
const basicMissions = (
  [
    ['MISSION_LIST', ['Open the mission list', '打開任務清單'], 10],
    ['READ_EARN_TOTURIAL', ['Learn how to earn points', '了解賺分方法'], 10],
    ['RECYCLING_TIPS', ['Read our recycling tips', '閱讀回收小貼士'], 10],
    ['RECYCLING_GUIDE', ['Look at the recycling guide', '查看回收指南'], 10],
    ['VIEW_ACHIEVEMENTS', ['See what you have achieved', '查看你的成就'], 10],
    ['FACEBOOK', ['Visit our Facebook page', '瀏覽我們的 Facebook 專頁'], 20],
    ['REPORTING_LOCATION', ['Tell us about a location', '向我們報告地點資料'], 20],
    ['STEPS', ['Count your steps', '開始計算步數'], 30, { detail_section_content: stepsHelp }],
    ['LINK_OCTOPUS', ['Link your Octopus card', '連結你的八達通'], 50],
  ] as [trigger: string, name: Pair, points: number, texts?: Record<string, Pair>][]
).map(([trigger, name, reward_points, texts], i) => ({
  ...mission(8001 + i, 'ONBOARDING', { name, ...texts }),
  icon_type: trigger,
  trigger_page_type: trigger,
  reward_points,
  reward_coupon_quantity: trigger === 'LINK_OCTOPUS' ? 1 : 0,
}));

/** Missions that the member completes by taking part in a campaign. */
const featuredMissions = [
  {
    ...mission(8101, 'CAMPAIGN_LINKED', {
      name: ['Bring your own cup', '自備杯買咖啡'],
      detail_section_title: ['Any café will do', '任何咖啡店均可'],
      detail_section_content: ['Scan the **QR code** at the counter.', '掃描櫃位的**二維碼**。'],
    }),
    icon_type: 'GREEN_CAFE',
    reward_points: 40,
    link_to_campaign: 702,
  },
  {
    ...mission(8102, 'CAMPAIGN_LINKED', { name: ['Visit the farmers’ market', '到訪農墟'] }),
    icon_type: 'GREEN_SHOPS',
    reward_points: 30,
    reward_coupon_quantity: 1,
    link_to_campaign: 701,
  },
  {
    ...mission(8103, 'CAMPAIGN_LINKED', { name: ['World Water Day', '世界水日'] }),
    icon_type: 'GENERAL',
    reward_points: 100,
    link_to_campaign: 714,
    start_date: daysFromNow(5),
  },
];

type LevelSeed = [name: Pair, points: number, target: number, coupons?: number];

const levelMission = (id: number, type: string, name: Pair, unit: Pair, description: Pair, levels: LevelSeed[]) => ({
  ...mission(id, 'HABITUAL', { name, habitual_progress_unit: unit, plain_description_content: description }),
  mission_earning_type: type,
  comingSoon: !levels.length,
  habitual_set_levels: levels.length,
  habitual_levels: levels.map(([[english, chinese], number_of_points, target, reward_coupon_quantity = 0], i) => ({
    level_grade: i + 1,
    level_name: english,
    number_of_points,
    reward_coupon_quantity,
    [type === 'PHOTO_TAKING' ? 'recycling_items' : 'joined_times']: target,
    translations: inChinese({ level_name: chinese }),
  })),
});

const times: Pair = ['times', '次'];

/** Missions with several levels, each with its own target and reward. */
const levelMissions = [
  levelMission(
    8201,
    'PHOTO_TAKING',
    ['Recycle more', '多回收'],
    ['items', '件'],
    ['Take a photo of what you recycle. Every piece counts.', '為回收物拍照，每件均計算在內。'],
    [
      [['Recycling Starter', '回收新手'], 20, 5],
      [['Recycling Friend', '回收好友'], 40, 10],
      [['Recycling Hero', '回收英雄'], 80, 20, 1],
      [['Recycling Legend', '回收傳奇'], 1500, 50, 2],
    ],
  ),
  levelMission(
    8202,
    'GREEN_DINING',
    ['Eat green', '素食達人'],
    times,
    ['Have a meal without meat and show us the receipt.', '享用素食並上載收據。'],
    [
      [['Green Taster', '素食新手'], 30, 1],
      [['Green Gourmet', '素食家'], 60, 5],
    ],
  ),
  levelMission(
    8203,
    'MEMBER_REFERRAL',
    ['Refer friends', '推薦朋友'],
    ['friends', '位好友'],
    ['Share your code. A friend who joins with it counts.', '分享推薦碼，好友以此加入即計算在內。'],
    [
      [['First Friend', '第一位好友'], 50, 1],
      [['Circle of Friends', '好友圈'], 100, 5, 1],
    ],
  ),
  levelMission(
    8204,
    'GREEN_SHOPS',
    ['Shop wisely', '精明購物'],
    times,
    ['Buy without packaging.', '裸買，不用包裝。'],
    [[['Wise Shopper', '精明買家'], 40, 5]],
  ),
  levelMission(
    8205,
    'ACTIVE_TRACKING',
    ['Walk to work', '步行上班'],
    times,
    ['Walk instead of riding.', '以步行代替乘車。'],
    [[['City Walker', '城市行者'], 40, 5]],
  ),
  levelMission(8206, 'GENERAL', ['A secret', '秘密'], times, ['', ''], []),
];

type Group = {
  type: string;
  name: Pair;
  description: Pair;
  /** The target of each participant. */
  ownTarget: number;
  /** The target of all participants together. */
  target: number;
  /** What all participants have reached together so far. */
  total: number;
  users: number;
  points: number;
  coupons?: number;
  /** Days until the mission ends. Without it, the mission has no end. */
  days?: number;
  /** The id of the only kind of recyclable that counts. */
  onlyKind?: number;
  community?: boolean;
};

const groupMission = (id: number, { type, name, description, ...group }: Group) => ({
  ...mission(id, 'GROUP', {
    name,
    plain_description_content: description,
    mission_reminder_ineligible: [`Your part: ${group.ownTarget} to qualify`, `完成${group.ownTarget}次即合資格`],
    mission_reminder_eligible: ['You have done your part', '你已完成你的部分'],
    mission_reminder_complete: ['Thank you for taking part!', '多謝參與！'],
    mission_reminder_expired: ['This mission is over', '任務已完結'],
  }),
  end_date: group.days === undefined ? null : daysFromNow(group.days),
  is_active: (group.days ?? 1) > 0,
  community_only: !!group.community,
  community: null as number | null,
  mission_earning_type: type,
  secondary_type_limit: group.onlyKind ?? null,
  individual_target: group.ownTarget,
  total_target: group.target,
  group_total_records: group.total,
  joined_users: group.users,
  reward_points: group.points,
  reward_coupon_quantity: group.coupons ?? 0,
});

const [year, month] = dateFromNow(0).split('-').map(Number);
/** The days until the last second of the month in Hong Kong. */
const daysLeftInMonth = (Date.UTC(year, month, 1, -8, 0, -1) - Date.now()) / 86_400_000;

/** All participants reach the target together. Those who have reached their own target get the reward. */
const groupMissions = [
  groupMission(8301, {
    type: 'PHOTO_TAKING',
    name: ['Recycle 50,000 pieces this month', '本月回收五萬件'],
    description: ['Bottles, cans, cartons: what you recycle counts for all.', '膠樽、鋁罐、紙盒：你的回收為大家計算。'],
    ownTarget: 10,
    target: 50_000,
    total: 31_234,
    users: 12_345,
    points: 200,
    days: daysLeftInMonth,
  }),
  groupMission(8302, {
    type: 'GREEN_DINING',
    name: ['Green lunch for the whole city', '全城素食午餐'],
    description: ['Two green meals each, and the city breathes.', '每人兩頓素食，讓城市呼吸。'],
    ownTarget: 2,
    target: 8_000,
    total: 2_310,
    users: 3_210,
    points: 1_500,
    coupons: 2,
    days: 3,
  }),
  groupMission(8303, {
    type: 'GREEN_CAFE',
    name: ['A thousand lattes without a cow', '一千杯植物奶咖啡'],
    description: ['Oat, soya or almond: your choice.', '燕麥奶、豆奶或杏仁奶，任你選擇。'],
    ownTarget: 1,
    target: 1_000,
    total: 1_204,
    users: 980,
    points: 100,
    days: 0.2,
  }),
  groupMission(8304, {
    type: 'GREEN_SHOPS',
    name: ['Shop without bags', '購物走塑'],
    description: ['Bring your own bag and show us the receipt.', '自備購物袋並上載收據。'],
    ownTarget: 3,
    target: 500,
    total: 512,
    users: 320,
    points: 50,
  }),
  groupMission(8305, {
    type: 'PHOTO_TAKING',
    name: ['Glass only', '只收玻璃'],
    description: ['Only glass bottles count.', '只計算玻璃樽。'],
    ownTarget: 1,
    target: 300,
    total: 120,
    users: 64,
    points: 20,
    days: -1,
    onlyKind: 10,
  }),
  groupMission(8306, {
    type: 'GENERAL',
    name: ['Our first group mission', '首個團隊任務'],
    description: ['Thank you for being there from the start.', '多謝你從一開始就參與。'],
    ownTarget: 1,
    target: 100,
    total: 100,
    users: 100,
    points: 10,
    days: -8,
  }),
];

/** The missions of a community. Each community gets the same ones, with its own id. */
const communityTargets = [
  groupMission(8401, {
    type: 'PHOTO_TAKING',
    name: ['100 pieces for our community', '社區回收一百件'],
    description: ['Together we empty the bins.', '一起清空回收箱。'],
    ownTarget: 5,
    target: 100,
    total: 40,
    users: 20,
    points: 100,
    days: 20,
    community: true,
  }),
  groupMission(8402, {
    type: 'GREEN_DINING',
    name: ['Our green canteen', '素食飯堂'],
    description: ['One green lunch each.', '每人一頓素食午餐。'],
    ownTarget: 1,
    target: 30,
    total: 32,
    users: 41,
    points: 60,
    days: 6,
    community: true,
  }),
];

const sponsorTargets = [200_000, 400_000, 600_000, 800_000, 1_000_000];
const sponsorPoints = [20, 40, 60, 80, 300];

/** The milestones of the sponsor campaign: five targets for one shared total. */
const sponsorMissions = sponsorTargets.map((target, i) => ({
  ...groupMission(9001 + i, {
    type: 'PHOTO_TAKING',
    name: [`${target / 1000}K bottles together`, `齊收${target / 10_000}萬個樽`],
    description: ['Recycle one bottle to take part.', '回收一個樽即可參與。'],
    ownTarget: 1,
    target,
    total: 612_345,
    users: 5_432,
    points: sponsorPoints[i],
    days: 120,
  }),
}));

/** A new copy for each server, because the totals of the groups change. */
export const seededMissions = () => {
  const lists: Record<string, Mission[]> = structuredClone({
    withoutLevels: [...basicMissions, ...featuredMissions],
    levels: levelMissions,
    groups: groupMissions,
    targets: communityTargets,
    sponsor: sponsorMissions,
  });
  return lists;
};

/** The progress of a member in a mission. */
export type MissionProgress = {
  isCollected: boolean;
  hasJoined: boolean;
  /** How many levels the member has completed. */
  level: number;
  /** Progress towards the next level, or towards the member's own target in a group mission. */
  record: number;
};

/** The member with a long history has a mission in every state. */
export const heavyMissionProgress: Record<number, Partial<MissionProgress>> = {
  8101: { record: 1 },
  8201: { level: 2, record: 14 },
  8202: { level: 1, record: 5 },
  8204: { record: 1 },
  8205: { level: 1, isCollected: true },
  8301: { hasJoined: true, record: 8 },
  8303: { hasJoined: true, record: 2 },
  8304: { hasJoined: true, record: 1 },
  8305: { hasJoined: true },
  8306: { hasJoined: true, record: 1, isCollected: true },
  8401: { hasJoined: true, record: 2 },
  8402: { hasJoined: true, record: 1 },
  ...Object.fromEntries(sponsorMissions.map(({ id }) => [id, { hasJoined: true, record: 1 }])),
};
