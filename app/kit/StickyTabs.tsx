import {
  useEffect,
  useRef,
  useState,
  type ComponentRef,
  type ComponentType,
  type ReactElement,
  type ReactNode,
  type RefObject,
} from 'react';
import { Animated, ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { ScrollBehindBar } from '@/kit/FadingNavBar';
import { scaleSize } from '@/kit/look/sizes';
import { TabPages } from '@/kit/TabPages';

export type ScrollRef = RefObject<ComponentRef<typeof ScrollView> | null>;

type LabelsProps = {
  titles: readonly string[];
  page: number;
  /** Renders the label of one tab. */
  Label: ComponentType<{ text: string; isSelected: boolean; onPress: () => void }>;
  /** Style of the row of tabs. It needs a background, because the pages scroll beneath it. */
  labelsStyle: StyleProp<ViewStyle>;
  labelRowStyle?: StyleProp<ViewStyle>;
};

type StickyTabsProps<T> = LabelsProps & {
  tabs: readonly T[];
  /** Called when a tab is pressed. The caller keeps the current `page`. */
  onChange: (page: number) => void;
  /** Called when the page has stopped moving. */
  onSettle?: (page: number) => void;
  renderPage: (tab: T) => ReactElement;
  pagesStyle?: StyleProp<ViewStyle>;
  /** Shown above the tabs. It scrolls away, but the tabs stay. */
  head: ReactNode;
  /** Shown below each page. */
  foot?: ReactNode;
  /** For a caller that reads the scroll position, or with `list` scrolls the page itself. */
  scrolled?: Animated.Value;
  list?: ScrollRef;
};

/** After a tab is pressed, the tabs ignore presses for this time. */
const tabLockMs = 500;

/** A scrolling page with tabs. They stick to the top and switch the content below them. */
export function StickyTabs<T>(props: StickyTabsProps<T>) {
  const { tabs, page, onChange, onSettle, renderPage, pagesStyle, head, foot } = props;
  const [ownScrolled] = useState(() => new Animated.Value(0));
  const ownList: ScrollRef = useRef(null);
  const { scrolled = ownScrolled, list = ownList } = props;

  const offset = useRef(0);
  useEffect(() => {
    const listener = scrolled.addListener(({ value }) => (offset.current = value));
    return () => scrolled.removeListener(listener);
  }, [scrolled]);

  const headHeight = useRef(0);
  const lockedUntil = useRef(-Infinity);
  const choose = (next: number) => {
    if (next === page || performance.now() < lockedUntil.current) return;
    lockedUntil.current = performance.now() + tabLockMs;
    onChange(next);
    // Show the new page from its top, right below the tabs.
    if (offset.current > scaleSize(152)) list.current?.scrollTo({ y: headHeight.current });
  };
  return (
    <ScrollBehindBar ref={list} scrolled={scrolled} stickyHeaderIndices={[1]} contentContainerStyle={styles.list}>
      <View onLayout={({ nativeEvent }) => (headHeight.current = nativeEvent.layout.height)}>{head}</View>
      <Labels {...props} onChoose={choose} />
      <TabPages data={tabs} page={page} onSettle={onSettle} renderPage={renderPage} style={pagesStyle} />
      {foot}
    </ScrollBehindBar>
  );
}

function Labels(props: LabelsProps & { onChoose: (page: number) => void }) {
  const { titles, page, Label, labelsStyle, labelRowStyle, onChoose } = props;
  const row = useRef<ComponentRef<typeof ScrollView>>(null);
  useEffect(() => row.current?.scrollTo({ x: scaleSize(page * 20) }), [page]);
  return (
    <View style={labelsStyle}>
      <ScrollView
        ref={row}
        role="tablist"
        horizontal
        bounces={false}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={labelRowStyle}
      >
        {titles.map((title, index) => (
          <Label key={title} text={title} isSelected={index === page} onPress={() => onChoose(index)} />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ list: { flexGrow: 1 } });
