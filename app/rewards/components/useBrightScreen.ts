import { useEffect } from 'react';
import { ErrorReportFeatureTag, logMessage } from '@/core/errorReports';
import { getBrightness, restoreBrightness, setBrightness } from '@/platform/brightness';

const brightLevel = 0.9;

const tell = (when: string) => () =>
  logMessage(`Unable to set brightness (${when})`, { tags: { feature: ErrorReportFeatureTag.coupon } });

/** One after the other: a phone does all at once, and would take the bright level for the member's own. */
let last: Promise<unknown> = Promise.resolve();

/** Lights the screen up for a till's reader, and puts the member's own level back. */
export const useBrightScreen = (isOn: boolean): void => {
  useEffect(() => {
    if (!isOn) return;
    const before = last.then(getBrightness).catch(() => 0.5);
    last = before.then(() => setBrightness(brightLevel)).catch(tell('didMount'));
    return () => {
      last = last.then(async () => restoreBrightness(await before)).catch(tell('willUnmount'));
    };
  }, [isOn]);
};
