import { inChinese, memberOf, page, refuse, type Api, type Ground } from './answers.ts';
import { addActivity } from './points.ts';

type Status = 'PENDING' | 'READY_COLLECT' | 'COLLECTED';

// A basic mission is done by one thing that a member does in the app: its trigger.
const basicMissions = (
  [
    ['MISSION_LIST', 'Open the mission list', '打開任務清單', 10],
    ['READ_EARN_TOTURIAL', 'Learn how to earn points', '了解賺分方法', 10],
    ['RECYCLING_TIPS', 'Read our recycling tips', '閱讀回收小貼士', 10],
    ['RECYCLING_GUIDE', 'Look at the recycling guide', '查看回收指南', 10],
    ['VIEW_ACHIEVEMENTS', 'See what you have achieved', '查看你的成就', 10],
    ['FACEBOOK', 'Visit our Facebook page', '瀏覽我們的 Facebook 專頁', 20],
    ['REPORTING_LOCATION', 'Tell us about a location', '向我們報告地點資料', 20],
    ['STEPS', 'Count your steps', '開始計算步數', 30],
    ['LINK_OCTOPUS', 'Link your Octopus card', '連結你的八達通', 50],
  ] as const
).map(([trigger, name, chineseName, points], i) => ({
  id: 8001 + i,
  category: 'ONBOARDING',
  name,
  icon_type: trigger,
  trigger_page_type: trigger,
  reward_points: points,
  reward_coupon_quantity: 0,
  start_date: '2024-01-01T00:00:00+08:00',
  end_date: '2030-12-31T23:59:59+08:00',
  last_modified_date: '2026-12-01T10:00:00+08:00',
  expired: false,
  is_active: true,
  translations: inChinese({ name: chineseName }),
}));

export const missions = (api: Api, _ground: Ground) => {
  const statuses = new Map<string, Status>();
  const statusOf = (uid: string, id: number): Status => statuses.get(`${uid}/${id}`) ?? 'PENDING';
  const missionsOf = (uid: string) =>
    basicMissions.map((mission) => ({ ...mission, mission_paticipation_status: statusOf(uid, mission.id) }));

  api.get('/customers/:uid/missions_v2', (c) => {
    const { uid } = memberOf(c);
    return page(c, c.req.query('filter[category_in]') === 'ONBOARDING' ? missionsOf(uid) : []);
  });

  // The app reports a trigger each time its page is reached, also when the completion popup closes over it: only the
  // first report may count.
  api.post('/customers/:uid/mission_complete', async (c) => {
    const { uid } = memberOf(c);
    const { trigger_page } = await c.req.json();
    const mission = missionsOf(uid).find(({ trigger_page_type }) => trigger_page_type === trigger_page);
    if (mission?.mission_paticipation_status !== 'PENDING') refuse(400, 'This mission cannot be completed.');
    statuses.set(`${uid}/${mission!.id}`, 'READY_COLLECT');
    return c.json({});
  });

  api.post('/customers/:uid/mission_collect', async (c) => {
    const member = memberOf(c);
    const { mission: id } = await c.req.json();
    const mission = basicMissions.find((known) => known.id === id);
    if (!mission || statusOf(member.uid, id) !== 'READY_COLLECT')
      return refuse(400, 'This mission has nothing to collect.');
    statuses.set(`${member.uid}/${id}`, 'COLLECTED');
    addActivity(member, {
      type: 'CUSTOMER_REWARD_EARNED',
      points: mission.reward_points,
      content: {
        transaction_type: 'MISSION',
        status: 'APPROVED',
        name_en: mission.name,
        name_tc: mission.translations[0].name,
        mission_category: mission.category,
      },
    });
    return c.json({ rewards: { points: mission.reward_points } });
  });
};
