import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { startTestApp } from '../../tools/testApp';
import type { Routes } from '@/core/navigation';
import { CustomPopupView } from '@/kit/CustomPopupView';
import { CustomRewardPopup } from '@/kit/CustomRewardPopup';
import { UseCountUp } from '@/kit/UseCountUp';
import { i18n } from '@/localisation/i18n';

const renderPopup = async (element: React.ReactElement) => {
  i18n.locale = 'en';
  const Root = startTestApp().app.start(() => element);
  await render(<Root />);
};

test('a popup is hidden before the callback of its button runs', async () => {
  const seen: unknown[] = [];
  const recordQuestion = () => seen.push(screen.queryByText('Leave now?'));
  await renderPopup(
    <CustomPopupView
      route={{ params: { title: 'Leave now?', firstButtonText: 'Got it!', firstButtonOnPress: recordQuestion } }}
    />,
  );
  await fireEvent.press(screen.getByText('Got it!'));
  expect(seen).toEqual([null]);
});

test.each<[NonNullable<Routes['CustomRewardPopup']>, string]>([
  [{}, ''],
  [{ point: 12345, carbon: 0, coupon: 1 }, '+12,345VI Vovavu+1Coupon(s)'],
  [{ point: null, carbon: '0' }, '+0Carbon Savings'],
])('the rewards %j show the tiles "%s"', async (rewards, tiles) => {
  await renderPopup(
    <CustomRewardPopup route={{ params: { ...rewards, title: 'Hurray!', firstButtonText: 'Collect' } }} />,
  );
  await waitFor(() => expect(screen.root).toHaveTextContent(`Hurray!${tiles}Collect`), { timeout: 3000 });
});

test('pressing the button twice collects the rewards once', async () => {
  const collect = jest.fn();
  await renderPopup(
    <CustomRewardPopup route={{ params: { firstButtonText: 'Collect', firstButtonAction: collect } }} />,
  );
  await fireEvent.press(screen.getByText('Collect'));
  await fireEvent.press(screen.getByText('Collect'));
  expect(collect).toHaveBeenCalledTimes(1);
});

test.each([
  [{ count: 300 }, ['0', '0', '20', '40'], '300'],
  [{ count: 2.4, extraText: 'kg' }, ['0kg', '0.0kg', '0.2kg', '0.3kg'], '2.4kg'],
  [{ count: 0, defaultCount: '-', extraText: 'g' }, ['-g', '-g', '-g', '-g'], '-g'],
])('a counter with the props %j first shows %j and ends at %s', async (props, first, last) => {
  const complete = jest.fn();
  await renderPopup(<UseCountUp {...props} changeComplete={complete} />);
  for (const [step, text] of first.entries()) {
    expect(screen.root).toHaveTextContent(text);
    await act(() => jest.advanceTimersByTime(step ? 10 : 510));
  }
  expect(complete).not.toHaveBeenCalled();
  for (let step = first.length; step < 16; step++) await act(() => jest.advanceTimersByTime(10));
  expect(screen.root).toHaveTextContent(last);
  expect(complete).toHaveBeenCalledTimes(1);
});
