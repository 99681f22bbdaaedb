import { render, screen } from '@testing-library/react-native';
import { startTestApp } from '../../../tools/testApp';
import type { ServerCampaign } from '@/campaigns/records/campaign';
import { getCampaign } from '@/campaigns/records/card';
import { StoreCampaignCard } from '@/discovery/components/StoreCampaignCard';

test.each([
  ['QR_CODE_SCANNING', 2, '100', '2'],
  ['PHOTO_TAKING', 2, '100+', '2+'],
  ['WATER_FILLING', 0, '100', ''],
])(
  'the card of a %s campaign with %d coupons shows "%s" points and "%s" coupons',
  async (type, number_of_coupons, points, coupons) => {
    const rule = { type, number_of_points: 100, number_of_coupons };
    const record = { id: 1, type: 'EARNING_CAMPAIGN', name: 'Refill', earning_campaign_type_earning_rule: rule };
    const campaign = getCampaign(record as ServerCampaign);
    const Root = startTestApp().app.start(() => <StoreCampaignCard campaign={campaign} />);
    await render(<Root />);
    expect(screen.root).toHaveTextContent(`LeaforaRefill${points}${coupons}`);
  },
);
