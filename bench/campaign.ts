import { responseTime, renderTime, longestTask, scroll, withPhone } from './browser.ts';
import { fiveRuns, type Measurement } from './figures.ts';

/** A campaign with a description of 5,000 words. */
const campaign = { id: 722, name: 'A hundred rules of recycling', description: 'Details', firstWords: 'Rule 1' };

const open = () =>
  withPhone({ member: 'sso-heavy' }, async ({ page, ready, controlPhone }) => {
    await ready();
    const link = `leafora://campaignDetail?id=${campaign.id}`;
    const rendered = await renderTime(
      page,
      () => controlPhone('link', link),
      'campaignDetail/updateCampaignDetail',
      campaign.name,
    );
    const press = () => page.getByRole('button', { name: campaign.description }).click();
    const opened = await responseTime(page, press, campaign.firstWords);
    const scrolled = await longestTask(page, () => scroll(page, 12_000));
    return { rendered, opened, scrolled };
  });

export const measureCampaign = async (): Promise<Measurement[]> => {
  const runs = await fiveRuns(open);
  const figure = (what: string, name: keyof (typeof runs)[number], limit: number): Measurement => ({
    what: `campaign of 5,000 words: ${what}`,
    runs: runs.map((run) => run[name]),
    limit,
    unit: 'ms',
  });
  return [
    figure('rendered after its data has arrived', 'rendered', 200),
    figure('description opened', 'opened', 200),
    figure('longest task while scrolling', 'scrolled', 50),
  ];
};
