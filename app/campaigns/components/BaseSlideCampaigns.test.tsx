import { act, render, screen } from '@testing-library/react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { startTestApp } from '../../../tools/testApp';
import { BaseSlideCampaigns, type HomeSection } from '@/campaigns/components/BaseSlideCampaigns';
import { getCampaign } from '@/campaigns/records/card';
import { createAction, useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import * as analytics from '@/platform/analytics';

afterEach(() => jest.restoreAllMocks());

test('a hidden carousel logs the impression of a card, but its screen only once the carousel is shown', async () => {
  const sent = jest.spyOn(analytics, 'sendEvent').mockImplementation(() => undefined);
  const logged = () =>
    sent.mock.calls.splice(0).map(([name, fields]) => fields?.screen_name ?? `${name} ${fields?.id}`);
  const Host = ({ shown }: { shown: HomeSection }) => (
    <GestureHandlerRootView>
      <BaseSlideCampaigns
        from="REDEEM_SECTION"
        homeSectionSelected={shown}
        campaignList={useStore((state) => state.campaignList.whatsNewRedeemSection)}
        renderItem={({ item }) => <BaseText>{item.campaignDescription}</BaseText>}
        renderLoadingItem={() => <BaseText>Loading</BaseText>}
      />
    </GestureHandlerRootView>
  );
  const { app, dispatch } = startTestApp();
  const Earn = app.start(() => <Host shown="EARN_SECTION" />);
  const { rerender } = await render(<Earn />);
  screen.getByText('Loading');
  expect(logged()).toEqual([]);

  const whatsNewRedeemSection = [17, 18].map((id) => getCampaign({ id, name: `Tea ${id}`, type: 'COUPON_CAMPAIGN' }));
  await act(() => dispatch(createAction('campaignList/updateState')({ whatsNewRedeemSection })));
  screen.getAllByText('Tea 17');
  expect(logged()).toEqual(['campaign_impression 17']);

  const Redeem = app.start(() => <Host shown="REDEEM_SECTION" />);
  await rerender(<Redeem />);
  expect(logged()).toContain('home/redeem/campaign_list/1st_card');
});
