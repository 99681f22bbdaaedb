import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { logContentItem, logScreen } from '@/core/analytics';
import { goBack, navigate, navReplace, useIsOnTop, type ScreenProps } from '@/core/navigation';
import { createAction, dispatch, useStore } from '@/core/store';
import { showCustomToast } from '@/core/toasts';
import { FilterChip, FilterSection, type FilterItem, type FilterLook } from '@/discovery/components/FilterSection';
import { RECYCLING_TIPS_ALL_SUBCATEGORIES } from '@/discovery/records/materials';
import { FilterType, screenNames, type StoreFilterSelection } from '@/discovery/records/stores';
import { ClickableText } from '@/kit/Buttons';
import { HeaderLeftBack, MainNavBar } from '@/kit/Headers';
import { LoadingCover } from '@/kit/LoadingPage';
import { theme } from '@/kit/look/theme';
import { Page } from '@/kit/Page';
import type { TextKey } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';

type Choice = 'subCategory' | 'brand' | 'district';
type Section = {
  title: TextKey;
  choice: Choice;
  look: FilterLook;
  /** The store category that holds the items: the catalogue calls it by this text, one in every language alike. */
  category?: TextKey | 'Activities';
};

const common: Section = {
  title: 'discover.discover_common_recylables',
  choice: 'subCategory',
  look: 'pictures',
  category: 'discover.discover_common_recylables',
};
const materials: Section = {
  title: 'discover.discover_recylable_materials',
  choice: 'subCategory',
  look: 'names',
  category: 'discover.materials',
};
const activities: Section = {
  title: 'discover.discover_activity',
  choice: 'subCategory',
  look: 'joined',
  category: 'Activities',
};
const greenShopping: Section = {
  title: 'discover.discover_filter_green_shopping',
  choice: 'subCategory',
  look: 'pictures',
  category: 'discover.discover_filter_green_shopping',
};
const brand: Section = { title: 'discover.discover_filter_brand', choice: 'brand', look: 'names' };
const district: Section = { title: 'discover.discover_filter_district', choice: 'district', look: 'names' };

const sections: Record<FilterType, Section[]> = {
  [FilterType.Activities]: [common, materials, brand, district],
  [FilterType.Brand]: [common, materials, activities, district],
  [FilterType.Recycling]: [common, materials, brand, district],
  [FilterType.GreenDining]: [brand, district],
  [FilterType.WaterFilling]: [district],
  [FilterType.PlantMilk]: [brand, district],
  [FilterType.GreenShopping]: [greenShopping, brand, district],
};

/** Where bottles may be taken back by a machine. */
const hasMachines: readonly FilterType[] = [FilterType.Activities, FilterType.Brand, FilterType.Recycling];

const nothing: StoreFilterSelection = { subCategory: [], brand: [], district: [], searchForReverse: false };

const toggled = (ids: number[], id: number) => (ids.includes(id) ? ids.filter((known) => known !== id) : [...ids, id]);

const logMaterials = (ids: number[]) => {
  for (const { id, nameEN } of RECYCLING_TIPS_ALL_SUBCATEGORIES) {
    if (id < 4 || id > 12 || !ids.includes(id)) continue;
    const name = nameEN.replaceAll(',', '').replaceAll(' ', '_').toLowerCase();
    logContentItem('user_click', `recycling_filter_${name}`);
  }
};

/** Narrows the search of the map. */
export function SelectedPage({ route: { params } }: ScreenProps<'SelectedPage'>) {
  const { text: filterType = FilterType.Activities, fromMain } = params?.data ?? {};
  const t = useText();
  const [selection, setSelection] = useState(params?.selected ?? nothing);
  const [hasSearched, setSearched] = useState(false);
  const isLoading = useStore((state) => state.discover.storeLoading);
  const itemsOf = useItems();
  const isOnTop = useIsOnTop();

  const screen = screenNames[filterType] && `${screenNames[filterType]}/filter`;
  useEffect(() => {
    dispatch(createAction('stores/storeInitData')());
    logScreen(screen);
  }, [screen]);
  const logListing = () => logScreen(screen && `${screen}/listing`);

  const showResults = (count: number | false, info?: { netWorkError: boolean }) => {
    if (!isOnTop()) return;
    if (count) {
      logListing();
      (fromMain ? navReplace : navigate)('LocationFilterResult', { dataLoaded: true });
    } else if (!info?.netWorkError) {
      showCustomToast(require('@assets/images/emptyNoDataIcon.png'), t('discover.discover_filter_no_result'));
    }
  };
  const apply = () => {
    const { subCategory, brand: brands, district: districts, searchForReverse } = selection;
    logMaterials(subCategory);
    setSearched(true);
    dispatch(
      createAction('discover/getFilteredStores')({
        filterKeys: { brands, subcategories: subCategory, districts, searchForReverse },
        afterAction: showResults,
      }),
    );
  };
  const leave = () => {
    logListing();
    goBack();
  };

  return (
    <Page header={<FilterHeader onBack={leave} onClear={() => setSelection(nothing)} onApply={apply} />}>
      <ScrollView showsVerticalScrollIndicator={false}>
        {hasMachines.includes(filterType) && (
          <View style={styles.machines}>
            <FilterChip
              name={t('discover.search_vending_machinese')}
              isSelected={selection.searchForReverse}
              onPress={() => setSelection({ ...selection, searchForReverse: !selection.searchForReverse })}
            />
          </View>
        )}
        {sections[filterType].map((section, index) => (
          <View key={section.title} style={(index > 0 || hasMachines.includes(filterType)) && styles.line}>
            <FilterSection
              title={t(section.title)}
              items={itemsOf(section)}
              look={section.look}
              selected={selection[section.choice]}
              onPress={(id) => setSelection({ ...selection, [section.choice]: toggled(selection[section.choice], id) })}
            />
          </View>
        ))}
      </ScrollView>
      {hasSearched && isLoading && <LoadingCover />}
    </Page>
  );
}

/** What can be chosen, out of the catalogue. */
const useItems = () => {
  const t = useText();
  const categories = useStore((state) => state.stores.combinedCategories);
  const brands = useStore((state) => state.stores.storeBrands);
  const districts = useStore((state) => state.stores.districts);
  return ({ choice, category }: Section): readonly FilterItem[] => {
    if (choice === 'brand') return brands;
    if (choice === 'district') return districts;
    // The catalogue's own choice of everything is no filter.
    const name = category && category !== 'Activities' ? t(category) : 'Activities';
    return categories[name]?.filter((item) => item.name !== 'All') ?? [];
  };
};

type FilterHeaderProps = { onBack: () => void; onClear: () => void; onApply: () => void };

function FilterHeader({ onBack, onClear, onApply }: FilterHeaderProps) {
  const t = useText();
  const link = (text: TextKey, onPress: () => void) => (
    <ClickableText
      clickable
      text={t(text)}
      onPress={onPress}
      textStyle={styles.link}
      backgroundStyle={styles.linkArea}
    />
  );
  return (
    <MainNavBar
      headerLeft={
        <>
          <HeaderLeftBack onPress={onBack} />
          <View style={styles.besideBack}>{link('discover.discover_filter_clear_all', onClear)}</View>
        </>
      }
      headerRight={link('discover.discover_filter_apply', onApply)}
    />
  );
}

const styles = StyleSheet.create({
  machines: { alignItems: 'flex-start', padding: theme.spacing[16] },
  line: { borderTopWidth: 1, borderColor: theme.greyBorder },
  besideBack: { marginLeft: theme.navBarHeight },
  linkArea: { paddingVertical: theme.spacing[12], paddingHorizontal: theme.spacing[16] },
  link: { ...theme.P1, color: theme.primaryFontColor },
});
