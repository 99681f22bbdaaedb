import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState, type ReactElement } from 'react';
import { startTestApp } from '../../../tools/testApp';
import { CollectCommon } from '@/campaigns/components/CollectCommon';
import { MarkDownWithTitleV2, SingleBrandDescription } from '@/campaigns/components/MarkDownWithTitleV2';
import { RewardRow } from '@/campaigns/components/RewardRow';
import * as navigation from '@/core/navigation';
import { createAction } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { i18n } from '@/localisation/i18n';
import * as phone from '@/platform/phone';

jest.mock('@/platform/phone', () => ({ __esModule: true, isIos: false, isAndroid: true, isBrowser: true }));

const renderElement = async (element: ReactElement) => {
  i18n.locale = 'en';
  const test = startTestApp();
  const Root = test.app.start(() => element);
  await render(<Root />);
  return test;
};

const rewards = { points: 10 };
const waiting = { type: 'WAITING_FOR_APPROVAL' } as const;
const approved = { type: 'APPROVED' } as const;
const extra = /Remember to scan the QR code again/;

test.each<[string, Parameters<typeof CollectCommon>[0], (string | RegExp)[]]>([
  [
    'thanks the member for an accepted action',
    { rewards, transaction: approved },
    ['💯 Hurray!', /taking this little step/, 'Collect'],
  ],
  ['has a title and a button even without rewards', { rewards: {}, transaction: {} }, ['💯 Hurray!', 'Collect']],
  ['announces rewards that are under review', { rewards, transaction: waiting }, [/after review/, 'Got it!']],
  [
    'asks for another scan while extra rewards are under review',
    { rewards, transaction: waiting, bonusRewards: true },
    [/after review/, extra, 'Got it!'],
  ],
  [
    'asks for another scan after extra rewards',
    { rewards, transaction: approved, bonusRewards: true },
    [/included/, extra, 'Collect'],
  ],
  [
    'shows first-try rewards before the ordinary ones',
    { firstRewards: { points: 100, rewards, transaction: approved } },
    ['🎉 First Try!', 'Collect'],
  ],
  [
    'says that the coupons are sold out',
    { rewards: { points: 10, coupons: 0 } },
    ['Sorry!', 'The coupons are sold out', 'Collect'],
  ],
])('the reward popup %s', async (_, props, words) => {
  await renderElement(<CollectCommon {...props} />);
  words.forEach((text) => expect(screen.getByText(text)).toBeOnTheScreen());
});

test('collecting the ordinary rewards ends the extra-rewards campaign; first-try rewards do not', async () => {
  const after = jest.fn();
  const first = await renderElement(
    <CollectCommon firstRewards={{ rewards, transaction: approved }} bonusRewards firstButtonAction={after} />,
  );
  await fireEvent.press(screen.getByText('Collect'));
  expect([first.newActions(), after.mock.calls.length]).toEqual([['campaignDetail/clearFirstTryRewards'], 0]);

  const ordinary = await renderElement(<CollectCommon rewards={rewards} bonusRewards firstButtonAction={after} />);
  await fireEvent.press(screen.getByText('Collect'));
  expect(ordinary.newActions()).toEqual(['campaignDetail/resetReward', 'extraRewardsCampaign/clearState']);
  expect(after).toHaveBeenCalledTimes(1);
});

test('on iOS, the next rewards are shown only after the previous popup has closed', async () => {
  jest.replaceProperty(phone, 'isIos', true);
  const first = { points: 100, rewards, transaction: approved };
  await renderElement(<CollectCommon firstRewards={first} />);
  const popup = screen.root!;
  await fireEvent.press(screen.getByText('Collect'));
  expect(screen.queryByText('Collect')).toBeNull();
  await act(() => popup.props.onDismiss());
  expect(screen.getByText('Collect')).toBeOnTheScreen();
});

test('a reward that can grow has its plus sign at the end', async () => {
  await renderElement(<RewardRow pointRewardText="1,234+" couponRewardText="X 2" carbonRewardText="1.5+kg" />);
  expect(screen.root).toHaveTextContent('1,234+X 21.5kg+');
});

test('a long description of a partner is shortened until the member presses "Read more"', async () => {
  await renderElement(<SingleBrandDescription description="About us" />);
  const layOut = (height: number) =>
    fireEvent(screen.getByTestId('partnerText'), 'layout', { nativeEvent: { layout: { height } } });
  await layOut(20);
  expect(screen.queryByText('Read more')).toBeNull();
  await layOut(1000);
  await fireEvent.press(screen.getByText('Read more'));
  await layOut(1000);
  expect(screen.queryByText('Read more')).toBeNull();
});

test('a section opens and closes by a tap, and when its `open` prop changes', async () => {
  const Host = () => {
    const [open, setOpen] = useState<boolean | null>(null);
    return (
      <>
        <MarkDownWithTitleV2 shown title="Terms" content="Be kind" defaultClose open={open} afterToggle={setOpen} />
        <BaseText onPress={() => setOpen(false)}>Close</BaseText>
      </>
    );
  };
  await renderElement(<Host />);
  const section = screen.getByRole('button');
  expect(section).toBeCollapsed();
  await fireEvent.press(section);
  expect(section).toBeExpanded();
  await fireEvent.press(screen.getByText('Close'));
  expect(section).toBeCollapsed();
});

test('a single partner with stores has a button that opens them', async () => {
  const opened = jest.spyOn(navigation, 'navigate').mockImplementation(() => undefined);
  const Stack = createStackNavigator();
  const Host = () => (
    <MarkDownWithTitleV2 shown campaignType="EARNING_CAMPAIGN" allBrands={[{ id: 12, name: 'Cafe Leaf' }]} />
  );
  const { actions, dispatch, state } = await renderElement(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Host" component={Host} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  expect(actions[0]).toMatchObject({
    type: 'discover/getBrandRelatedStores',
    payload: { brandId: 12, isBrandInfo: true },
  });
  const receiveStores = (brandInfoRelatedId: number) =>
    act(() => dispatch(createAction('discover/updateState')({ brandInfoRelatedId, brandInfoHasRelatedStores: true })));
  // A response about the partner of another campaign.
  await receiveStores(99);
  expect(screen.queryByText('Find Locations')).toBeNull();
  await receiveStores(12);
  await fireEvent.press(screen.getByText('Find Locations'));
  expect(state().discover).toMatchObject({ filterType: 'Brand', filterKeys: { brand: [12] }, brand: { id: 12 } });
  expect(opened).toHaveBeenCalledWith('LocationFilterResult');
});
