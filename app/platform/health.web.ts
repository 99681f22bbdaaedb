import { phoneSetting, registerControl, report } from '@/platform/bridge';
import type { DaySteps } from '@/platform/health';
import { getPermission, requestPermission } from '@/platform/permissions.web';

declare module '@/platform/bridge' {
  interface Controls {
    /** `steps` is the number of steps on each day. Whether the app may read them is set in `permissions`. */
    health: { isInstalled: boolean; steps: number };
  }
}

let health = phoneSetting('health', { isInstalled: true, steps: 4200 });
registerControl('health', (next) => {
  health = next;
});

export const openHealthSettings = async (): Promise<void> => report('opened', 'the health service’s settings');

const dayMs = 86_400_000;

export const isHealthInstalled = async (): Promise<boolean> => health.isInstalled;
export const hasHealthAccess = async (): Promise<boolean> =>
  health.isInstalled && (await getPermission('health')) === 'granted';
export const requestHealthAccess = async (): Promise<boolean> =>
  health.isInstalled && (await requestPermission('health')) === 'granted';

export const readDailySteps = async (start: string, end = new Date().toISOString()): Promise<DaySteps[]> => {
  if (!(await hasHealthAccess())) throw new Error('The app has no permission to read steps');
  const days: DaySteps[] = [];
  for (let at = Date.parse(start); at < Date.parse(end); at += dayMs) {
    const until = Math.min(at + dayMs, Date.parse(end));
    days.push({ steps: health.steps, startDate: new Date(at).toISOString(), endDate: new Date(until).toISOString() });
  }
  return days;
};
