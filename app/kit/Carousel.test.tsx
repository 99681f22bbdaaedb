import { render } from '@testing-library/react-native';
import { View } from 'react-native';
import { Carousel } from '@/kit/Carousel';

// Renders nothing, so that the test sees only the pages that show until the animation library has loaded.
jest.mock('@/kit/AnimatedCarousel', () => ({ AnimatedCarousel: () => null }));

test('a loop with a single page shows it once, also while the animation library loads', async () => {
  const renderPage = jest.fn(() => <View />);
  await render(
    <Carousel
      loop
      arrangement="stack"
      data={['Cup']}
      width={200}
      page={0}
      onSettle={jest.fn()}
      renderPage={renderPage}
    />,
  );
  expect(renderPage.mock.calls).toEqual([['Cup', 0]]);
});
