import { useEffect } from 'react';
import { ActivityIndicator, Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { createAction, dispatch, useStore } from '@/core/store';
import { sections, type Choice, type Section } from '@/discovery/components/filterChoices';
import type { FilterType, StoreFilterSelection } from '@/discovery/records/stores';
import { BaseText } from '@/kit/BaseText';
import { TramexNoNetworkPage } from '@/kit/BlankPages';
import { GREY_FOR_LINE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { bold, regular, theme } from '@/kit/look/theme';
import { useOnReconnect } from '@/kit/useOnReconnect';
import { useText } from '@/localisation/useText';

type FilterItem = { id: number; name: string; icon?: number };

const loadCatalogue = () => dispatch(createAction('stores/storeInitData')());

type FilterSectionsProps = {
  filterType: FilterType;
  selection: StoreFilterSelection;
  onPress: (choice: Choice, id: number) => void;
};

/** The filters for one kind of search, with the choices from the store catalogue. */
export function FilterSections({ filterType, selection, onPress }: FilterSectionsProps) {
  const t = useText();
  const isLoading = useStore((state) => state.stores.isCatalogueLoading);
  const areCategoriesMissing = useStore((state) => !state.stores.storeCategories.length);
  const itemsOf = useItems();
  const offeredSections = sections[filterType].map((section) => ({ ...section, items: itemsOf(section) }));
  const isEmpty = ({ items }: (typeof offeredSections)[number]) => !items.length;
  useEffect(() => loadCatalogue(), []);
  useOnReconnect(offeredSections.some(isEmpty), loadCatalogue);
  if (!isLoading && offeredSections.every(isEmpty)) return <TramexNoNetworkPage onPress={loadCatalogue} />;
  // While the catalogue loads, show only the sections above the first missing one, which would push down those below
  // it. A section may also be empty because the server does not have its category: do not wait for such a section.
  const isMissing = (section: (typeof offeredSections)[number]) =>
    section.choice === 'subCategory' ? areCategoriesMissing : isEmpty(section);
  const firstMissing = isLoading ? offeredSections.findIndex(isMissing) : -1;
  const loaded = firstMissing < 0 ? offeredSections : offeredSections.slice(0, firstMissing);
  const loadedSections = loaded.map(({ title, choice, layout, items }, sectionIndex) => (
    <View key={title} style={[styles.section, sectionIndex > 0 && styles.line]}>
      <BaseText role="heading" style={styles.title}>
        {t(title)}
      </BaseText>
      <View style={[styles.items, layout === 'joined' && styles.joined]}>
        {items.map((item, index) => (
          <FilterChip
            key={item.id}
            name={item.name}
            icon={layout === 'pictures' ? item.icon : undefined}
            isSelected={selection[choice].includes(item.id)}
            onPress={() => onPress(choice, item.id)}
            style={[
              layout === 'pictures' && styles.box,
              layout === 'joined' && [
                styles.part,
                index === 0 && styles.first,
                index === items.length - 1 && styles.last,
              ],
            ]}
          />
        ))}
      </View>
    </View>
  ));
  return (
    <>
      {loadedSections}
      {firstMissing >= 0 && <ActivityIndicator color={theme.primaryIconColor} style={styles.loading} />}
    </>
  );
}

const useItems = () => {
  const t = useText();
  const categories = useStore((state) => state.stores.combinedCategories);
  const brands = useStore((state) => state.stores.storeBrands);
  const districts = useStore((state) => state.stores.districts);
  return ({ choice, category }: Section): readonly FilterItem[] => {
    if (choice === 'brand') return brands;
    if (choice === 'district') return districts;
    // The catalogue's entry "All" is not a filter.
    const name = category && category !== 'Activities' ? t(category) : 'Activities';
    return categories[name]?.filter((item) => item.name !== 'All') ?? [];
  };
};

type FilterChipProps = Omit<FilterItem, 'id'> & { isSelected: boolean; onPress: () => void; style?: object };

export function FilterChip({ name, icon, isSelected, onPress, style }: FilterChipProps) {
  return (
    <TouchableOpacity
      accessibilityRole="checkbox"
      aria-checked={isSelected}
      activeOpacity={0.8}
      hitSlop={theme.spacing[4]}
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
  loading: { flex: 1, padding: theme.spacing[20] },
  line: { borderTopWidth: 1, borderColor: theme.greyBorder },
  section: { gap: theme.spacing[12], paddingVertical: theme.spacing[20], paddingHorizontal: theme.spacing[16] },
  title: { ...theme.H4, color: theme.primaryFontColor },
  items: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.spacing[8] },
  joined: { flexWrap: 'nowrap', gap: 0 },

  // A selected chip has a thicker border and less padding, so its size does not change.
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
