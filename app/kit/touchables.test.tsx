import { fireEvent, render, screen } from '@testing-library/react-native';
import { BaseText } from '@/kit/BaseText';
import { TouchableOpacity } from '@/kit/touchables';
import { dropSecondTap, dropsTap } from '@/platform/secondTap';

jest.mock('@/platform/phone', () => ({ isAndroid: true, isBrowser: false }));
// Their stand-ins are built otherwise.
jest.unmock('react-native-gesture-handler/lib/module/components/touchables');
jest.unmock('react-native-gesture-handler/lib/module/components/GestureButtons');

test("Android's own buttons leave out the tap that was dropped, and hear a screen reader, which presses without one", async () => {
  const onPress = jest.fn();
  await render(
    <TouchableOpacity onPress={onPress} style={{ position: 'absolute' }}>
      <BaseText>Collect</BaseText>
    </TouchableOpacity>,
  );
  // No other view around it, which would have no size.
  expect(screen.root?.props.style).toEqual({ position: 'absolute' });
  dropSecondTap();
  dropsTap({ contains: () => false }, true);
  await fireEvent.press(screen.getByText('Collect'));
  expect(onPress).not.toHaveBeenCalled();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 1000);
  await fireEvent.press(screen.getByText('Collect'));
  expect(onPress).toHaveBeenCalledTimes(1);
  clock.mockRestore();
});
