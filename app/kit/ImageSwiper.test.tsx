import { fireEvent, render, screen } from '@testing-library/react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { startTestApp } from '../../tools/testApp';
import { ImageSwiper } from '@/kit/ImageSwiper';

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

const images = ['https://a.hk/1.png', 'https://a.hk/2.png', 'https://a.hk/3.png'];

test('the page and the full-screen viewer show the same picture', async () => {
  const Root = startTestApp().app.start(() => <ImageSwiper images={images} showProgress habitProgress={0.456} />);
  await render(<Root />, { wrapper: GestureHandlerRootView });
  screen.getByText('45%');
  screen.getByText('1/3');

  await fireEvent.press(screen.getAllByRole('button', { includeHiddenElements: true })[1]);
  expect(screen.getAllByText('2/3')).toHaveLength(2);

  await fireEvent.press(screen.getAllByLabelText('3/3').at(-1)!);
  expect(screen.getAllByText('3/3')).toHaveLength(2);
});
