import { memberOf, type Api } from './helpers.ts';

/** The app offers each part of the questionnaire to members who have earned this many points in total. */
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
  part1_popup: false,
  reward_types: null,
  green_info_types: null,
  total_monthly_spending: null,
  vegetarian_types: null,
  survey_participants: null,
  part2_complete: false,
  part2_popup: false,
  show_dot: null,
};
type Profile = { [key in keyof typeof unanswered]: string | number | boolean | null };

/** This member has answered the first part, and was invited to the second one. */
const heavy: Profile = {
  ...unanswered,
  green_actions: 'Recycling,Green Dining',
  interest_features: 'Learn about my Carbon Savings',
  where_hear_lf: 'REFERRAL_BY_FRIENDS_FAMILY',
  home_district: 12,
  work_district: 11,
  part1_popup: true,
  part2_popup: true,
};

const partTwo = [
  'reward_types',
  'green_info_types',
  'total_monthly_spending',
  'vegetarian_types',
  'survey_participants',
] as const;

export const onboarding = (api: Api) => {
  const profiles = new Map<string, Profile>([['sso-heavy', heavy]]);

  /** Saves the given answers and returns all of them. To read the answers, the app sends none. */
  api.put('/customers/progressive_profiling/:uid', async (c) => {
    const { uid } = memberOf(c);
    const { fromProfiling, ...answers } = await c.req.json();
    const profile: Profile = { ...unanswered, ...profiles.get(uid), ...answers };
    profile.part2_complete = partTwo.every((question) => profile[question] !== null);
    profiles.set(uid, profile);
    return c.json(profile);
  });
  api.get('/customers/progressive_profiling_lifetime_points', (c) => c.json(profilingPoints));
};
