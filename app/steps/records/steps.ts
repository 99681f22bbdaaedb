import { addHours } from 'date-fns/addHours';
import { startOfHour } from 'date-fns/startOfHour';
import { startOfWeek } from 'date-fns/startOfWeek';

/** In metres. */
export const STEP_TO_METERS = 0.68;

export const walkedKilometres = (steps?: number | null): number => ((steps ?? 0) * STEP_TO_METERS) / 1000;

/** Steps count from Sunday. After a sign-in in the same week, they count from the next full hour. */
export const stepStartDate = (loginDate?: string | null): string | null => {
  const signedIn = Date.parse(loginDate ?? '');
  if (Number.isNaN(signedIn)) return null;
  const week = startOfWeek(Date.now());
  return (signedIn < week.getTime() ? week : startOfHour(addHours(signedIn, 1))).toISOString();
};

export const stepEndDate = (): string => new Date().toISOString();

export const getStepsCount = (days: readonly { steps: number }[]): number =>
  Math.round(days.reduce((sum, { steps }) => sum + steps, 0));
