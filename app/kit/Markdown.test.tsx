import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { handleOpenLink } from '@/core/links';
import { CustomMarkDown, markReplace } from '@/kit/Markdown';

jest.mock('@/core/links', () => ({ handleOpenLink: jest.fn() }));

test.each([
  ['[**Terms**](/t)', '**[Terms](/t)**'],
  ['[***Terms***](/t) and [more](/m) apply', '***[Terms](/t) and [more](/m)*** apply'],
  ['[**Terms** of use](/t)', '[**Terms** of use](/t)'],
  ['[<b>Terms</b>](/t)', '[**Terms**](/t)'],
  ['<b>Note: </b>bring a cup<br>', '**Note:** bring a cup&nbsp;'],
  ['<B>loud</B><br/>', '<B>loud</B><br/>'],
])('the text "%s" becomes "%s" before it is parsed', (text, markdown) => {
  expect(markReplace(text)).toBe(markdown);
});

const styleOf = (words: string) => {
  const { fontFamily, color } = StyleSheet.flatten(screen.getByText(words).props.style);
  return [fontFamily, color];
};

test('bold, italic and nested text and links are all shown, each in its own style', async () => {
  await render(
    <CustomMarkDown>
      {'Bring **your *own* cup**, *every **single** day*. **注意：**請看[**terms**](leafora://faq).'}
    </CustomMarkDown>,
  );
  await screen.findByText(/Bring/);
  expect(styleOf('own')).toEqual(['Jost-Italic', '#0C0E25']);
  expect(styleOf('single')).toEqual(['Jost-BoldItalic', 'rgb(64, 64, 64)']);
  expect(styleOf('注意：')).toEqual(['ReadexPro-Bold', 'rgb(64, 64, 64)']);
  expect(screen.getByText('Bring your own cup, every single day. 注意：請看terms.')).toBeTruthy();

  await fireEvent.press(screen.getByRole('link'));
  expect(handleOpenLink).toHaveBeenCalledWith('leafora://faq', { isDeepLink: true });
});
