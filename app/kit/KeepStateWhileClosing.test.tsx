import { useNavigation } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { startTestApp } from '../../tools/testApp';
import { createAction, useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { KeepStateWhileClosing } from '@/kit/KeepStateWhileClosing';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: jest.fn(),
}));

const Name = () => <BaseText>{useStore((state) => state.users.displayName)}</BaseText>;

test('a page that slides away still shows its data, although its models have already been reset', async () => {
  const { app, dispatch, state } = startTestApp({ users: { displayName: 'Ada' } });
  const rename = (displayName: string) => dispatch(createAction('users/updateState')({ displayName }));
  const addListener = jest.fn();
  jest.mocked(useNavigation).mockReturnValue({ addListener });
  const Root = app.start(() => (
    <KeepStateWhileClosing onLeave={() => rename('')}>
      <Name />
    </KeepStateWhileClosing>
  ));
  await render(<Root />);
  await act(() => rename('Bo'));
  expect(screen.getByText('Bo')).toBeOnTheScreen();
  await act(() => addListener.mock.calls[0][1]());
  expect([!!screen.queryByText('Bo'), state().users.displayName]).toEqual([true, '']);
});
