import { useEffect } from 'react';
import { ErrorReportFeatureTag, logMessage } from '@/core/errorReports';
import { getBrightness, restoreBrightness, setBrightness } from '@/platform/brightness';

const brightLevel = 0.9;

const tell = (when: string) => () =>
  logMessage(`Unable to set brightness (${when})`, { tags: { feature: ErrorReportFeatureTag.coupon } });

/** Lights the screen up for a till's reader, and puts the member's own level back. */
export const useBrightScreen = (isOn: boolean): void => {
  useEffect(() => {
    if (!isOn) return;
    let before = 0.5;
    getBrightness().then(
      (level) => (before = level),
      () => undefined,
    );
    setBrightness(brightLevel).catch(tell('didMount'));
    return () => void restoreBrightness(before).catch(tell('willUnmount'));
  }, [isOn]);
};
