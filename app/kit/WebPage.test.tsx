import { act, render, screen } from '@testing-library/react-native';
import { renderLoading } from '@/kit/WebPage';

test('the loading indicator disappears, even if the end of the page is never reported', async () => {
  jest.useFakeTimers();
  await render(renderLoading());
  expect(screen.toJSON()).not.toBeNull();
  await act(() => jest.advanceTimersByTime(20_000));
  expect(screen.toJSON()).toBeNull();
});
