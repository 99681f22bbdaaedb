import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { startTestApp } from '../../tools/testApp';
import { BaseText } from '@/kit/BaseText';
import { MainNavigator } from '@/shell/screens/MainNavigator';
import { tabs } from '@/shell/tabs';

const Stack = createStackNavigator();

test('when one tab throws an error, the tab bar and the other tabs still work', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const Broken = () => {
    throw new Error('No such shortcut');
  };
  jest.spyOn(tabs.TramexHomeContainer, 'screen').mockReturnValue(Broken);
  jest.spyOn(tabs.OfferPage, 'screen').mockReturnValue(() => <BaseText>All coupons</BaseText>);
  const Root = startTestApp().app.start(() => (
    <SafeAreaProvider initialMetrics={{ frame, insets }}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="MainNavigator" component={MainNavigator} />
        </Stack.Navigator>
      </NavigationContainer>
    </SafeAreaProvider>
  ));
  await render(<Root />);
  screen.getByText('Retry');
  await fireEvent.press(screen.getByRole('tab', { name: 'Rewards' }));
  screen.getByText('All coupons');
  jest.restoreAllMocks();
});

const frame = { x: 0, y: 0, width: 375, height: 667 };
const insets = { top: 44, right: 0, bottom: 34, left: 0 };
