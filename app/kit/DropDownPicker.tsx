import { useRef, useState, type ComponentRef } from 'react';
import {
  Image,
  Keyboard,
  StyleSheet,
  TouchableOpacity,
  View,
  type StyleProp,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { BaseText, BaseTextInput } from '@/kit/BaseText';
import {
  BLACK_TRULY,
  DARK_CYAN,
  DESCRIPTION_GREY,
  FILTER_BAR_BACKGROUND,
  LIGHT_GREY_BF,
  PRIMARY_BLACK,
  WHITE,
} from '@/kit/look/colours';
import { ExpandArrow } from '@/kit/ExpandArrow';
import { scaleSize } from '@/kit/look/sizes';
import { regular, theme } from '@/kit/look/theme';
import { useIncrementalRender } from '@/kit/useIncrementalRender';
import { useText } from '@/localisation/useText';
import { OverflowScrollView } from '@/platform/overflowScrollView';
import { isBrowser } from '@/platform/phone';
import { keyboardDismissMode } from '@/platform/touch';

export type DropDownItem<V> = {
  label?: string | null;
  value: V;
  /** Shows the item as a heading for the ones below it. */
  disabled?: boolean;
};

type DropDownPickerProps<V> = {
  open: boolean;
  setOpen: (open: boolean) => void;
  value?: V | null;
  setValue?: (value: V) => void;
  placeholder?: string;
  items?: readonly DropDownItem<V>[];
  /** Renders only the open list, for a caller that has its own field. */
  hideText?: boolean;
  filterable?: boolean;
  /** For long labels, such as those of student halls: shows up to three lines. */
  isHall?: boolean;
  /** Receives the field's height on each layout. */
  setHallAreaHeight?: (height: number) => void;
  extraContainerStyle?: StyleProp<ViewStyle>;
  extraDropDownStyle?: StyleProp<ViewStyle>;
  /** The height of the open list, already scaled. */
  defaultDropDownHeight?: number;
};

/**
 * A field that opens a list below it. The open list pushes the rest of the page down. To make it cover what follows
 * instead, give that a negative top margin of `getDropDownHeight` plus the gap of 4 while the list is open.
 */
export function DropDownPicker<V>(props: DropDownPickerProps<V>) {
  const { open, setOpen, value, setValue, placeholder = '', items = [], hideText, filterable = false } = props;
  const chosen = items.find((item) => !item.disabled && item.value === value);
  const [filterName, setFilterName] = useState('');
  const list = useRef<ComponentRef<typeof OverflowScrollView>>(null);
  const lines = props.isHall ? 3 : undefined;

  const toggle = () => {
    Keyboard.dismiss();
    setOpen(!open);
  };
  const pick = (picked: V) => {
    setValue?.(picked);
    setOpen(false);
  };
  const filter = (text: string) => {
    setFilterName(text);
    list.current?.scrollTo({ y: 0, animated: false });
  };
  return (
    <View {...stopTouchPropagation} style={[styles.area, props.extraContainerStyle]}>
      {!hideText && (
        <View onLayout={({ nativeEvent }) => props.setHallAreaHeight?.(nativeEvent.layout.height)}>
          <TouchableOpacity
            accessibilityRole="button"
            aria-expanded={open}
            activeOpacity={0.8}
            onPress={toggle}
            style={styles.field}
          >
            <BaseText
              numberOfLines={lines}
              style={[styles.label, !value && styles.placeholder, props.isHall && styles.hallLabel]}
            >
              {chosen?.label ?? placeholder}
            </BaseText>
            <ExpandArrow isOpen={open} style={styles.mark} />
          </TouchableOpacity>
          <View style={styles.fieldLine} />
        </View>
      )}
      {open && (
        <View
          style={[
            styles.panel,
            props.extraDropDownStyle,
            { height: props.defaultDropDownHeight || getDropDownHeight(items, filterable) },
          ]}
        >
          {filterable && <FilterBar text={filterName} onChange={filter} />}
          <OverflowScrollView
            ref={list}
            nestedScrollEnabled
            bounces={false}
            overScrollMode="never"
            keyboardShouldPersistTaps="handled"
            keyboardDismissMode={keyboardDismissMode}
          >
            <Items items={items} value={value} onPick={pick} filterName={filterable ? filterName : ''} lines={lines} />
          </OverflowScrollView>
        </View>
      )}
    </View>
  );
}

/** The height of the open list. It stays the same while the member filters the items. */
export const getDropDownHeight = (items: readonly DropDownItem<unknown>[], filterable = false): number => {
  const headings = items.filter(({ disabled }) => disabled).length;
  const rows = (items.length - headings) * 60 + headings * 40 + (filterable ? 84 : 0);
  return scaleSize(Math.min(300, rows));
};

type FilterBarProps = { text: string; onChange: (text: string) => void };

function FilterBar({ text, onChange }: FilterBarProps) {
  const t = useText();
  return (
    <View style={styles.filterBar}>
      <Image source={require('@assets/images/brandSearchIcon.png')} style={styles.filterIcon} />
      <BaseTextInput
        value={text}
        onChangeText={onChange}
        placeholder={t('barcode_brand_name_search')}
        placeholderTextColor={DESCRIPTION_GREY}
        underlineColorAndroid="transparent"
        style={styles.filterText}
      />
      {text !== '' && (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={t('discover.discover_filter_clear_all')}
          onPress={() => onChange('')}
        >
          <Image source={require('@assets/images/brandSearchClearIcon.png')} style={styles.clearIcon} />
        </TouchableOpacity>
      )}
    </View>
  );
}

type ItemsProps<V> = {
  items: readonly DropDownItem<V>[];
  value: V | null | undefined;
  onPick: (value: V) => void;
  filterName: string;
  lines?: number;
};

function Items<V>({ items, value, onPick, filterName, lines }: ItemsProps<V>) {
  const t = useText();
  const prefix = filterName.toLowerCase();
  const shownItems = filterName
    ? items.filter(({ label, disabled }) => !disabled && label?.toLowerCase().startsWith(prefix))
    : items;
  const count = useIncrementalRender(shownItems.length, 20);

  if (filterName && !shownItems.length) {
    return <BaseText style={styles.noResult}>{t('barcode_brand_name_search_no_result', { filterName })}</BaseText>;
  }
  return shownItems.slice(0, count).map((item, index) => {
    if (item.disabled) {
      return (
        <BaseText key={index} numberOfLines={1} style={styles.heading}>
          {item.label}
        </BaseText>
      );
    }
    const isChosen = item.value === value;
    const isLong = !!lines && !filterName;
    return (
      <TouchableOpacity
        key={index}
        accessibilityRole="button"
        aria-selected={isChosen}
        activeOpacity={0.8}
        onPress={() => onPick(item.value)}
        style={[styles.item, isLong && styles.longItem, index < shownItems.length - 1 && styles.itemLine]}
      >
        {filterName ? (
          <BoldFilterNameInString label={item.label ?? ''} filterName={filterName} />
        ) : (
          <BaseText
            numberOfLines={lines ?? 2}
            style={[styles.label, isChosen && styles.chosen, isLong && styles.longLabel]}
          >
            {item.label}
          </BaseText>
        )}
        {isChosen && <Image source={require('@assets/images/selectedIcon.png')} style={styles.mark} />}
      </TouchableOpacity>
    );
  });
}

type BoldFilterNameInStringProps = { label: string; filterName: string };

/** Shows the typed letters at the start of the label in bold, and also the rest if it repeats them. */
export function BoldFilterNameInString({ label, filterName }: BoldFilterNameInStringProps) {
  const parts = [label.slice(0, filterName.length), label.slice(filterName.length)];
  return (
    <BaseText numberOfLines={2} style={styles.filteredLabel}>
      {parts.map((part, index) => (
        <BaseText key={index} style={[styles.label, part.toLowerCase() === filterName.toLowerCase() && styles.typed]}>
          {part}
        </BaseText>
      ))}
    </BaseText>
  );
}

/** A screen may close the list when it is tapped beside the picker, so taps on the picker must not reach it. */
const stopTouchPropagation: ViewProps = {
  onStartShouldSetResponder: () => true,
  ...(isBrowser && { onClick: (event) => event.stopPropagation() }),
};

const text = { ...regular(16) };
const line = { borderBottomWidth: 1, borderColor: LIGHT_GREY_BF };

const styles = StyleSheet.create({
  area: { zIndex: 1000 },
  field: { minHeight: scaleSize(30), flexDirection: 'row', alignItems: 'center' },
  fieldLine: { height: 1, backgroundColor: LIGHT_GREY_BF },
  label: { ...text, flexShrink: 1, color: PRIMARY_BLACK },
  placeholder: { color: LIGHT_GREY_BF },
  hallLabel: { marginVertical: scaleSize(10), marginRight: scaleSize(16) },
  mark: { marginLeft: 'auto' },

  panel: {
    width: scaleSize(324),
    marginTop: scaleSize(4),
    marginLeft: scaleSize(2),
    borderRadius: scaleSize(16),
    backgroundColor: WHITE,
    boxShadow: '0px 1px 3px rgba(0, 0, 0, 0.22)',
  },
  filterBar: {
    height: scaleSize(44),
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: scaleSize(20),
    marginHorizontal: scaleSize(16),
    borderRadius: scaleSize(8),
    backgroundColor: FILTER_BAR_BACKGROUND,
  },
  filterIcon: { width: scaleSize(20), height: scaleSize(20), marginHorizontal: scaleSize(8) },
  filterText: { ...text, flex: 1, padding: 0, color: BLACK_TRULY },
  clearIcon: { width: scaleSize(20), height: scaleSize(20), marginRight: scaleSize(10) },
  noResult: { ...text, marginTop: scaleSize(20), marginHorizontal: scaleSize(16), color: DESCRIPTION_GREY },

  heading: {
    ...text,
    height: scaleSize(20),
    lineHeight: scaleSize(20),
    marginTop: scaleSize(20),
    marginHorizontal: scaleSize(16),
    color: DESCRIPTION_GREY,
  },
  item: { height: scaleSize(60), flexDirection: 'row', alignItems: 'center', marginHorizontal: scaleSize(16) },
  longItem: { height: 'auto', minHeight: scaleSize(60) },
  itemLine: line,
  longLabel: { marginVertical: scaleSize(20), marginRight: scaleSize(16) },
  chosen: { fontFamily: theme.fontSemiBold, color: DARK_CYAN },
  filteredLabel: { width: scaleSize(270) },
  typed: { fontFamily: theme.fontSemiBold },
});
