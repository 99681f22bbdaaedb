import { fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { startTestApp } from '../../tools/testApp';
import { BaseText } from '@/kit/BaseText';
import { Page } from '@/kit/Page';
import { i18n } from '@/localisation/i18n';

test('a page whose content throws keeps its header, does not affect other pages and can be retried', async () => {
  i18n.locale = 'en';
  const errors = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  let isBroken = true;
  const Content = () => {
    if (isBroken) throw new Error('No such station');
    return <BaseText>All stations</BaseText>;
  };
  const Root = startTestApp().app.start(() => (
    <SafeAreaProvider initialMetrics={{ frame, insets }}>
      <Page title="Refills">
        <Content />
      </Page>
      <Page title="Rides">
        <BaseText>All rides</BaseText>
      </Page>
    </SafeAreaProvider>
  ));
  await render(<Root />);
  screen.getByText('Refills');
  screen.getByText('All rides');

  isBroken = false;
  await fireEvent.press(screen.getByText('Retry'));
  screen.getByText('All stations');
  errors.mockRestore();
});

const frame = { x: 0, y: 0, width: 375, height: 667 };
const insets = { top: 44, right: 0, bottom: 34, left: 0 };
