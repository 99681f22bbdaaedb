import { i18n } from '@/localisation/i18n';
import { loadFonts } from '@/platform/fonts';

export const FONT_REGULAR = 'ReadexPro-Regular';
export const FONT_MEDIUM = 'ReadexPro-Medium';
export const FONT_DEMI_BOLD = 'ReadexPro-SemiBold';
export const FONT_BOLD = 'ReadexPro-Bold';
export const FONT_HEAVY = FONT_BOLD;

/** Fonts by the weight in the family's name, for the weights that are named differently in Latin and Chinese fonts. */
const fontsByWeight: Record<string, { latin: string; chinese: string }> = {
  Italic: { latin: 'Jost-Italic', chinese: 'ChironHeiHK-Italic' },
  BoldItalic: { latin: 'Jost-BoldItalic', chinese: 'ChironHeiHK-BoldIt' },
  SemiBold: { latin: FONT_DEMI_BOLD, chinese: 'NotoSansHK-Medium' },
};

/** Chooses the font for a style's `family`: the Latin one in English or for Latin letters, else the Chinese one. */
export const getFontFamily = (family: string = FONT_REGULAR, isLatin = false): string => {
  const weight = family.split('-')[1] ?? 'Regular';
  const script = i18n.locale === 'en' || isLatin ? 'latin' : 'chinese';
  loadFonts(script);
  if (script === 'latin') return fontsByWeight[weight]?.latin ?? family;
  return fontsByWeight[weight]?.chinese ?? `NotoSansHK-${weight}`;
};
