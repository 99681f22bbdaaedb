import { createElement, type ComponentProps, type ReactNode } from 'react';
import { StyleSheet, Text, TextInput, type StyleProp, type TextStyle, type ViewProps } from 'react-native';
import { DESCRIPTION_GREY_THIRD } from '@/kit/look/colours';
import { FONT_REGULAR, getFontFamily } from '@/kit/look/fonts';
import { useText } from '@/localisation/useText';
import { isAndroid, isBrowser } from '@/platform/phone';

type BaseTextProps = ComponentProps<typeof Text>;

/**
 * Renders all text in the app. Latin letters and digits get the Latin font family and Chinese characters the Chinese
 * one, also within one text. Styles always name the Latin family, and its weight applies to both. The phone's font size
 * setting has no effect.
 */
export function BaseText({ style, children, ...rest }: BaseTextProps) {
  const font = readFont(style);
  const latin = getFontFamily(font.fontFamily, true);
  const chinese = getFontFamily(font.fontFamily);
  const text = textOf(children).trim();
  const family = text && !chineseScript.test(text) ? latin : chinese;
  const isMixed = latin !== chinese && latinRuns.test(text) && !numbersOnly.test(text);
  return createElement(
    Text,
    {
      allowFontScaling: false,
      maxFontSizeMultiplier: 1,
      ...(font.isCentred && evenLines),
      ...rest,
      style: [style, fontStyle(family, font), font.isCentred && evenLinesInBrowser],
    },
    ...(isMixed ? renderRuns(children, family, latin, chinese) : [children]),
  );
}

/** Keeps a centred text from ending with a single character on its last line. */
const evenLines = { textBreakStrategy: 'balanced', lineBreakStrategyIOS: 'push-out' } as const;
// Not the shorthand `textWrap`, which would also let a text with `numberOfLines={1}` wrap.
const { evenLinesInBrowser } = StyleSheet.create({ evenLinesInBrowser: { textWrapStyle: 'pretty' } as TextStyle });

type BaseTextInputProps = ComponentProps<typeof TextInput> & {
  /** Uses the Latin font family in every language. */
  useDefaultFontFamily?: boolean;
};

export function BaseTextInput({ useDefaultFontFamily = false, style, ...rest }: BaseTextInputProps) {
  const t = useText();
  const font = readFont(style);
  // Does not depend on the typed text, so the font does not change while the member types.
  const family = getFontFamily(font.fontFamily, useDefaultFontFamily);
  return (
    <TextInput
      placeholderTextColor={DESCRIPTION_GREY_THIRD}
      // An iPhone's number pad has no key to close it, so this adds a "Done" button above it.
      inputAccessoryViewButtonLabel={rest.keyboardType?.endsWith('-pad') ? t('personal_info_done') : undefined}
      {...stopClickPropagation}
      {...rest}
      style={[noRing, style, fontStyle(family, font)]}
    />
  );
}

/**
 * A form may close the keyboard when it is tapped beside its fields. In a browser the click on a field would also reach
 * the form, and the field would lose its focus at once.
 */
const stopClickPropagation: ViewProps = isBrowser ? { onClick: (event) => event.stopPropagation() } : {};

/** Removes the outline that a browser draws around a focused field. */
const noRing: TextStyle = { outlineStyle: 'solid', outlineWidth: 0 };

type MixedFontStyleTextProps = Omit<BaseTextProps, 'style' | 'children'> & {
  styleContainer?: StyleProp<TextStyle>;
  styleNormal?: StyleProp<TextStyle>;
  styleSpecial?: StyleProp<TextStyle>;
  showDefault?: boolean;
  defaultText?: string;
  normalTextFirst?: string;
  specialText?: string;
  normalTextSecond?: string;
};

/** A text in three parts, of which the middle one has its own style. `showDefault` shows only `defaultText`. */
export function MixedFontStyleText(props: MixedFontStyleTextProps) {
  const { styleContainer, styleNormal, styleSpecial, showDefault, defaultText, ...others } = props;
  const { normalTextFirst, specialText, normalTextSecond, ...rest } = others;
  return (
    <BaseText {...rest} style={styleContainer}>
      <BaseText style={styleNormal}>{showDefault ? defaultText : normalTextFirst}</BaseText>
      {!showDefault && <BaseText style={styleSpecial}>{specialText}</BaseText>}
      {!showDefault && <BaseText style={styleNormal}>{normalTextSecond}</BaseText>}
    </BaseText>
  );
}

const chineseScript = /[\u2E80-\u9FFF\uAC00-\uD7AF\uF900-\uFAFF\uFF00-\uFFEF]/;
const latinRuns = /([0-9A-Za-z ]+)/;
const numbersOnly = /^[\d,.\s%+-]+$/;

const isText = (child: unknown): child is string | number => typeof child === 'string' || typeof child === 'number';

const textOf = (children: ReactNode): string =>
  isText(children) ? String(children) : Array.isArray(children) ? children.filter(isText).join('') : '';

/** Keeps the parts in the text's main font family as plain strings and wraps the others in a nested `Text`. */
const renderRuns = (children: ReactNode, mainFamily: string, latin: string, chinese: string): ReactNode[] => {
  const renderRun = (run: string | number, family: string) =>
    family === mainFamily || run === '' ? run : createElement(Text, { style: faceStyle(family) }, run);
  return (Array.isArray(children) ? children : [children]).flatMap((child) => {
    if (typeof child === 'number') return renderRun(child, latin);
    if (typeof child !== 'string') return [child];
    return child.split(latinRuns).map((run, index) => renderRun(run, index % 2 ? latin : chinese));
  });
};

const faceStyles: Record<string, TextStyle> = {};
/** Cached in a style sheet, because a browser would otherwise repeat the style inline in each text. */
const faceStyle = (fontFamily: string, lineHeight?: number): TextStyle =>
  (faceStyles[`${fontFamily} ${lineHeight}`] ??= StyleSheet.create({
    face: lineHeight ? { fontFamily, lineHeight } : { fontFamily },
  }).face);

type Font = { fontFamily: string; fontSize?: number; lineHeight?: number; isCentred?: boolean };

const readFont = (style: StyleProp<TextStyle>, font: Font = { fontFamily: FONT_REGULAR }): Font => {
  if (Array.isArray(style)) {
    for (const entry of style) readFont(entry, font);
  } else if (style) {
    const { fontFamily, fontSize, lineHeight, textAlign } = style as TextStyle;
    if (fontFamily) font.fontFamily = fontFamily;
    if (fontSize) font.fontSize = fontSize;
    if (lineHeight) font.lineHeight = lineHeight;
    if (textAlign) font.isCentred = textAlign === 'center';
  }
  return font;
};

/** Sets a line height on Android if the style has none: its default differs between Latin and Chinese text. */
const fontStyle = (fontFamily: string, { fontSize, lineHeight }: Font): TextStyle =>
  faceStyle(fontFamily, isAndroid && fontSize && !lineHeight ? fontSize * 1.36 : undefined);
