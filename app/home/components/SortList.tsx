import { useLayoutEffect, useState, type ReactElement } from 'react';
import { View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming, type SharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { isBrowser } from '@/platform/phone';

type SortListProps<T> = {
  rows: readonly T[];
  rowHeight: number;
  keyOf: (row: T) => string;
  canMove: (row: T) => boolean;
  /** The parent changes the order of `rows`. If it does not, the row moves back to its old place. */
  onDrop: (from: number, to: number) => void;
  renderRow: (row: T, index: number, isDragged: boolean) => ReactElement;
};
/** The old and the new index of the dragged row, and its distance from the old place in pixels. */
type Drag = { from: number; to: number; by: number };
const noDrag: Drag = { from: -1, to: -1, by: 0 };

/** A list that is sorted by drag and drop after a long press. All rows have the same height. */
export function SortList<T>({ rows, rowHeight, keyOf, canMove, onDrop, renderRow }: SortListProps<T>) {
  const drag = useSharedValue(noDrag);
  const [dragged, setDragged] = useState(-1);
  const [drops, setDrops] = useState(0);
  // Resets the drag in the same commit in which the rows get their new order. If it were reset before, the row would
  // flash in its old place. `drops` also resets it if the parent leaves the order as it is.
  useLayoutEffect(() => drag.set(noDrag), [rows, drops, drag]);
  const drop = ({ from, to }: Drag) => {
    setDragged(-1);
    setDrops((count) => count + 1);
    if (from >= 0) onDrop(from, to);
  };
  return (
    <View>
      {rows.map((row, index) => (
        <Row
          key={keyOf(row)}
          index={index}
          drag={drag}
          rowHeight={rowHeight}
          drop={drop}
          last={rows.length - 1}
          canMove={canMove(row)}
          lift={setDragged}
        >
          {renderRow(row, index, index === dragged)}
        </Row>
      ))}
    </View>
  );
}

type RowProps = {
  index: number;
  last: number;
  rowHeight: number;
  canMove: boolean;
  drag: SharedValue<Drag>;
  lift: (index: number) => void;
  drop: (drag: Drag) => void;
  children: ReactElement;
};

function Row({ index, last, rowHeight, canMove, drag, lift, drop, children }: RowProps) {
  const pan = usePanGesture({
    enabled: canMove,
    // Before that, a finger scrolls the list. A mouse does it with the wheel, so it can drag the row at once.
    activateAfterLongPress: isBrowser ? 1 : 300,
    onActivate: () => {
      'worklet';
      drag.set({ from: index, to: index, by: 0 });
      scheduleOnRN(lift, index);
    },
    onUpdate: ({ translationY }) => {
      'worklet';
      const by = Math.min(Math.max(translationY, -index * rowHeight), (last - index) * rowHeight);
      drag.set({ from: index, to: index + Math.round(by / rowHeight), by });
    },
    onDeactivate: () => {
      'worklet';
      scheduleOnRN(drop, drag.get());
    },
  });
  const dragStyle = useAnimatedStyle(() => {
    const { from, to, by } = drag.get();
    if (from === index) return { zIndex: 1, transform: [{ translateY: by }] };
    // The rows between the old and the new place move up or down by one row.
    const step = from < 0 ? 0 : Number(from > index && to <= index) - Number(from < index && to >= index);
    return { zIndex: 0, transform: [{ translateY: from < 0 ? 0 : withTiming(step * rowHeight, { duration: 150 }) }] };
  });
  return (
    <GestureDetector gesture={pan}>
      <Animated.View style={dragStyle}>{children}</Animated.View>
    </GestureDetector>
  );
}
