import { Fragment, useEffect, useRef, useState, type ComponentRef, type ReactElement } from 'react';
import { Pressable, ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { BaseText } from '@/kit/BaseText';
import { Carousel } from '@/kit/Carousel';
import { deviceWidth, scaleSize } from '@/kit/look/sizes';
import { bold, theme } from '@/kit/look/theme';
import { tabRole } from '@/platform/tabRole';

type Tab = { key: string; title: string; render: () => ReactElement };

type TabViewProps = {
  tabs: readonly Tab[];
  /** The index of the current tab. The caller keeps it. */
  page: number;
  /** Called when a label is pressed or a swipe ends on another page. */
  onChange: (page: number) => void;
  /** Replaces the pill-shaped label. */
  renderLabel?: (title: string, isSelected: boolean) => ReactElement;
  /** Style of the row of labels. */
  labelsStyle?: StyleProp<ViewStyle>;
};

/** Pages to swipe through, below a row of labels. A page mounts when it is first shown, and then stays mounted. */
export function TabView({ tabs, page, onChange, renderLabel = pill, labelsStyle }: TabViewProps) {
  const currentKey = tabs[page]?.key;
  const [mountedKeys, setMountedKeys] = useState<readonly (string | undefined)[]>([currentKey]);
  if (!mountedKeys.includes(currentKey)) setMountedKeys([...mountedKeys, currentKey]);

  const row = useRef<ComponentRef<typeof ScrollView>>(null);
  const labelPositions = useRef<number[]>([]);
  // Keep the label before the current one visible, so that the member sees that there are tabs before it.
  useEffect(() => {
    row.current?.scrollTo({ x: (labelPositions.current[page - 1] ?? 0) - theme.spacing[16] });
  }, [page]);

  const change = (next: number) => {
    if (next !== page) onChange(next);
  };
  return (
    <View style={styles.view}>
      <ScrollView
        ref={row}
        role="tablist"
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.labels}
        contentContainerStyle={[styles.labelRow, labelsStyle]}
      >
        {tabs.map(({ key, title }, index) => (
          <Pressable
            key={key}
            role={tabRole}
            aria-selected={index === page}
            onLayout={({ nativeEvent }) => (labelPositions.current[index] = nativeEvent.layout.x)}
            onPress={() => change(index)}
            style={styles.tab}
          >
            {renderLabel(title, index === page)}
          </Pressable>
        ))}
      </ScrollView>
      <Carousel
        data={tabs}
        width={deviceWidth}
        page={page}
        onSettle={change}
        canOverscroll={false}
        style={styles.view}
        renderPage={({ key, render }) => <Fragment key={key}>{mountedKeys.includes(key) ? render() : null}</Fragment>}
      />
    </View>
  );
}

const pill = (title: string, isSelected: boolean) => (
  <View style={[styles.pill, isSelected && styles.selectedPill]}>
    <BaseText style={[styles.title, isSelected && styles.selectedTitle]}>{title}</BaseText>
  </View>
);

const styles = StyleSheet.create({
  view: { flex: 1 },
  labels: { flexGrow: 0, flexShrink: 0 },
  labelRow: {
    minHeight: scaleSize(64),
    alignItems: 'center',
    gap: scaleSize(10),
    paddingHorizontal: theme.spacing[16],
  },
  // The touch area is as high as the row.
  tab: { alignSelf: 'stretch', justifyContent: 'center' },
  pill: {
    height: scaleSize(32),
    justifyContent: 'center',
    paddingHorizontal: theme.spacing[16],
    borderWidth: 1,
    borderColor: theme.primaryButtonColor,
    borderRadius: scaleSize(16),
  },
  selectedPill: { backgroundColor: theme.primaryButtonColor },
  title: { ...bold(14), color: theme.secondaryButtonFontColor },
  selectedTitle: { color: theme.primaryButtonFontColor },
});
