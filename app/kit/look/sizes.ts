import { createElement, type ComponentType } from 'react';
import { Dimensions, PixelRatio, type ViewStyle } from 'react-native';
import { useSafeAreaInsets, type EdgeInsets } from 'react-native-safe-area-context';
import { isBrowser, isIos } from '@/platform/phone';

// The screens are designed for this size, in points. They are scaled to the window's size at the start of the app.
export const defaultWidth = 375;
export const defaultHeight = 667;

const { width, height, fontScale = PixelRatio.getFontScale() } = Dimensions.get('window');
// The app is always in portrait mode, but an Android phone held sideways at the start may swap width and height.
const isOnItsSide = !isBrowser && width > height;
export const deviceWidth = isOnItsSide ? height : width;
export const deviceHeight = isOnItsSide ? width : height;

const widthRatio = deviceWidth / defaultWidth;
const heightRatio = deviceHeight / defaultHeight;
const fontRatio = Math.min(widthRatio, heightRatio);

/** The heights of a full-width picture, by its ratio of width to height. They are not scaled yet. */
export const ratio3to4H = (defaultWidth * 4) / 3;
export const ratio9to16H = (defaultWidth * 16) / 9;
export const ratio16to9H = (defaultWidth * 9) / 16;
export const ratio1to1H = defaultWidth;

/** Scales widths, heights, margins, radii, icons and line heights. */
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

// A negative margin extends a panel over the bottom inset, so that its background reaches the edge of the screen. A
// padding of the same size keeps its content above the inset. The scanner's panels use the phone's inset unchanged.

const rawInset = (insets: Insets): number => insets?.bottom ?? 0;
const extendDown = (inset: number): ViewStyle => (inset > 0 ? { marginBottom: -inset } : {});

/** On an iPhone, a sheet has some space below its content even if there is no home indicator. */
export const getBottomInset = (insets: Insets): number => Math.max(rawInset(insets), isIos ? scaleSize(34) : 0);
export const getTabBarPadding = (insets: Insets): number => Math.max(rawInset(insets) - 10, 0);
/** The height of the tab bar, including the inset below it. */
export const getBottomMaskHeight = (insets: Insets, height = scaleSize(70)): number =>
  height + getTabBarPadding(insets);

export const extendToScreenBottom = (insets: Insets): ViewStyle => extendDown(getBottomInset(insets));
export const extendScannerOverlayToScreenBottom = (insets: Insets): ViewStyle => extendDown(rawInset(insets));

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

/** `bottomPadding` is not a style, so remove it first. It is for callers that set the height of the footer. */
export const stickyFooterInsetsStyle = (insets: Insets, spacing = 8): ViewStyle & { bottomPadding: number } => {
  const bottomPadding = getBottomInset(insets) + scaleSize(spacing);
  return { ...extendToScreenBottom(insets), paddingBottom: bottomPadding, bottomPadding };
};
