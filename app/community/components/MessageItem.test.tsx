import { render, screen } from '@testing-library/react-native';
import { startTestApp } from '../../../tools/testApp';
import { MessageItem } from '@/community/components/MessageItem';

test('a message selected for deletion stays checked after the list has refreshed', async () => {
  const message = () => ({ messageId: 7, messageTitle: 'Your coupon' });
  const { app } = startTestApp({ inboxMessages: { editMode: true, selectedMessageList: [message()] } });
  const Root = app.start(() => <MessageItem message={message()} />);
  await render(<Root />);
  expect(screen.getByRole('checkbox', { name: 'Your coupon' })).toBeChecked();
});
