import { render, screen } from '@testing-library/react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { startTestApp } from '../../../tools/testApp';
import type { UserInfo } from '@/account/records';
import { HomeHeaderCard } from '@/home/components/HomeHeaderCard';

test.each<[string, UserInfo, string]>([
  ['whose record has not loaded yet', {}, 'Welcome to Leafora!'],
  ['with a name', { id: 7, firstName: 'Ming' }, 'Welcome Back, Ming!'],
  ['without a name', { id: 7 }, 'Welcome Back, !'],
])('the home tab greets a member %s', async (_, userInfo, greeting) => {
  const { app } = startTestApp({ users: { isLogin: true, userInfo }, settings: { language: 'en' } });
  const Root = app.start(() => <HomeHeaderCard />);
  await render(<Root />, { wrapper: GestureHandlerRootView });
  expect(screen.getByText(/^Welcome/)).toHaveTextContent(greeting);
});
