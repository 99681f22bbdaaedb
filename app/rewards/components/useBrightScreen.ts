import { useEffect } from 'react';
import { ErrorReportFeatureTag, logMessage } from '@/core/errorReports';
import { getBrightness, restoreBrightness, setBrightness } from '@/platform/brightness';

const brightLevel = 0.9;

const logFailure = (when: string) => () =>
  logMessage(`Unable to set brightness (${when})`, { tags: { feature: ErrorReportFeatureTag.coupon } });

/** The latest change. The next one waits for it: otherwise it could save the bright level as the member's own. */
let lastChange: Promise<unknown> = Promise.resolve();

/** Makes the screen bright, so that a code can be scanned, and restores the member's own level afterwards. */
export const useBrightScreen = (isOn: boolean): void => {
  useEffect(() => {
    if (!isOn) return;
    const ownLevel = lastChange.then(getBrightness).catch(() => 0.5);
    lastChange = ownLevel.then(() => setBrightness(brightLevel)).catch(logFailure('didMount'));
    return () => {
      lastChange = lastChange.then(async () => restoreBrightness(await ownLevel)).catch(logFailure('willUnmount'));
    };
  }, [isOn]);
};
