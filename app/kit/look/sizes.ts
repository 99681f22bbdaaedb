import { createElement, type ComponentType } from 'react';
import { Dimensions, PixelRatio, type ViewStyle } from 'react-native';
import { useSafeAreaInsets, type EdgeInsets } from 'react-native-safe-area-context';
import { isBrowser, isIos } from '@/platform/phone';

// Screens are designed on this canvas, in points, and scaled to the window as it is when the app starts.
export const defaultWidth = 375;
export const defaultHeight = 667;

const { width, height, fontScale = PixelRatio.getFontScale() } = Dimensions.get('window');
// The app stands upright, but an Android phone that lies on its side at the start may still tell the sides the other way.
const isOnItsSide = !isBrowser && width > height;
export const deviceWidth = isOnItsSide ? height : width;
export const deviceHeight = isOnItsSide ? width : height;

const widthRatio = deviceWidth / defaultWidth;
const heightRatio = deviceHeight / defaultHeight;
const fontRatio = Math.min(widthRatio, heightRatio);

/** Heights of a picture as wide as the canvas, by its ratio of width to height. */
export const ratio3to4H = (defaultWidth * 4) / 3;
export const ratio9to16H = (defaultWidth * 16) / 9;
export const ratio16to9H = (defaultWidth * 9) / 16;
export const ratio1to1H = defaultWidth;

/** Widths, heights, margins, radii, icons and line heights. */
export const scaleSize = (points: number): number => points * widthRatio;
export const scaleHeight = (points: number): number => points * heightRatio;
export const scaleFontSize = (points: number, isScaledBySystem = false): number =>
  (points * fontRatio) / (isScaledBySystem ? fontScale : 1);

export const getAndroidScreenHeight = (): number => deviceHeight;

export type Insets = Partial<EdgeInsets> | null | undefined;

export const withSafeAreaConsumer = <P extends { insets: EdgeInsets }>(Component: ComponentType<P>) =>
  function WithInsets(props: Omit<P, 'insets'>) {
    return createElement(Component, { ...props, insets: useSafeAreaInsets() } as P);
  };

// A panel is pulled down over the system's area, so that its background reaches the edge of the screen, and keeps its
// content above that area with as much inner space. The scanner's panels take the inset as it is.

const rawInset = (insets: Insets): number => insets?.bottom ?? 0;
const pullDown = (inset: number): ViewStyle => (inset > 0 ? { marginBottom: -inset } : {});

/** On an iPhone a sheet keeps some space below its content even where there is no home indicator. */
export const getBottomInset = (insets: Insets): number => Math.max(rawInset(insets), isIos ? scaleSize(34) : 0);
export const getTabBarPadding = (insets: Insets): number => Math.max(rawInset(insets) - 10, 0);
/** Covers the tab bar and the system's area below it. */
export const getBottomMaskHeight = (insets: Insets, height = scaleSize(70)): number =>
  height + getTabBarPadding(insets);

export const extendToScreenBottom = (insets: Insets): ViewStyle => pullDown(getBottomInset(insets));
export const extendScannerOverlayToScreenBottom = (insets: Insets): ViewStyle => pullDown(rawInset(insets));

export const bottomSheetContentPadding = (insets: Insets, extra: number): number => extra + getBottomInset(insets);
export const bottomSheetStickyBottom = bottomSheetContentPadding;
export const scannerBottomStickyBottom = (insets: Insets, extra: number): number => extra + rawInset(insets);

export const bottomSheetPanelInsets = (insets: Insets, extra = 20): ViewStyle => ({
  ...extendToScreenBottom(insets),
  paddingBottom: extra + getBottomInset(insets),
});
export const scannerBottomSheetPanelInsets = (insets: Insets, extra = 20): ViewStyle => ({
  ...extendScannerOverlayToScreenBottom(insets),
  paddingBottom: extra + rawInset(insets),
});

/** `bottomPadding` is for callers that give their footer a height of its own: not a style, so leave it out of styles. */
export const stickyFooterInsetsStyle = (insets: Insets, spacing = 8): ViewStyle & { bottomPadding: number } => {
  const bottomPadding = getBottomInset(insets) + scaleSize(spacing);
  return { ...extendToScreenBottom(insets), paddingBottom: bottomPadding, bottomPadding };
};
