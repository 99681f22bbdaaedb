import { dateFromNow, memberOf, refuse, type Api, type SharedState } from './helpers.ts';
import { addActivity } from './history.ts';

// Steps, railway rides and the Octopus card that records them. The distances of the levels are in kilometres.

export const ridesSettings = {
  level_1_points: 50,
  level_1_carbon_savings: 500,
  level_1_distance: 50,
  level_2_points: 100,
  level_2_carbon_savings: 1000,
  level_2_distance: 100,
  level_3_points: 150,
  level_3_carbon_savings: 1500,
  level_3_distance: 200,
  level_4_points: 200,
  level_4_carbon_savings: 2000,
  level_4_distance: 300,
  level_5_points: 300,
  level_5_carbon_savings: 3000,
  level_5_distance: 500,
  level_6_extra_points: 20,
  level_6_extra_carbon_savings: 1000,
  level_6_extra_distance: 50,
  afc_campaign_id: 30,
};

export const steps = (api: Api, { members }: SharedState) => {
  // The app sends one total for the time since Sunday or since the last sign-in, whichever is later.
  api.post('/customers/:uid/steps', async (c) => {
    const { customer } = memberOf(c);
    const { step, start_date, end_date } = await c.req.json();
    Object.assign(customer, { total_weekly_steps: step, last_valid_step_record: { start_date, end_date } });
    return c.json({}, 201);
  });

  api.get('/afc/global-settings', (c) => c.json(ridesSettings));

  api.post('/afc/bind-octopus-id-v2', async (c) => {
    const { customer } = memberOf(c);
    const card = new URLSearchParams(await c.req.text()).get('octopus_id');
    if (card && members.some((other) => other.customer !== customer && other.customer.octopus_id === card)) {
      refuse(400, 'This Octopus card is linked to another customer.');
    }
    // A newly linked card already has some rides in this month.
    if (card) Object.assign(customer, { octopus_id: card, current_month_distance: 65_000 });
    customer.agreed_terms_and_condition_date = new Date().toISOString();
    return c.json(customer);
  });
  api.get('/afc/unbind-octopus-id', (c) => c.json(Object.assign(memberOf(c).customer, { octopus_id: null })));
  api.post('/afc/view-linkage-page', (c) =>
    c.json(Object.assign(memberOf(c).customer, { has_viewed_linkage_page: true })),
  );

  api.get('/afc/collect-points-for-user', (c) => {
    const member = memberOf(c);
    const distance = Number(member.customer.current_month_distance ?? 0) / 1000;
    const levels = ([5, 4, 3, 2, 1] as const).filter((level) => distance >= ridesSettings[`level_${level}_distance`]);
    if (!levels.length || member.customer.is_reward_collected) return refuse(400, 'There is no reward to collect.');
    const [level] = levels;
    const points = ridesSettings[`level_${level}_points`];
    const carbon = ridesSettings[`level_${level}_carbon_savings`];
    member.customer.is_reward_collected = true;
    const month = dateFromNow(0);
    addActivity(member, {
      type: 'CUSTOMER_REWARD_EARNED',
      points,
      carbon,
      content: { transaction_type: 'OCTOPUS_TRANSPORT', status: 'APPROVED', remarks: `rides,${level},${month}` },
    });
    return c.json({ afc_total_points: points, afc_total_carbon_saving: carbon, popup_status: true });
  });
};
