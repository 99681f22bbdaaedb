import {
  BRISEL_PHASE_END,
  BRISEL_PHASE_ONE,
  BRISEL_PHASE_ONE_DEEPLINK,
  BRISEL_PHASE_TWO,
  BRISEL_PHASE_TWO_DEEPLINK,
  BRISEL_PHASE_WRAP_END,
  BRISEL_PHASE_WRAP_START,
  BUCKET_URL,
} from '@/core/configuration';

export const BRISEL_STAGE = {
  PHASE_ONE: 'phaseOne',
  PHASE_TWO: 'phaseTwo',
  PHASE_WRAP: 'phaseWrap',
  PHASE_END: 'phaseEnd',
  NOT_ELIGIBLE: 'notEligible',
} as const;
export type BriselStage = (typeof BRISEL_STAGE)[keyof typeof BRISEL_STAGE];

/**
 * Uses the phone's clock. A date that is missing from the build counts as passed, except for `BRISEL_PHASE_END`:
 * without it, the last stage does not end.
 */
export const currentBriselStage = (now = Date.now()): BriselStage => {
  const isBefore = (date?: string) => now < Date.parse(date ?? '');
  if (isBefore(BRISEL_PHASE_ONE) || now > Date.parse(BRISEL_PHASE_END ?? '')) return BRISEL_STAGE.NOT_ELIGIBLE;
  if (isBefore(BRISEL_PHASE_TWO)) return BRISEL_STAGE.PHASE_ONE;
  if (isBefore(BRISEL_PHASE_WRAP_START)) return BRISEL_STAGE.PHASE_TWO;
  return isBefore(BRISEL_PHASE_WRAP_END) ? BRISEL_STAGE.PHASE_WRAP : BRISEL_STAGE.PHASE_END;
};

/** The deep link into the sponsor's app, where members bind their account. */
export const sponsorAppLink = (): string | undefined =>
  Date.now() < Date.parse(BRISEL_PHASE_TWO ?? '') ? BRISEL_PHASE_ONE_DEEPLINK : BRISEL_PHASE_TWO_DEEPLINK;

export const BRISEL_TAB = [{ name: 'overview' }, { name: 'green_actions' }, { name: 'relay_challenge' }] as const;

export const S3_BRISEL_PATH = `${BUCKET_URL}/brisel/`;

/** The heights of the campaign's pictures. All are 375 wide. */
const [square, poster, tall] = [375, 500, 667];
type OverviewPicture = { name: string; height: { en: number; zh: number } };
const phaseOne: OverviewPicture[] = [
  { name: 'overview_phase1_02', height: { en: poster, zh: tall } },
  { name: 'overview_phase1_03', height: { en: tall, zh: poster } },
  { name: 'overview_phase1_04', height: { en: tall, zh: poster } },
];
const laterPhases: OverviewPicture[] = [
  { name: 'overview_phase2_02', height: { en: tall, zh: poster } },
  { name: 'overview_phase2_03', height: { en: square, zh: poster } },
  { name: 'overview_phase2_04', height: { en: tall, zh: poster } },
];
/** Shown to members who have not bound their account yet. */
export const bindingPicture: OverviewPicture = { name: 'overview_phase1_05', height: { en: square, zh: square } };
export const overviewPictures = (stage: BriselStage) => (stage === BRISEL_STAGE.PHASE_ONE ? phaseOne : laterPhases);

export type MilestoneState = 'reached' | 'reaching' | 'unreached';
const milestoneStep = 200_000;

/** Only one milestone is in progress at a time. It starts at the target of the previous one. */
export const milestoneState = (index: number, total: number, target: number): MilestoneState => {
  if (total >= target) return 'reached';
  return total >= index * milestoneStep ? 'reaching' : 'unreached';
};
