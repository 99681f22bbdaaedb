import { render, screen } from '@testing-library/react-native';
import { startTestApp } from '../../tools/testApp';
import { HeaderRight } from '@/kit/Headers';
import { i18n } from '@/localisation/i18n';

const renderHeader = async (isLogin: boolean, hasViewedOctopusPage = false, props = {}) => {
  i18n.locale = 'en';
  const { app } = startTestApp({ users: { isLogin, userInfo: { hasViewedOctopusPage } } });
  const Root = app.start(() => <HeaderRight {...props} />);
  await render(<Root />);
  return screen.queryAllByRole('button').map((button) => button.props.accessibilityLabel);
};

test('members see the buttons that the screen asks for, and a dot until they have opened the Octopus page', async () => {
  expect(await renderHeader(false)).toEqual([]);
  expect(await renderHeader(true)).toEqual(['My Octopus', 'My Coupon', 'INBOX']);
  expect(screen.queryByTestId('octopusDot')).toBeTruthy();
  await renderHeader(true, true);
  expect(screen.queryByTestId('octopusDot')).toBeNull();
  expect(await renderHeader(true, false, { showOctopus: false, showInboxMessage: false })).toEqual(['My Coupon']);
});
