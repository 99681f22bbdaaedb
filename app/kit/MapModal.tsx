import BottomSheet, {
  BottomSheetFlatList,
  type BottomSheetFlatListMethods,
  type BottomSheetProps,
} from '@gorhom/bottom-sheet';
import type { ReactElement, Ref } from 'react';
import {
  ActivityIndicator,
  StyleSheet,
  View,
  type ListRenderItemInfo,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { WHITE } from '@/kit/look/colours';
import {
  bottomSheetContentPadding,
  deviceHeight,
  extendToScreenBottom,
  getBottomMaskHeight,
  scaleSize,
} from '@/kit/look/sizes';

type SheetContent<T> =
  | {
      isScrollable?: true;
      data?: readonly T[] | null;
      renderItem?: (row: ListRenderItemInfo<T>) => ReactElement | null;
    }
  /** Renders `renderItem` once, without a list. */
  | { isScrollable: false; data?: undefined; renderItem?: () => ReactElement | null };

type MapModalProps<T> = SheetContent<T> & {
  /** The heights at which the sheet can stop, lowest first. By default closed, half open and almost full screen. */
  snapPoints?: number[];
  initialSnapIndex?: number;
  /** The caller's current snap point, as an index. `onSettle` is called only if the sheet stops at another one. */
  modalPosition?: number;
  onSettle?: (index: number) => void;
  /** Lowers the top snap point by the height of the tab bar. */
  hasBottomBar?: boolean;
  hasLoadMoreFeature?: boolean;
  hasMoreData?: boolean;
  /** May be called again while the next page is still loading. */
  onEndReached?: () => void;
  /** Opens the sheet fully while the keyboard shows. */
  enableKeyboard?: boolean;
  renderHandle?: BottomSheetProps['handleComponent'];
  bottomSheetRef?: Ref<BottomSheet>;
  listRef?: Ref<BottomSheetFlatListMethods>;
  /** With another key, the list starts at its top again. */
  listKey?: string;
  /** Receives the position as a snap point index: 0.5 is half way from the first to the second snap point. */
  animationPosition?: SharedValue<number>;
  extraStyle?: StyleProp<ViewStyle>;
  extraContainerStyle?: StyleProp<ViewStyle>;
};

/**
 * The sheet reacts only to a vertical drag of this length. Otherwise, on Android, it would also take horizontal drags,
 * which are meant for its content, such as a row to swipe.
 */
const dragStart: [number, number] = [-8, 8];

/** A sheet over a map or a camera, which the member can drag to different heights. */
export function MapModal<T>({ bottomSheetRef, listRef, modalPosition = 1, ...props }: MapModalProps<T>) {
  const insets = useSafeAreaInsets();
  const corners = Number(modalPosition) !== 0 && styles.roundCorners;
  const tabBarHeight = props.hasBottomBar ? getBottomMaskHeight(insets) : 0;
  // One object, because the package uses only the first two styles of an array.
  const listStyle: ViewStyle = {
    ...styles.list,
    ...corners,
    paddingBottom: bottomSheetContentPadding(insets, 20),
    ...StyleSheet.flatten(props.extraContainerStyle),
  };
  return (
    <BottomSheet
      // By default the package makes the sheet a single element for screen readers, which hides its content from them.
      accessible={null}
      accessibilityLabel={null}
      accessibilityRole={null}
      // Screen readers would also read the package's background as "Bottom Sheet", in every language.
      backgroundComponent={View}
      ref={bottomSheetRef}
      index={props.initialSnapIndex ?? 1}
      snapPoints={props.snapPoints ?? [1, deviceHeight / 2, deviceHeight - scaleSize(45) - tabBarHeight]}
      enableDynamicSizing={false}
      activeOffsetY={dragStart}
      topInset={insets.top}
      animatedIndex={props.animationPosition}
      onChange={(index) => {
        if (index !== Number(modalPosition)) props.onSettle?.(index);
      }}
      keyboardBehavior={props.enableKeyboard ? 'extend' : 'interactive'}
      keyboardBlurBehavior="restore"
      handleComponent={props.renderHandle ?? null}
      backgroundStyle={[styles.sheet, corners]}
      style={[extendToScreenBottom(insets), props.extraStyle]}
    >
      {props.isScrollable === false ? (
        <View style={styles.panel}>{props.renderItem?.()}</View>
      ) : (
        <BottomSheetFlatList
          key={props.listKey}
          ref={listRef}
          data={props.data ?? []}
          renderItem={props.renderItem}
          keyExtractor={(_: T, index: number) => String(index)}
          showsVerticalScrollIndicator={false}
          // The free space below the last row does not count as part of the list. Otherwise the loading indicator would
          // be in view before the next page is requested.
          onEndReachedThreshold={0.1 + Number(listStyle.paddingBottom) / deviceHeight}
          onEndReached={props.hasLoadMoreFeature ? props.onEndReached : undefined}
          ListFooterComponent={
            props.hasLoadMoreFeature && props.hasMoreData ? <ActivityIndicator style={styles.footer} /> : undefined
          }
          contentContainerStyle={listStyle}
        />
      )}
    </BottomSheet>
  );
}

const cornerRadius = scaleSize(13);

const styles = StyleSheet.create({
  sheet: { borderRadius: 0, backgroundColor: WHITE },
  panel: { flex: 1 },
  list: { flexGrow: 1, backgroundColor: WHITE },
  roundCorners: { borderTopLeftRadius: cornerRadius, borderTopRightRadius: cornerRadius },
  footer: { width: '100%', height: scaleSize(30) },
});
