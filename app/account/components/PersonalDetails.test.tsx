import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { startTestApp } from '../../../tools/testApp';
import { District } from '@/account/components/PersonalDetails';
import { createAction } from '@/core/store';
import { i18n } from '@/localisation/i18n';

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

test('who opens the list of districts before it has arrived keeps their own', async () => {
  i18n.locale = 'en';
  const { app, state, dispatch } = startTestApp({ userInfoTemp: { district: { value: 'Sha Tin', id: 12 } } });
  const Root = app.start(District);
  await render(<Root />);
  await fireEvent.press(screen.getByText('Please select your district'));
  const districts = ['Wan Chai', 'Sha Tin'].map((name, index) => ({ id: 11 + index, name, region: 1 }));
  await act(async () => dispatch(createAction('stores/updateState')({ districts })));
  await fireEvent.press(screen.getByText('Done'));
  expect(state().userInfoTemp.district).toEqual({ value: 'Sha Tin', id: 12 });
});
