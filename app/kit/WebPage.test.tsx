import { act, render, screen } from '@testing-library/react-native';
import { renderLoading } from '@/kit/WebPage';

test('the loading indicator stays for a slow page, but disappears if its end is never reported', async () => {
  jest.useFakeTimers();
  await render(renderLoading());
  await act(() => jest.advanceTimersByTime(59_000));
  expect(screen.toJSON()).not.toBeNull();
  await act(() => jest.advanceTimersByTime(1000));
  expect(screen.toJSON()).toBeNull();
});
