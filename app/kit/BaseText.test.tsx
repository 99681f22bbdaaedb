import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { BaseText } from '@/kit/BaseText';
import { FONT_BOLD, FONT_DEMI_BOLD } from '@/kit/look/fonts';
import { i18n, type Language } from '@/localisation/i18n';

type RenderedElement = { props: { style?: any }; children: (RenderedElement | string)[] | null };

/** The rendered text in pieces, each with its font family. Adjacent pieces in the same family are joined. */
const runsOf = (node: RenderedElement): string[][] => {
  const { fontFamily } = StyleSheet.flatten(node.props.style);
  return (node.children ?? [])
    .flatMap((child) => (typeof child === 'string' ? [[child, fontFamily]] : runsOf(child)))
    .reduce<string[][]>((runs, [text, family]) => {
      const last = runs.at(-1);
      if (last && last[1] === family) last[0] += text;
      else runs.push([text, family]);
      return runs;
    }, []);
};

const [latin, chinese] = ['ReadexPro-Regular', 'NotoSansHK-Regular'];

test.each<[Language, React.ReactNode, string[][]]>([
  ['en', '綠色 life', [['綠色 life', latin]]],
  [
    'zh-hk',
    '綠色 life',
    [
      ['綠色', chinese],
      [' life', latin],
    ],
  ],
  ['zh-hk', 'Hello', [['Hello', latin]]],
  [
    'zh-hk',
    'Hello, you',
    [
      ['Hello', latin],
      [',', chinese],
      [' you', latin],
    ],
  ],
  ['zh-hk', '+1,234.5%', [['+1,234.5%', latin]]],
  ['zh-hk', '!', [['!', latin]]],
  ['zh-hk', '  ', [['  ', chinese]]],
  ['zh-hk', '你好，世界', [['你好，世界', chinese]]],
  [
    'zh-hk',
    ['共', 0, '分', '', false, -1.5],
    [
      ['共', chinese],
      ['0', latin],
      ['分', chinese],
      ['-1.5', latin],
    ],
  ],
  [
    'zh-hk',
    [
      '共 ',
      <BaseText key="amount" style={{ fontFamily: FONT_BOLD }}>
        五
      </BaseText>,
    ],
    [
      ['共 ', chinese],
      ['五', 'NotoSansHK-Bold'],
    ],
  ],
  ['zh-cn', 0, [['0', latin]]],
])('in %s, each part of %p gets the font family of its script', async (language, content, runs) => {
  i18n.locale = language;
  await render(<BaseText>{content}</BaseText>);
  expect(runsOf(screen.toJSON() as unknown as RenderedElement)).toEqual(runs);
});

test('the last font family, size and line height of a style win, and the phone does not scale the text', async () => {
  i18n.locale = 'zh-hk';
  const renderedStyle = () => StyleSheet.flatten(screen.getByText('中').props.style);
  await render(
    <BaseText style={[{ fontFamily: FONT_BOLD }, [{ fontFamily: FONT_DEMI_BOLD }, { fontSize: 14 }]]}>中</BaseText>,
  );
  expect(renderedStyle()).toMatchObject({ fontFamily: 'NotoSansHK-Medium', lineHeight: 14 * 1.36 });
  expect(screen.getByText('中').props.allowFontScaling).toBe(false);

  await screen.rerender(<BaseText style={[{ fontSize: 14 }, { lineHeight: 20 }]}>中</BaseText>);
  expect(renderedStyle().lineHeight).toBe(20);
});
