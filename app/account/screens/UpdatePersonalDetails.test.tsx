import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render, screen } from '@testing-library/react-native';
import { fakeServer } from '../../../tools/fakeServer';
import { startTestApp, wait } from '../../../tools/testApp';
import { UpdatePersonalDetails } from '@/account/screens/UpdatePersonalDetails';
import { i18n } from '@/localisation/i18n';

test('the form opens once there is a record to fill it from', async () => {
  i18n.locale = 'en';
  const record = { id: 7, date_of_birth: '1990-03-01', district: 12, address: 'Sha Tin' };
  fakeServer(({ url }) =>
    url.startsWith('/customers/') ? wait(50).then(() => ({ status: 200, data: record })) : { status: 404 },
  );
  const { app, state } = startTestApp({ users: { isLogin: true, userInfo: { uid: 'm-1' } } });
  const Stack = createStackNavigator();
  const Root = app.start(() => (
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="UpdatePersonalDetails" component={UpdatePersonalDetails} />
      </Stack.Navigator>
    </NavigationContainer>
  ));
  await render(<Root />);
  expect(screen.queryByText('Update')).toBeNull();
  await act(() => wait(80));
  expect(screen.getByText('Update')).toBeTruthy();
  expect(screen.getByText('Mar, 1990')).toBeTruthy();
  expect(state().userInfoTemp.district).toEqual({ value: 'Sha Tin', id: 12 });
});
