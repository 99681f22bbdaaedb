import { fireEvent, render, screen } from '@testing-library/react-native';
import { startTestApp } from '../../../tools/testApp';
import { DetailStep } from '@/barcode/components/DetailStep';

test('a typed brand keeps its punctuation while a keyboard may still compose the word', async () => {
  const onChange = jest.fn();
  const Root = startTestApp().app.start(() => (
    <DetailStep
      draft={{ brand: 'Others', brandName: 'Lay' }}
      onChange={onChange}
      registered={{ brand: undefined, productName: 'CHIPS', volume: 50 }}
      brands={[]}
      isEnglish
      haveReward
      finishText="campaign_confirm"
      onFinish={jest.fn()}
    />
  ));
  await render(<Root />);
  const shown = () => screen.getByPlaceholderText(/^Please specify/).props.value;
  await fireEvent.changeText(screen.getByPlaceholderText(/^Please specify/), "Lay'");
  expect([shown(), onChange.mock.lastCall]).toEqual(["Lay'", [{ brandName: 'Lay' }]]);
  await fireEvent(screen.getByPlaceholderText(/^Please specify/), 'blur');
  expect(shown()).toBe('Lay');
});
