import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, Platform, Text } from 'react-native';

jest.mock('@/platform/phone', () => ({ isAndroid: true }));

test('on Android the app ends above the keyboard', async () => {
  Platform.OS = 'android';
  const { SafeArea } = jest.requireActual<typeof import('@/platform/safeArea')>('./safeArea');
  await render(
    <SafeArea>
      <Text>field</Text>
    </SafeArea>,
  );
  const app = () => screen.root!;
  await fireEvent(app(), 'layout', { persist: () => undefined, nativeEvent: { layout: { y: 0, height: 800 } } });
  await act(async () => DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { screenY: 500, height: 276 } }));
  expect(app()).toHaveStyle({ paddingBottom: 300 });
  await act(async () => DeviceEventEmitter.emit('keyboardDidHide', null));
  expect(app()).toHaveStyle({ paddingBottom: 0 });
});
