import { render, screen } from '@testing-library/react-native';
import { startTestApp } from '../../../tools/testApp';
import { MessageItem } from '@/community/components/MessageItem';

test('a message chosen for deletion is shown so after the list has come anew', async () => {
  const message = () => ({ messageId: 7, messageTitle: 'Your coupon' });
  const { app } = startTestApp({ inboxMessages: { editMode: true, selectedMessageList: [message()] } });
  const Root = app.start(() => <MessageItem message={message()} />);
  await render(<Root />);
  expect(screen.getByRole('checkbox', { name: 'Your coupon' })).toBeChecked();
});
