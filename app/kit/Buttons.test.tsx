import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { startTestApp } from '../../tools/testApp';
import { CustomButtonWithDebounce } from '@/kit/Buttons';

test('quick presses count once, also when the first one draws the button anew', async () => {
  const now = jest.spyOn(performance, 'now');
  const Page = () => {
    const [count, setCount] = useState(0);
    return <CustomButtonWithDebounce textHandled text={`Sent ${count}`} onPress={() => setCount(count + 1)} />;
  };
  const Root = startTestApp().app.start(Page);
  await render(<Root />);
  const counts: string[] = [];
  // The third press comes too soon after the second, which was dropped itself.
  for (const at of [1000, 1100, 1350, 1650]) {
    now.mockReturnValue(at);
    await fireEvent.press(screen.getByRole('button'));
    counts.push(screen.getByText(/Sent/).props.children);
  }
  expect(counts).toEqual(['Sent 1', 'Sent 1', 'Sent 1', 'Sent 2']);
  now.mockRestore();
});
