import { memberOf, page, refuse, type Api, type SharedState } from './helpers.ts';
import { addActivity, missionTypeOf, piecesOf, recyclables } from './history.ts';
import type { Member } from './members.ts';
import { heavyMissionProgress, seededMissions, type Mission, type MissionProgress } from './missionRecords.ts';

type Status = 'COMMING' | 'PENDING' | 'READY_COLLECT' | 'COLLECTED';

/** The share of each kind in everything that a group has recycled. */
const shares: Record<keyof typeof recyclables, number> = {
  beverage_plastic_bottles: 0.52,
  personal_care_plastic_bottles: 0.06,
  aluminium_cans: 0.27,
  beverage_cartons: 0.15,
  glass_bottles: 0,
  takeaway_containers: 0,
};

const targetOf = ({ habitual_levels: levels }: Mission, { level }: MissionProgress): number =>
  levels?.[level]?.recycling_items ?? levels?.[level]?.joined_times ?? Infinity;

export const missions = (api: Api, { members, now }: SharedState) => {
  const { withoutLevels, levels, groups, targets, sponsor } = seededMissions();
  const all = [...withoutLevels, ...levels, ...groups, ...targets, ...sponsor];
  const find = (id: unknown): Mission => all.find((mission) => mission.id === Number(id)) ?? refuse(404, 'Not found.');

  /** How often the member has done what the mission counts. */
  const countOf = ({ activities, customer }: Member, mission: Mission): number => {
    const { mission_earning_type: type, link_to_campaign: campaign, secondary_type_limit: kind } = mission;
    if (type === 'MEMBER_REFERRAL') return members.filter((other) => other.customer.referrer === customer.id).length;
    if (type === 'PHOTO_TAKING') return activities.reduce((sum, row) => sum + piecesOf(row, kind), 0);
    return activities.filter((row) => (type ? missionTypeOf(row) === type : row.log_info.campaign_id === campaign))
      .length;
  };

  /** `counted` is the result of `countOf` at the last call of `progressOf`. */
  const progressByKey = new Map<string, MissionProgress & { counted: number }>();
  const keyOf = (member: Member, mission: Mission) => `${member.uid}/${mission.id}`;
  const noProgress = { isCollected: false, hasJoined: false, level: 0, record: 0, counted: 0 };
  for (const member of members) {
    for (const mission of all) {
      // The seeded progress already includes the seeded history.
      const seed = member.uid === 'sso-heavy' ? heavyMissionProgress[mission.id] : {};
      progressByKey.set(keyOf(member, mission), { ...noProgress, ...seed, counted: countOf(member, mission) });
    }
  }

  /** The member's progress, including what they have done since the last call. */
  const progressOf = (member: Member, mission: Mission): MissionProgress => {
    const progress = progressByKey.get(keyOf(member, mission)) ?? { ...noProgress };
    progressByKey.set(keyOf(member, mission), progress);
    const count = countOf(member, mission);
    const newCount = count - progress.counted;
    progress.counted = count;
    if (mission.group_total_records === undefined) progress.record += newCount;
    else if (progress.hasJoined) {
      progress.record += newCount;
      mission.group_total_records += newCount;
    }
    return progress;
  };

  const isReady = (mission: Mission, progress: MissionProgress): boolean => {
    const { individual_target: ownTarget, total_target: target = 0, group_total_records: total = 0 } = mission;
    if (mission.habitual_levels) return progress.record >= targetOf(mission, progress);
    return ownTarget === undefined ? progress.record > 0 : progress.record >= ownTarget && total >= target;
  };

  /** The record of a mission, with the member's own progress. */
  const withProgressOf = (member: Member) => (mission: Mission) => {
    // Other members may have added to the total.
    if (mission.total_target) members.forEach((other) => progressOf(other, mission));
    const progress = progressOf(member, mission);
    const status = (): Status => {
      if (progress.isCollected) return 'COLLECTED';
      if (Date.parse(mission.start_date) > now()) return 'COMMING';
      return isReady(mission, progress) ? 'READY_COLLECT' : 'PENDING';
    };
    return {
      ...mission,
      expired: !!mission.end_date && Date.parse(mission.end_date) < now(),
      has_joined_group: progress.hasJoined,
      customer_level: progress.level,
      customer_record: progress.record,
      mission_paticipation_status: status(),
    };
  };

  const statusOrder: Status[] = ['READY_COLLECT', 'PENDING', 'COMMING', 'COLLECTED'];
  const listFor = (member: Member, onlyCategory?: string) =>
    [...withoutLevels, ...levels, ...groups]
      .filter(({ category }) => !onlyCategory || category === onlyCategory)
      .map(withProgressOf(member))
      .sort(
        (a, b) =>
          statusOrder.indexOf(a.mission_paticipation_status) - statusOrder.indexOf(b.mission_paticipation_status),
      );

  api.get('/customers/:uid/missions_v2', (c) => {
    const member = memberOf(c);
    const query = c.req.query();
    if (query['filter[community_only]'] === 'true') {
      const community = Number(query['filter[community]']);
      const own = targets.map(withProgressOf(member)).map((target) => ({ ...target, community }));
      return page(c, own);
    }
    const type = query['filter[mission_earning_type_in]'];
    const list = listFor(member, query['filter[category_in]']);
    return page(c, type ? list.filter(({ mission_earning_type }) => mission_earning_type === type) : list);
  });
  api.get('/customers/:uid/mission_bundle', (c) => {
    const member = memberOf(c);
    return c.json({
      onboarding_missions: listFor(member, 'ONBOARDING'),
      campaign_linked_missions: listFor(member, 'CAMPAIGN_LINKED'),
      habitual_missions: listFor(member, 'HABITUAL'),
      group_missions: listFor(member, 'GROUP'),
    });
  });
  api.get('/customers/kolv_plus_guest_missions_v2', (c) => page(c, sponsor));
  api.get('/customers/:uid/kolv_plus_missions_v2', (c) => page(c, sponsor.map(withProgressOf(memberOf(c)))));

  api.get('/customers/mission_progress', (c) => {
    const member = memberOf(c);
    const count = (category?: string) => {
      const list = listFor(member, category);
      const withStatus = (status: Status) =>
        list.filter(({ mission_paticipation_status }) => mission_paticipation_status === status).length;
      return { list, total: list.length, collected: withStatus('COLLECTED'), ready: withStatus('READY_COLLECT') };
    };
    const everything = count();
    const isOngoing = (mission: (typeof everything.list)[number]) =>
      mission.mission_paticipation_status === 'PENDING' && (mission.has_joined_group || mission.customer_record > 0);
    const [habitual, onboarding, linked] = ['HABITUAL', 'ONBOARDING', 'CAMPAIGN_LINKED'].map(count);
    return c.json({
      total_count: everything.total,
      uncollect_count: everything.total - everything.collected,
      collected_count: everything.collected,
      ongoing: everything.list.filter(isOngoing).length,
      habitual_collected_count: habitual.collected,
      habitual_total_count: habitual.total,
      onboarding_collected_count: onboarding.collected,
      onboarding_total_count: onboarding.total,
      campaign_linked_collected_count: linked.collected,
      campaign_linked_total_count: linked.total,
      mission_ready_collect: everything.ready,
    });
  });

  // The app reports a trigger each time its page is on top, also after the completion popup over it has closed. Only
  // the first report may count.
  api.post('/customers/:uid/mission_complete', async (c) => {
    const member = memberOf(c);
    const { trigger_page } = await c.req.json();
    const mission = withoutLevels.find(({ trigger_page_type }) => trigger_page_type === trigger_page);
    const progress = mission && progressOf(member, mission);
    if (!progress || progress.record > 0) return refuse(400, 'This mission cannot be completed.');
    progress.record = 1;
    return c.json({});
  });

  api.post('/customers/:uid/mission_collect', async (c) => {
    const member = memberOf(c);
    const mission = find((await c.req.json()).mission);
    const progress = progressOf(member, mission);
    if (progress.isCollected || !isReady(mission, progress)) refuse(400, 'This mission has nothing to collect.');
    const level = mission.habitual_levels?.[progress.level];
    if (level) {
      progress.record -= targetOf(mission, progress);
      progress.level += 1;
    }
    progress.isCollected = progress.level === (mission.habitual_levels?.length ?? 0);
    const points = level?.number_of_points ?? mission.reward_points;
    const coupons = level?.reward_coupon_quantity ?? mission.reward_coupon_quantity;
    addActivity(member, {
      type: 'CUSTOMER_REWARD_EARNED',
      points,
      coupons: { quantity: coupons },
      info: level && {
        mission_level_name_en: level.level_name,
        mission_level_name_tc: level.translations[0].level_name,
      },
      content: {
        transaction_type: 'MISSION',
        status: 'APPROVED',
        name_en: mission.name,
        name_tc: mission.translations[0].name,
        mission_category: mission.category,
        mission_earning_type: mission.mission_earning_type,
        mission_level: level && progress.level,
      },
    });
    return c.json({ rewards: { points, coupons, reach_max_level: !!level && progress.isCollected } });
  });

  api.post('/customers/:uid/join_mission', async (c) => {
    const member = memberOf(c);
    const mission = find((await c.req.json()).mission);
    const progress = progressOf(member, mission);
    if (!mission.is_active || progress.hasJoined) refuse(400, 'This mission cannot be joined.');
    progress.hasJoined = true;
    mission.joined_users = (mission.joined_users ?? 0) + 1;
    return c.json({});
  });

  api.post('/missions/:id/mission_transactions_composition', (c) => {
    memberOf(c);
    const { secondary_type_limit: only, group_total_records: total = 0 } = find(c.req.param('id'));
    const parts = Object.entries(recyclables).map(([name, id]) => {
      const share = only ? Number(id === only) : shares[name as keyof typeof recyclables];
      return [name, Math.round(total * share)];
    });
    return c.json(Object.fromEntries(parts));
  });
};
