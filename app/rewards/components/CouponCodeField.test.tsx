import { fireEvent, render, screen } from '@testing-library/react-native';
import type { Ref } from 'react';
import { CouponCodeField } from '@/rewards/components/CouponCodeField';

const mockField = { hasFocus: true, isKeyboardOpen: true };
/** Behaves like Android: the keyboard opens when the field gets the focus, but not if it already has it. */
jest.mock('@/kit/BaseText', () => ({
  BaseTextInput: ({ ref }: { ref: Ref<object> }) => {
    jest.requireActual('react').useImperativeHandle(ref, () => ({
      focus: () => mockField.hasFocus || Object.assign(mockField, { hasFocus: true, isKeyboardOpen: true }),
      blur: () => Object.assign(mockField, { hasFocus: false, isKeyboardOpen: false }),
    }));
    return null;
  },
}));

test('after Android’s back button has closed the keyboard, a tap on the PIN opens it again', async () => {
  await render(<CouponCodeField value="" onChangeText={jest.fn()} cellCount={1} error={false} />);
  mockField.isKeyboardOpen = false;
  const cell = screen.root!.queryAll(({ props }) => !!props.onClick)[0];
  await fireEvent.press(cell);
  expect(mockField.isKeyboardOpen).toBe(true);
});
