import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { startTestApp } from '../../../tools/testApp';
import { ScannerBarcodeSelectStore } from '@/barcode/screens/ScannerBarcodeSelectStore';
import { i18n } from '@/localisation/i18n';

const edges = { top: 0, right: 0, bottom: 0, left: 0, x: 0, y: 0, width: 375, height: 667 };

const renderScreen = async (stocks: (number | undefined)[]) => {
  i18n.locale = 'en';
  const applicableStores = stocks.map((stock, id) => ({ id: id + 1, name: `Store ${id + 1}`, stock }));
  const test = startTestApp({ barcode: { applicableStores, showNotificationPrompt: false } });
  const params = { barcodeRecordId: 7, couponSetId: 55, quantity: 3 };
  const Root = test.app.start(() => (
    <SafeAreaProvider initialMetrics={{ frame: edges, insets: edges }}>
      <ScannerBarcodeSelectStore route={{ name: 'ScannerBarcodeSelectStore', params }} />
    </SafeAreaProvider>
  ));
  const { unmount } = await render(<Root />);
  return { ...test, leave: () => act(unmount) };
};

test('only a store with more coupons than were won can be chosen, and the chosen one is sent', async () => {
  const { actions, newActions, leave } = await renderScreen([3, 4, undefined, 9]);
  expect(screen.getAllByRole('radio').map(({ props }) => props.accessibilityState?.disabled ?? false)).toEqual([
    true,
    false,
    true,
    false,
  ]);
  await fireEvent.press(screen.getByText('Store 2'));
  await fireEvent.press(screen.getByText('Store 4'));
  await fireEvent.press(screen.getByText('Confirm'));
  expect(actions.find(({ type }) => type === 'barcode/redeemCoupon')?.payload).toMatchObject({ storeId: 4 });
  newActions();
  await leave();
  expect(newActions()).not.toContain('barcode/skipCoupon');
});

test('closing the list skips a coupon that no store has enough of', async () => {
  const { newActions, leave } = await renderScreen([3, 1]);
  await leave();
  expect(newActions()).toContain('barcode/skipCoupon');
});
