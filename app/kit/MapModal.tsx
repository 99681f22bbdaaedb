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
  /** Drawn once, without a list. */
  | { isScrollable: false; data?: undefined; renderItem?: () => ReactElement | null };

type MapModalProps<T> = SheetContent<T> & {
  /** The heights at which the sheet rests, lowest first; a sliver, half the screen and nearly all of it by default. */
  snapPoints?: number[];
  initialSnapIndex?: number;
  /** Where the owner knows the sheet to be; `onSettle` tells of every other place. */
  modalPosition?: number;
  onSettle?: (index: number) => void;
  /** Leaves the tab bar free. */
  hasBottomBar?: boolean;
  hasLoadMoreFeature?: boolean;
  hasMoreData?: boolean;
  /** May come again while a load is under way. */
  onEndReached?: () => void;
  /** Grows the sheet to its full height while the keyboard is up. */
  enableKeyboard?: boolean;
  renderHandle?: BottomSheetProps['handleComponent'];
  bottomSheetRef?: Ref<BottomSheet>;
  listRef?: Ref<BottomSheetFlatListMethods>;
  /** Follows the sheet between its places: 0.5 is half way from the first to the second. */
  animationPosition?: SharedValue<number>;
  extraStyle?: StyleProp<ViewStyle>;
  extraContainerStyle?: StyleProp<ViewStyle>;
};

/**
 * A finger that moves sideways is for what lies in the sheet, such as a row to swipe: on Android the sheet would take it
 * first.
 */
const dragStart: [number, number] = [-8, 8];

/** The sheet over a map or a camera, which the member drags from height to height. */
export function MapModal<T>({ bottomSheetRef, listRef, modalPosition = 1, ...props }: MapModalProps<T>) {
  const insets = useSafeAreaInsets();
  const corners = Number(modalPosition) !== 0 && styles.roundCorners;
  const tabBarHeight = props.hasBottomBar ? getBottomMaskHeight(insets) : 0;
  return (
    <BottomSheet
      // By itself the package makes one element of it all, and no screen reader gets to what lies in it.
      accessible={null}
      accessibilityLabel={null}
      accessibilityRole={null}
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
          ref={listRef}
          data={props.data ?? []}
          renderItem={props.renderItem}
          keyExtractor={(_: T, index: number) => String(index)}
          showsVerticalScrollIndicator={false}
          onEndReachedThreshold={0.1}
          onEndReached={props.hasLoadMoreFeature ? props.onEndReached : undefined}
          ListFooterComponent={
            props.hasLoadMoreFeature && props.hasMoreData ? <ActivityIndicator style={styles.footer} /> : undefined
          }
          // One style: of a list the package takes the first two.
          contentContainerStyle={StyleSheet.flatten([
            styles.list,
            corners,
            { paddingBottom: bottomSheetContentPadding(insets, 20) },
            props.extraContainerStyle,
          ])}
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
