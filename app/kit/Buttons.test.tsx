import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { startTestApp } from '../../tools/testApp';
import { CustomButtonWithDebounce } from '@/kit/Buttons';

test('several quick presses count as one, even if the first one re-renders the button', async () => {
  const now = jest.spyOn(performance, 'now');
  const Page = () => {
    const [count, setCount] = useState(0);
    return <CustomButtonWithDebounce textHandled text={`Sent ${count}`} onPress={() => setCount(count + 1)} />;
  };
  const Root = startTestApp().app.start(Page);
  await render(<Root />);
  const counts: string[] = [];
  // The third press is ignored, because it follows too soon after the second, although that was ignored itself.
  for (const at of [1000, 1100, 1350, 1650]) {
    now.mockReturnValue(at);
    await fireEvent.press(screen.getByRole('button'));
    counts.push(screen.getByText(/Sent/).props.children);
  }
  expect(counts).toEqual(['Sent 1', 'Sent 1', 'Sent 1', 'Sent 2']);
  now.mockRestore();
});
