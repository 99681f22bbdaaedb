import { useEffect, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { logContentItem, logScreen } from '@/core/analytics';
import { goBack, navigate, navReplace, useFocusCheck, type ScreenProps } from '@/core/navigation';
import { createAction, dispatchAndWait } from '@/core/store';
import { showCustomToast } from '@/core/toasts';
import { FilterChip, FilterSections } from '@/discovery/components/FilterSections';
import { searchesWithVendingMachines, type Choice } from '@/discovery/components/filterChoices';
import { RECYCLING_TIPS_ALL_SUBCATEGORIES } from '@/discovery/records/materials';
import { FilterType, screenNames, type StoreFilterSelection } from '@/discovery/records/stores';
import { ClickableText, ThemedButton } from '@/kit/Buttons';
import { HeaderLeftBack, MainNavBar } from '@/kit/Headers';
import { WHITE } from '@/kit/look/colours';
import { theme } from '@/kit/look/theme';
import { Overlay } from '@/kit/Overlay';
import { Page } from '@/kit/Page';
import { usePendingPromises } from '@/kit/usePendingPromises';
import type { TextKey } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';

const emptySelection: StoreFilterSelection = { subCategory: [], brand: [], district: [], searchForReverse: false };

const toggled = (ids: number[], id: number) =>
  ids.includes(id) ? ids.filter((selectedId) => selectedId !== id) : [...ids, id];

/** The catalogue's ids of the categories "Common recyclables" and "Materials". */
const recyclableCategories = [2, 3];

/** Logs the selected materials. The analytics record only those with the ids 4 to 12. */
const logMaterials = (ids: number[]) => {
  for (const { id, nameEN } of RECYCLING_TIPS_ALL_SUBCATEGORIES) {
    if (id < 4 || id > 12 || !ids.includes(id)) continue;
    const name = nameEN.replaceAll(',', '').replaceAll(' ', '_').toLowerCase();
    logContentItem('user_click', `recycling_filter_${name}`);
  }
};

/** The filter page of the store search. */
export function SelectedPage({ route: { params } }: ScreenProps<'SelectedPage'>) {
  const { text: filterType = FilterType.Activities, fromMain } = params?.data ?? {};
  const isSingleSelect = params?.isSingleSelect;
  const t = useText();
  const [selection, setSelection] = useState(params?.selected ?? emptySelection);
  const [isSearching, track] = usePendingPromises();
  const isOnTop = useFocusCheck();

  const screen = screenNames[filterType] && `${screenNames[filterType]}/filter`;
  useEffect(() => logScreen(screen), [screen]);
  const logListing = () => logScreen(screen && `${screen}/listing`);

  // `count` is false if the search has failed. The model has already shown a toast then.
  const showResults = (count: number | false) => {
    if (!isOnTop()) return;
    if (count) {
      logListing();
      (fromMain ? navReplace : navigate)('LocationFilterResult', { dataLoaded: true });
    } else if (count === 0) {
      showCustomToast(require('@assets/images/emptyNoDataIcon.png'), t('discover.discover_filter_no_result'));
    }
  };
  const search = (filters: StoreFilterSelection, categoryID?: number[]) => {
    const { subCategory, brand: brands, district: districts, searchForReverse } = filters;
    logMaterials(subCategory);
    const filterKeys = { brands, subcategories: subCategory, categoryID, districts, searchForReverse };
    track(dispatchAndWait(createAction('discover/getFilteredStores')({ filterKeys, afterAction: showResults })));
  };
  const change = (next: StoreFilterSelection) => {
    setSelection(next);
    if (isSingleSelect) search(next);
  };
  const toggleChoice = (choice: Choice, id: number) =>
    change(
      isSingleSelect && choice === 'subCategory'
        ? { ...emptySelection, subCategory: [id] }
        : { ...selection, [choice]: toggled(selection[choice], id) },
    );
  const leave = () => {
    logListing();
    goBack();
  };

  return (
    <>
      <Page
        header={
          isSingleSelect ? (
            <MainNavBar headerLeft={<HeaderLeftBack />} />
          ) : (
            <FilterHeader
              onBack={leave}
              onClear={() => setSelection(emptySelection)}
              onApply={() => search(selection)}
            />
          )
        }
      >
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
          {isSingleSelect && (
            <ThemedButton
              text="discover.all_items"
              isFullWidth
              onPress={() => search(selection, recyclableCategories)}
              extraContainer={styles.all}
            />
          )}
          {searchesWithVendingMachines.includes(filterType) && (
            <View style={styles.machines}>
              <FilterChip
                name={t('discover.search_vending_machinese')}
                isSelected={selection.searchForReverse}
                onPress={() => change({ ...selection, searchForReverse: !selection.searchForReverse })}
              />
            </View>
          )}
          <FilterSections filterType={filterType} selection={selection} onPress={toggleChoice} />
        </ScrollView>
      </Page>
      {isSearching && (
        <Overlay>
          <ActivityIndicator size="large" color={WHITE} />
        </Overlay>
      )}
    </>
  );
}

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
  content: { flexGrow: 1 },
  all: { padding: theme.spacing[16], paddingBottom: 0 },
  machines: {
    alignItems: 'flex-start',
    padding: theme.spacing[16],
    borderBottomWidth: 1,
    borderColor: theme.greyBorder,
  },
  besideBack: { marginLeft: theme.navBarHeight },
  linkArea: { paddingVertical: theme.spacing[12], paddingHorizontal: theme.spacing[16] },
  link: { ...theme.P1, color: theme.primaryFontColor },
});
