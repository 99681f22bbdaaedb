import { memberOf, type Api, type Ground } from './answers.ts';

/** Lifetime points from which the two parts of the questionnaire are offered. */
export const profilingPoints = {
  progressive_profiling_lifetime_points: { part1_lifetime_points: 500, part2_lifetime_points: 3000 },
};

const unanswered = {
  green_actions: null,
  interest_features: null,
  where_hear_lf: null,
  others_specify: null,
  home_district: null,
  work_district: null,
  part1_popup: null,
  reward_types: null,
  green_info_types: null,
  total_monthly_spending: null,
  vegetarian_types: null,
  survey_participants: null,
  part2_complete: false,
  part2_popup: null,
  show_dot: null,
};

export const onboarding = (api: Api, _ground: Ground) => {
  const answers = new Map<string, typeof unanswered>();

  api.put('/customers/progressive_profiling/:uid', async (c) => {
    const { uid } = memberOf(c);
    const { fromProfiling, ...given } = await c.req.json();
    const record = { ...unanswered, ...answers.get(uid), ...given };
    record.part2_complete = record.survey_participants !== null;
    answers.set(uid, record);
    return c.json(record);
  });
  api.get('/customers/progressive_profiling_lifetime_points', (c) => c.json(profilingPoints));
};
