import { useEffect } from 'react';
import { ErrorReportFeatureTag, logMessage } from '@/core/errorReports';
import { getBrightness, restoreBrightness, setBrightness } from '@/platform/brightness';

const brightLevel = 0.9;

const logFailure = (when: string) => () =>
  logMessage(`Unable to set brightness (${when})`, { tags: { feature: ErrorReportFeatureTag.coupon } });

/** The last change. The next one waits for it, because it could otherwise save the bright level as the member's own. */
let last: Promise<unknown> = Promise.resolve();

/** Makes the screen bright, so that a code can be scanned, and restores the member's own level afterwards. */
export const useBrightScreen = (isOn: boolean): void => {
  useEffect(() => {
    if (!isOn) return;
    const before = last.then(getBrightness).catch(() => 0.5);
    last = before.then(() => setBrightness(brightLevel)).catch(logFailure('didMount'));
    return () => {
      last = last.then(async () => restoreBrightness(await before)).catch(logFailure('willUnmount'));
    };
  }, [isOn]);
};
