import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { BaseText } from '@/kit/BaseText';
import { GREY_FOR_LINE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { bold, regular, theme } from '@/kit/look/theme';

export type FilterItem = { id: number; name: string; icon?: number };

/** As pictures with their names, as names alone, or as one row of joined parts. */
export type FilterLook = 'pictures' | 'names' | 'joined';

type FilterSectionProps = {
  title: string;
  items: readonly FilterItem[];
  look: FilterLook;
  selected: readonly number[];
  onPress: (id: number) => void;
};

export function FilterSection({ title, items, look, selected, onPress }: FilterSectionProps) {
  return (
    <View style={styles.section}>
      <BaseText role="heading" style={styles.title}>
        {title}
      </BaseText>
      <View style={[styles.items, look === 'joined' && styles.joined]}>
        {items.map((item, index) => (
          <FilterChip
            key={item.id}
            name={item.name}
            icon={look === 'pictures' ? item.icon : undefined}
            isSelected={selected.includes(item.id)}
            onPress={() => onPress(item.id)}
            style={[
              look === 'pictures' && styles.box,
              look === 'joined' && [
                styles.part,
                index === 0 && styles.first,
                index === items.length - 1 && styles.last,
              ],
            ]}
          />
        ))}
      </View>
    </View>
  );
}

type FilterChipProps = Omit<FilterItem, 'id'> & { isSelected: boolean; onPress: () => void; style?: object };

export function FilterChip({ name, icon, isSelected, onPress, style }: FilterChipProps) {
  return (
    <TouchableOpacity
      role="checkbox"
      aria-checked={isSelected}
      activeOpacity={0.8}
      onPress={onPress}
      style={[styles.chip, style, isSelected && styles.selectedChip]}
    >
      {icon !== undefined && <Image source={icon} resizeMode="contain" style={styles.picture} />}
      <BaseText style={[styles.name, isSelected && styles.selectedName]}>{name}</BaseText>
    </TouchableOpacity>
  );
}

const side = theme.spacing[12];
const corner = scaleSize(20);

const styles = StyleSheet.create({
  section: { gap: theme.spacing[12], paddingVertical: theme.spacing[20], paddingHorizontal: theme.spacing[16] },
  title: { ...theme.H4, color: theme.primaryFontColor },
  items: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.spacing[8] },
  joined: { flexWrap: 'nowrap', gap: 0 },

  // The thicker frame of a chosen one takes its room from the inside: nothing moves.
  chip: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: theme.spacing[8] + 1,
    paddingHorizontal: side + 1,
    borderWidth: 1,
    borderRadius: corner,
    borderColor: GREY_FOR_LINE,
    backgroundColor: theme.primaryBackgroundColor,
  },
  selectedChip: {
    paddingVertical: theme.spacing[8],
    paddingHorizontal: side,
    borderWidth: 2,
    borderColor: theme.primaryFontColor,
  },
  box: { width: scaleSize(109), gap: theme.spacing[4], borderRadius: scaleSize(12) },
  part: { flex: 1, paddingHorizontal: theme.spacing[4], borderRadius: 0 },
  first: { borderTopLeftRadius: corner, borderBottomLeftRadius: corner },
  last: { borderTopRightRadius: corner, borderBottomRightRadius: corner },
  picture: { width: scaleSize(65), height: scaleSize(50) },
  name: { ...regular(12), lineHeight: scaleSize(16), textAlign: 'center', color: theme.secondaryFontColor },
  selectedName: { ...bold(12), color: theme.primaryFontColor },
});
