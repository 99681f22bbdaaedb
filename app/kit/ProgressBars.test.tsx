import { render, screen } from '@testing-library/react-native';
import { ProgressBar, ProgressBarWithNumber } from '@/kit/ProgressBars';

test.each([
  [1234, 5000, '1,234/5,000', '24%'],
  // In floating point, 57 / 100 * 100 is slightly less than 57.
  [57, 100, '57/100', '57%'],
  [25, 20, '25/20', '125%'],
  [5, 0, '5/0', '0%'],
])('a progress of %d out of %d shows %s and %s', async (achieved, goal, figures, percentage) => {
  await render(<ProgressBarWithNumber achieved={achieved} goal={goal} />);
  expect(screen.getByText(figures)).toBeOnTheScreen();
  expect(screen.getByText(percentage)).toBeOnTheScreen();
});

test('a small card shows either the amounts or the percentage', async () => {
  await render(<ProgressBar achieved={-3} goal={1200} tips="items" />);
  expect(screen.getByText('0/1200')).toBeOnTheScreen();
  await render(<ProgressBar showPercentage achieved={999} goal={1000} />);
  expect(screen.getByText('99%')).toBeOnTheScreen();
});
