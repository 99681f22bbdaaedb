import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goBack, navigate } from '@/core/navigation';
import { readState, useStore } from '@/core/store';
import { RoundButton } from '@/discovery/components/RoundButton';
import { reportMissingLocation } from '@/discovery/flows';
import { BaseText } from '@/kit/BaseText';
import { HeaderCenter, HeaderLeftBack, MainNavBar } from '@/kit/Headers';
import { scaleSize } from '@/kit/look/sizes';
import { bold, theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';

const feedbackIcon = require('@assets/images/discoveryMap/feedback.png');

/** The filter icon has a different look while a filter is set. */
const useFilterIcon = () => {
  const isSet = useStore(
    ({
      discover: {
        filterKeys: { brands, districts, subcategories },
      },
    }) => [brands, districts, subcategories].some((ids) => ids?.length),
  );
  return isSet
    ? require('@assets/images/discoveryMap/filter_selected.png')
    : require('@assets/images/discoveryMap/filter.png');
};

const openFilter = () => {
  const { filterType, filterKeys } = readState().discover;
  const { subcategories = [], brands = [], districts = [], searchForReverse = false } = filterKeys;
  navigate('SelectedPage', {
    data: { text: filterType },
    selected: { subCategory: subcategories, brand: brands, district: districts, searchForReverse },
  });
};

type HeaderProps = { sheetPosition: SharedValue<number>; isShown: boolean };

const useFade = (position: SharedValue<number>, hiddenAt: number, shownAt: number) =>
  useAnimatedStyle(() => ({
    opacity: Math.min(Math.max((position.get() - hiddenAt) / (shownAt - hiddenAt), 0), 1),
  }));

/** The header while the list covers the map. */
export function ListHeader({ sheetPosition, isShown, title }: HeaderProps & { title?: string | null }) {
  const t = useText();
  const fade = useFade(sheetPosition, 0.9, 1);
  const filterIcon = useFilterIcon();
  const button = (label: string, picture: number, onPress: () => void) => (
    <TouchableOpacity accessibilityRole="button" accessibilityLabel={label} onPress={onPress} style={styles.button}>
      <Image source={picture} style={styles.icon} />
    </TouchableOpacity>
  );
  return (
    <Animated.View aria-hidden={!isShown} pointerEvents={isShown ? 'auto' : 'none'} style={[styles.top, fade]}>
      <MainNavBar
        headerLeft={<HeaderLeftBack />}
        headerCenter={
          <HeaderCenter>
            <BaseText numberOfLines={1} style={styles.title}>
              {title}
            </BaseText>
          </HeaderCenter>
        }
        headerRight={
          <View style={styles.buttons}>
            {button(t('discover.feedback'), feedbackIcon, reportMissingLocation)}
            {button(t('discover.filter'), filterIcon, openFilter)}
          </View>
        }
      />
    </Animated.View>
  );
}

/** The buttons at the top of the map. */
export function MapHeader({ sheetPosition, isShown }: HeaderProps) {
  const t = useText();
  const { top } = useSafeAreaInsets();
  const fade = useFade(sheetPosition, 0.9, 0.6);
  const filterIcon = useFilterIcon();
  return (
    <Animated.View
      aria-hidden={!isShown}
      pointerEvents={isShown ? 'box-none' : 'none'}
      style={[styles.top, styles.mapHeader, { top: Math.max(top - 10, scaleSize(10)) }, fade]}
    >
      <RoundButton label={t('go_back')} picture={require('@assets/images/arrow_back.png')} onPress={goBack} />
      <View style={styles.mapButtons}>
        <RoundButton label={t('discover.feedback')} picture={feedbackIcon} onPress={reportMissingLocation} />
        <RoundButton label={t('discover.filter')} picture={filterIcon} onPress={openFilter} />
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  top: { position: 'absolute', top: 0, left: 0, right: 0 },
  title: { maxWidth: scaleSize(200), ...bold(18), color: theme.secondaryHeaderText },
  buttons: { flex: 1, flexDirection: 'row', justifyContent: 'flex-end', marginRight: theme.spacing[8] },
  button: { width: scaleSize(40), height: scaleSize(44), alignItems: 'center', justifyContent: 'center' },
  icon: { width: scaleSize(24), height: scaleSize(24) },
  mapHeader: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: theme.spacing[16] },
  mapButtons: { flexDirection: 'row', gap: theme.spacing[8] },
});
