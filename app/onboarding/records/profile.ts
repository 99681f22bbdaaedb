import type { RootState } from '@/core/store';

/** The server's record of the questionnaire. A question without an answer is null or missing. */
export type ServerProfile = {
  /** The names of the chosen options, with commas. The features and the reward types have the same format. */
  green_actions: string | null;
  interest_features: string | null;
  where_hear_lf: string | null;
  others_specify: string | null;
  home_district: number | null;
  work_district: number | null;
  /** The invitation to this part has been shown. */
  part1_popup: boolean | null;
  reward_types: string | null;
  green_info_types: string | null;
  total_monthly_spending: string | null;
  vegetarian_types: string | null;
  survey_participants: boolean | null;
  part2_complete: boolean | null;
  part2_popup: boolean | null;
  show_dot: boolean | null;
};
type Answered = Partial<ServerProfile> | null | undefined;

export type ServerLifetimePoints = {
  progressive_profiling_lifetime_points?: { part1_lifetime_points?: number; part2_lifetime_points?: number };
};

const isPartOneComplete = (record: Answered): boolean => {
  const { green_actions, interest_features, where_hear_lf, others_specify, home_district, work_district } =
    record ?? {};
  const needed = [green_actions, interest_features, where_hear_lf, home_district, work_district];
  if (where_hear_lf === 'OTHERS') needed.push(others_specify);
  return needed.every((answer) => answer != null);
};

export const parseProgressive = (record: Answered) => ({
  greenActions: record?.green_actions ?? null,
  interestFeatures: record?.interest_features ?? null,
  whereHearLf: record?.where_hear_lf ?? null,
  othersSpecify: record?.others_specify ?? null,
  homeDistrict: record?.home_district ?? null,
  workDistrict: record?.work_district ?? null,
  partOneComplete: isPartOneComplete(record) as boolean | null,
  partOnePopup: record?.part1_popup ?? null,
  rewardTypes: record?.reward_types ?? null,
  greenInfoTypes: record?.green_info_types ?? null,
  totalMonthlySpending: record?.total_monthly_spending ?? null,
  vegetarianTypes: record?.vegetarian_types ?? null,
  surveyParticipants: record?.survey_participants ?? null,
  partTwoComplete: record?.part2_complete ?? null,
  partTwoPopup: record?.part2_popup ?? null,
  showDot: record?.show_dot ?? null,
});

export type Answers = ReturnType<typeof parseProgressive>;

/** The page of the first question without an answer, counted within its part. Null if there is none. */
export const getScrollToIndex = (record: Answered): number | null => {
  if (!record) return 0;
  const { where_hear_lf, others_specify, survey_participants } = record;
  const partOne = [
    record.green_actions,
    record.interest_features,
    where_hear_lf === 'OTHERS' ? others_specify : where_hear_lf,
    record.home_district && record.work_district,
  ];
  const partTwo = [
    record.reward_types,
    record.green_info_types,
    record.total_monthly_spending,
    record.vegetarian_types,
    typeof survey_participants === 'boolean',
  ];
  for (const part of [partOne, partTwo]) {
    const missing = part.findIndex((answer) => !answer);
    if (missing >= 0) return missing;
  }
  return null;
};

/** The points that each part requires. Without a number, no amount of points unlocks the part. */
export const parseLifetimePoints = (data: ServerLifetimePoints) => {
  const { part1_lifetime_points, part2_lifetime_points } = data.progressive_profiling_lifetime_points ?? {};
  return {
    partOneLifetimePoints: part1_lifetime_points || null,
    partTwoLifetimePoints: part2_lifetime_points || null,
  };
};

export type Profile = Answers & ReturnType<typeof parseLifetimePoints>;
type Member = Pick<RootState['users'], 'totalPointsEarned' | 'userInfo'>;

const hasEarned = ({ totalPointsEarned }: Member, points: number | null) =>
  points !== null && totalPointsEarned >= points;

/** The part to invite the member to, if one is due. Null in `partOnePopup` or `partTwoPopup` counts as invited. */
export const partToInviteTo = (profile: Profile, member: Member): 1 | 2 | undefined => {
  const { partOneComplete, partOnePopup, partTwoComplete, partTwoPopup } = profile;
  if (!partOneComplete) {
    return partOnePopup === false && hasEarned(member, profile.partOneLifetimePoints) ? 1 : undefined;
  }
  const isDue = !partTwoComplete && partTwoPopup === false && hasEarned(member, profile.partTwoLifetimePoints);
  return isDue ? 2 : undefined;
};

/** The profile tab offers the questionnaire at once to members who joined after this date. */
const offeredFromTheStart = new Date(2023, 4, 21);

/** Whether the profile tab offers the questionnaire. */
export const isProfileOffered = (profile: Profile, member: Member): boolean => {
  const { partOneComplete, partOnePopup, partTwoComplete, partTwoPopup } = profile;
  const { creationDate } = member.userInfo;
  if (partTwoPopup && partTwoComplete === false && hasEarned(member, profile.partTwoLifetimePoints)) return true;
  if (partOneComplete !== false) return false;
  return (
    (!!partOnePopup && hasEarned(member, profile.partOneLifetimePoints)) ||
    (!!creationDate && new Date(creationDate) > offeredFromTheStart)
  );
};

/**
 * Whether enough data has loaded for `isProfileOffered`. If the member was invited to a part and has not finished it,
 * this includes their points.
 */
export const isOfferKnown = (profile: Profile, { userInfo, totalPointsEarned }: Member): boolean => {
  const { partOneComplete, partOnePopup, partTwoComplete, partTwoPopup } = profile;
  if (partOneComplete === null || !userInfo.id) return false;
  const needsPoints = (partOnePopup && !partOneComplete) || (partTwoPopup && partTwoComplete === false);
  return !needsPoints || (totalPointsEarned > 0 && !!(profile.partOneLifetimePoints || profile.partTwoLifetimePoints));
};
