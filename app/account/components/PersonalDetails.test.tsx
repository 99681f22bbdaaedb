import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { fakeServer } from '../../../tools/fakeServer';
import { startTestApp, wait } from '../../../tools/testApp';
import { District } from '@/account/components/PersonalDetails';
import { UpdatePersonalDetails } from '@/account/screens/UpdatePersonalDetails';
import { createAction } from '@/core/store';
import { delay } from '@/core/time';
import { i18n } from '@/localisation/i18n';

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

beforeEach(() => {
  i18n.locale = 'en';
});

test('opening the district picker before the districts have loaded keeps the member’s own district', async () => {
  const { app, state, dispatch } = startTestApp({ userInfoTemp: { district: { value: 'Sha Tin', id: 12 } } });
  const Root = app.start(District);
  await render(<Root />);
  await fireEvent.press(screen.getByText('Please select your district'));
  const districts = ['Wan Chai', 'Sha Tin'].map((name, index) => ({ id: 11 + index, name, region: 1 }));
  await act(async () => dispatch(createAction('stores/updateState')({ districts })));
  await fireEvent.press(screen.getByText('Done'));
  expect(state().userInfoTemp.district).toEqual({ value: 'Sha Tin', id: 12 });
});

test('the personal details form appears only after the member’s record has loaded', async () => {
  const record = { id: 7, date_of_birth: '1990-03-01', district: 12, address: 'Sha Tin' };
  fakeServer(({ url }) =>
    url.startsWith('/customers/') ? delay(50).then(() => ({ status: 200, data: record })) : { status: 404 },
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
