import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render, screen } from '@testing-library/react-native';
import { BackHandler } from 'react-native';
import { startTestApp, wait } from '../../../tools/testApp';
import { LoginContainer } from '@/account/screens/LoginContainer';
import { navigate, navigationRef } from '@/core/navigation';
import type { WebViewProps } from '@/platform/webView';

let page: WebViewProps;
jest.mock('@/platform/webView', () => ({
  WebView: (props: WebViewProps) => {
    page = props;
    return null;
  },
}));

const Stack = createStackNavigator();
const Empty = () => null;

test('the back key closes the terms, goes back one step, then starts over with the same parameters', async () => {
  const pressed: ((event: never) => boolean | null | undefined)[] = [];
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_, press) => {
    pressed.push(press);
    return { remove: () => void pressed.splice(pressed.indexOf(press), 1) };
  });
  /** Runs the step, then waits until the screens have settled. */
  const settleAfter = (step?: () => unknown) =>
    act(async () => {
      step?.();
      await wait(1000);
    });
  const pressBack = () => settleAfter(() => [...pressed].reverse().some((press) => press(undefined as never)));
  const post = (data: string) => settleAfter(() => page.onMessage?.({ nativeEvent: { data } } as never));
  const Root = startTestApp().app.start(() => (
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator screenOptions={{ animation: 'none', headerShown: false }}>
        <Stack.Screen name="MainNavigator" component={Empty} />
        <Stack.Screen name="Login" component={LoginContainer as never} />
        <Stack.Screen name="CustomWebView" component={Empty} />
      </Stack.Navigator>
    </NavigationContainer>
  ));
  await render(<Root />);
  await settleAfter(() => navigate('Login', { backToHome: true }));
  const firstKey = navigationRef.getCurrentRoute()?.key;

  // `source` must not follow the page's address: a phone would load the page again, and the member would start over.
  const { source } = page;
  await post('window.location.href:https://forms.example/next');
  expect(page).toMatchObject({ source, scrollEnabled: true });

  await post('registerStep3');
  await post('termsAndConditions');
  expect(navigationRef.getCurrentRoute()?.name).toBe('CustomWebView');
  await pressBack();
  expect(navigationRef.getCurrentRoute()?.key).toBe(firstKey);
  screen.getByRole('progressbar', { value: { now: 3 } });
  await pressBack();
  screen.getByRole('progressbar', { value: { now: 2 } });
  await pressBack();
  expect(navigationRef.getCurrentRoute()?.key).not.toBe(firstKey);
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ backToHome: true });
});
