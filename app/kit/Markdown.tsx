import type { MarkdownIt, Token } from 'markdown-it';
import { memo, useEffect, useMemo, useState, type ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { handleOpenLink } from '@/core/links';
import { BaseText } from '@/kit/BaseText';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { BACKGROUND_GREY, BLACK, GREY_FOR_LINE, GREY_IS_BROWN, VERY_LIGHT_PINK_FIVE } from '@/kit/look/colours';
import { scaleFontSize, scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { useIncrementalRender } from '@/kit/useIncrementalRender';

type CustomMarkDownProps = {
  children?: string | null;
  /** The font size of everything except headings and bold italic text. It is not scaled. */
  extraFontSize?: number;
  /** Each entry replaces the default entry of the same name. The two are not merged. */
  extraFontStyles?: Partial<StyleTable>;
  testID?: string;
};

/** Renders a Markdown text. Most of them come from the server. */
export function CustomMarkDown({ children, extraFontSize, extraFontStyles, testID }: CustomMarkDownProps) {
  // Compared by their content, because callers pass a new object on each render.
  const replaced = JSON.stringify(extraFontStyles ?? {});
  const table = useMemo(
    () => ({ ...setExtraFontSize(styleTable, extraFontSize), ...(JSON.parse(replaced) as Partial<StyleTable>) }),
    [extraFontSize, replaced],
  );
  if (!children) return null;
  return (
    <View testID={testID}>
      <Blocks text={children} table={table} />
    </View>
  );
}

type MarkDownLinkProps = { link: string; style?: StyleProp<TextStyle>; children?: ReactNode };

/** The app's own links open inside the app, all others outside. */
export function MarkDownLink({ link, style, children }: MarkDownLinkProps) {
  return (
    <BaseText accessibilityRole="link" onPress={() => handleOpenLink(link, { isDeepLink: true })} style={style}>
      {children}
    </BaseText>
  );
}

export type StyleTable = Record<
  `heading${1 | 2 | 3 | 4 | 5 | 6}` | 'body' | 'link' | 'em' | 'strong' | 'emStrong' | 'bullet_list' | 'ordered_list',
  TextStyle
>;

const heading = (fontSize: number): TextStyle => ({
  fontSize: scaleFontSize(fontSize),
  fontFamily: theme.fontBold,
  color: GREY_IS_BROWN,
});
const text = (fontFamily: string, color: string = GREY_IS_BROWN): TextStyle => ({
  fontSize: scaleFontSize(15),
  minHeight: scaleFontSize(20),
  fontFamily,
  color,
});

const styleTable: StyleTable = {
  heading1: heading(27),
  heading2: heading(24),
  heading3: heading(21),
  heading4: heading(18),
  heading5: heading(15),
  heading6: heading(13),
  body: text(theme.fontRegular),
  link: text(theme.fontRegular, theme.buttonWithoutBorderColor),
  em: text(theme.fontItalic, BLACK),
  strong: text(theme.fontBold),
  emStrong: text(theme.fontBoldItalic),
  bullet_list: { marginTop: scaleSize(10) },
  ordered_list: { marginTop: scaleSize(10) },
};

export const setExtraFontSize = (table: StyleTable, fontSize?: number): StyleTable => {
  if (!fontSize) return table;
  const { body, link, em, strong } = table;
  return {
    ...table,
    body: { ...body, fontSize },
    link: { ...link, fontSize },
    em: { ...em, fontSize },
    strong: { ...strong, fontSize },
  };
};

/** Replaces the HTML tags in the server's texts with Markdown, and moves bold and italic marks out of links. */
export const markReplace = (markdown: string): string =>
  replaceExtraLink(markdown)
    .replaceAll('<br>', '&nbsp;')
    // Markdown ignores bold marks with a space on their inner side, so the space moves outside.
    .replace(/<b>(\s*)/g, '$1**')
    .replace(/(\s*)<\/b>/g, '**$1');

/** `[**text**](address)` becomes `**[text](address)**`, so that the link's style overrides the bold style. */
export const replaceExtraLink = (markdown: string): string =>
  ['***', '**', '*'].reduce((result, mark) => {
    const stars = mark.replaceAll('*', '\\*');
    const wrappedLink = new RegExp(`\\[${stars}([^[*]+)${stars}(\\]\\(.*\\))`, 'g');
    return result.replace(wrappedLink, `${mark}[$1$2${mark}`);
  }, markdown);

let parser: MarkdownIt | undefined;

/**
 * Loads the Markdown parser. A page whose text comes from the server calls this when it mounts, so that both load at
 * the same time. Otherwise the text appears later and moves the content below it.
 */
export const loadParser = async () => {
  const { default: Parser } = await import('markdown-it');
  parser ??= boldBesideChinese(new Parser({ typographer: true, breaks: true }));
  return parser;
};

/** Loads the parser with the first text. `Suspense` would delay that text by 300 ms. */
const useParser = () => {
  const [ready, setReady] = useState(parser);
  useEffect(() => {
    if (!ready) loadParser().then((loaded) => setReady(loaded));
  }, [ready]);
  return ready;
};

/**
 * Next to punctuation, Markdown recognises bold words only if there is a space around them. Chinese is written without
 * spaces, so this rule does not apply there.
 */
const boldBesideChinese = (markdown: MarkdownIt): MarkdownIt => {
  const { prototype } = markdown.inline.State;
  const scan = prototype.scanDelims;
  prototype.scanDelims = function (start, canSplitWord) {
    const delimiters = scan.call(this, start, canSplitWord);
    const before = this.src[start - 1] ?? ' ';
    const after = this.src[start + delimiters.length] ?? ' ';
    if (!canSplitWord || !/[\u3000-\u9FFF\uFF00-\uFFEF]/.test(before + after)) return delimiters;
    return { ...delimiters, can_open: /\S/.test(after), can_close: /\S/.test(before) };
  };
  return markdown;
};

type Element = { type: string; content: string; attributes: Record<string, string>; children: Element[] };

/** Turns the parser's flat list of opening and closing tokens into a tree. */
const toTree = (tokens: Token[]): Element[] => {
  const tree: Element[] = [];
  const stack = [tree];
  for (const { type, tag, nesting, content, attrs, children, info } of tokens) {
    if (type === 'inline') {
      stack.at(-1)!.push(...toTree(children ?? []));
    } else if (nesting === -1) {
      stack.pop();
    } else {
      const name = type === 'heading_open' ? `heading${tag.slice(1)}` : type.replace(/_open$/, '');
      const attributes = { ...Object.fromEntries(attrs ?? []), info };
      const element = { type: name, content, attributes, children: [] };
      stack.at(-1)!.push(element);
      if (nesting === 1) stack.push(element.children);
    }
  }
  return tree;
};

function Blocks({ text, table }: { text: string; table: StyleTable }) {
  const markdown = useParser();
  const blocks = useMemo(() => (markdown ? toTree(markdown.parse(markReplace(text), {})) : []), [markdown, text]);
  const count = useIncrementalRender(blocks.length, 12);
  return blocks
    .slice(0, count)
    .map((block, index) => <Block key={index} element={block} table={table} isFirst={index === 0} />);
}

type BlockProps = { element: Element; table: StyleTable; isFirst?: boolean };

const Block = memo(({ element, table, isFirst }: BlockProps) => {
  const { type, content, children } = element;
  const space = !isFirst && styles.spaceAbove;
  const blocks = (elements: Element[]) =>
    elements.map((child, index) => <Block key={index} element={child} table={table} isFirst={index === 0} />);

  switch (type) {
    case 'bullet_list':
    case 'ordered_list': {
      // Each number is as wide as the last one, which is the longest, so that the texts of the items line up.
      const digits = children.at(-1)?.attributes.info.length || 1;
      const markWidth = { minWidth: scaleSize(9 + 9 * digits) };
      return (
        <View style={[table[type], isFirst && styles.first]}>
          {children.map((item, index) => (
            <View key={index} style={[styles.item, index > 0 && styles.nextItem]}>
              <BaseText style={[table.body, styles.mark, markWidth]}>
                {type === 'bullet_list' ? '•' : `${item.attributes.info}.`}
              </BaseText>
              <View style={styles.fill}>{blocks(item.children)}</View>
            </View>
          ))}
        </View>
      );
    }
    case 'blockquote':
      return (
        <View style={[styles.item, space]}>
          <View style={styles.quoteBar} />
          <View style={styles.fill}>{blocks(children)}</View>
        </View>
      );
    case 'fence':
    case 'code_block':
      return (
        <View style={[styles.code, space]}>
          <BaseText style={table.body}>{content.trimEnd()}</BaseText>
        </View>
      );
    case 'hr':
      return <View style={[styles.line, space]} />;
    case 'table':
      return <View style={[styles.table, space]}>{blocks(children.flatMap((section) => section.children))}</View>;
    case 'tr':
      return (
        <View style={[styles.row, isFirst && styles.firstRow]}>
          {children.map((cell, index) => (
            <BaseText key={index} style={[table.body, cell.type === 'th' && table.strong, styles.cell]}>
              {renderInline(cell.children, table, table.body)}
            </BaseText>
          ))}
        </View>
      );
    default: {
      const isHeading = type in table;
      // A heading does not take over the body's line height, which may be too low for its larger letters.
      const textStyle = isHeading
        ? { ...table.body, lineHeight: undefined, ...table[type as keyof StyleTable] }
        : table.body;
      return (
        <Paragraph
          elements={children}
          table={table}
          look={textStyle}
          space={isHeading && !isFirst ? styles.aboveHeading : space}
        />
      );
    }
  }
});
Block.displayName = 'Block';

type ParagraphProps = { elements: Element[]; table: StyleTable; look: TextStyle; space: StyleProp<TextStyle> };

/** A paragraph. Pictures in it are shown at full width between its lines. */
function Paragraph({ elements, table, look, space }: ParagraphProps) {
  const pictureIndex = elements.findIndex(isPicture);
  if (pictureIndex < 0) return <BaseText style={[look, space]}>{renderInline(elements, table, look)}</BaseText>;
  const before = elements.slice(0, pictureIndex);
  const after = elements.slice(pictureIndex + 1);
  return (
    <View style={space as StyleProp<ViewStyle>}>
      {before.length > 0 && <BaseText style={look}>{renderInline(before, table, look)}</BaseText>}
      <Picture element={elements[pictureIndex]} />
      {after.length > 0 && <Paragraph elements={after} table={table} look={look} space={styles.spaceAbove} />}
    </View>
  );
}

const isPicture = ({ type, children }: Element): boolean =>
  type === 'image' || (type === 'link' && children.some((child) => child.type === 'image'));

function Picture({ element }: { element: Element }) {
  const [aspectRatio, setAspectRatio] = useState(3 / 2);
  const image = element.type === 'image' ? element : element.children.find(({ type }) => type === 'image')!;
  const link = element.attributes.href;
  return (
    <TouchableOpacity
      accessibilityRole={link ? 'link' : 'image'}
      accessibilityLabel={image.content}
      disabled={!link}
      activeOpacity={0.8}
      onPress={() => handleOpenLink(link, { isDeepLink: true })}
    >
      <CustomFastImage
        source={{ uri: image.attributes.src }}
        onLoad={({ width, height }) => setAspectRatio(width / height)}
        imageStyle={[styles.picture, { aspectRatio }]}
      />
    </TouchableOpacity>
  );
}

/** Renders inline elements. Each one adds its own style to the style of the element around it. */
const renderInline = (elements: Element[], table: StyleTable, outer: TextStyle, isInEmphasis = false): ReactNode[] =>
  elements.map(({ type, content, attributes, children }, key) => {
    const textStyle = { ...outer, ...(type === 'strong' && isInEmphasis ? table.emStrong : inlineStyles(table)[type]) };
    const words = content || renderInline(children, table, textStyle, type === 'em');
    switch (type) {
      case 'text':
        return content;
      case 'softbreak':
      case 'hardbreak':
        return '\n';
      case 'link':
        return (
          <MarkDownLink key={key} link={attributes.href} style={textStyle}>
            {words}
          </MarkDownLink>
        );
      default:
        return (
          <BaseText key={key} style={textStyle}>
            {words}
          </BaseText>
        );
    }
  });

const inlineStyles = ({ strong, em, link }: StyleTable): Record<string, TextStyle> => ({
  strong,
  em,
  link,
  s: { textDecorationLine: 'line-through' },
  code_inline: { backgroundColor: BACKGROUND_GREY },
});

const space = scaleSize(10);

const styles = StyleSheet.create({
  first: { marginTop: 0 },
  spaceAbove: { marginTop: space },
  aboveHeading: { marginTop: scaleSize(20) },
  fill: { flex: 1 },
  item: { flexDirection: 'row' },
  nextItem: { marginTop: scaleSize(4) },
  mark: { paddingRight: scaleSize(4) },
  quoteBar: { width: 5, marginVertical: 5, marginRight: 10, borderRadius: 2, backgroundColor: VERY_LIGHT_PINK_FIVE },
  code: { padding: space, ...theme.borderRadius.a8, backgroundColor: BACKGROUND_GREY },
  line: { height: 1, marginBottom: space, backgroundColor: GREY_FOR_LINE },
  table: { borderWidth: 1, borderColor: GREY_FOR_LINE, ...theme.borderRadius.a8, overflow: 'hidden' },
  row: { flexDirection: 'row', borderTopWidth: 1, borderColor: GREY_FOR_LINE },
  firstRow: { borderTopWidth: 0, backgroundColor: BACKGROUND_GREY },
  cell: { flex: 1, padding: scaleSize(8) },
  picture: { width: '100%', ...theme.borderRadius.a8 },
});
