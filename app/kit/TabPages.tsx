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

const nothing = () => undefined;

/** Pages beside each other inside of a page that scrolls. They are as high as the one that shows: none is cut. */
export function TabPages<T>({ data, page, renderPage, onSettle = nothing, style }: TabPagesProps<T>) {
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
            onLayout={({ nativeEvent: { layout } }) => setHeights((known) => ({ ...known, [index]: layout.height }))}
          >
            {renderPage(item, index)}
          </View>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // A phone would measure the pages by the height that they gave last, in which a part with `flex: 1` comes to nothing.
  pages: { overflow: isBrowser ? 'hidden' : 'scroll' },
});
