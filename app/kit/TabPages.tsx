import { useState, type ReactElement } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Carousel } from '@/kit/Carousel';
import { deviceWidth } from '@/kit/look/sizes';
import { isBrowser } from '@/platform/phone';

type TabPagesProps<T> = {
  data: readonly T[];
  page: number;
  renderPage: (item: T, index: number) => ReactElement;
  onSettle?: (page: number) => void;
  style?: StyleProp<ViewStyle>;
};

const noop = () => undefined;

/** The pages of tabs inside a scrolling page. They are as high as the current page, so that nothing is cut off. */
export function TabPages<T>({ data, page, renderPage, onSettle = noop, style }: TabPagesProps<T>) {
  const [heights, setHeights] = useState<Record<number, number>>({});
  return (
    <View style={[styles.pages, { height: heights[page] }, style]}>
      <Carousel
        data={data}
        width={deviceWidth}
        page={page}
        onSettle={onSettle}
        canSwipe={false}
        renderPage={(item, index) => (
          <View
            onLayout={({ nativeEvent: { layout } }) =>
              setHeights((previous) => ({ ...previous, [index]: layout.height }))
            }
          >
            {renderPage(item, index)}
          </View>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // With `hidden`, a phone would lay out the pages within the last measured height, in which an element with `flex: 1`
  // may get no height at all.
  pages: { overflow: isBrowser ? 'hidden' : 'scroll' },
});
