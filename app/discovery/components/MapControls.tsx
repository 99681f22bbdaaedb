import { StyleSheet, TouchableOpacity } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedStyle,
  useDerivedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { useCollapsedHeight } from '@/discovery/components/ResultStores';
import { RoundButton } from '@/discovery/components/RoundButton';
import { BaseText } from '@/kit/BaseText';
import { deviceHeight, scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';

type MapControlsProps = {
  sheetPosition: SharedValue<number>;
  /** Moves the buttons up, because a store's card is open below them. */
  isRaised: boolean;
  onLocate: () => void;
  /** Without it there is no "Search this area" button. */
  onSearch?: () => void;
};

/** The buttons over the map. They move up with the sheet, and fade out when it covers the map. */
export function MapControls({ sheetPosition, isRaised, onLocate, onSearch }: MapControlsProps) {
  const t = useText();
  const raised = useDerivedValue(() => withTiming(isRaised ? 1 : 0));
  const collapsedHeight = useCollapsedHeight();
  /** `raisedDistance` leaves space for a store's card between the sheet and the button. */
  const slideWithSheet = (distance: number, raisedDistance: number) => () => {
    'worklet';
    const sheet = interpolate(sheetPosition.get(), [0, 1], [collapsedHeight, deviceHeight], Extrapolation.CLAMP);
    return {
      opacity: interpolate(sheetPosition.get(), [0.5, 0.7], [1, 0], Extrapolation.CLAMP),
      transform: [{ translateY: -sheet - interpolate(raised.get(), [0, 1], [distance, raisedDistance]) }],
    };
  };
  const locateStyle = useAnimatedStyle(slideWithSheet(scaleSize(20), scaleSize(142)));
  const searchStyle = useAnimatedStyle(slideWithSheet(scaleSize(18), scaleSize(125)));
  return (
    <>
      <Animated.View style={[styles.locate, locateStyle]}>
        <RoundButton
          label={t('discoverV2.seeNearby')}
          picture={require('@assets/images/discoveryMap/locateMe.png')}
          onPress={onLocate}
        />
      </Animated.View>
      {onSearch && (
        <Animated.View style={[styles.search, searchStyle]}>
          <TouchableOpacity accessibilityRole="button" activeOpacity={0.8} onPress={onSearch} style={styles.pill}>
            <BaseText style={styles.text}>{t('discover.searchThisArea')}</BaseText>
          </TouchableOpacity>
        </Animated.View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  locate: { position: 'absolute', bottom: 0, right: 10 },
  search: { position: 'absolute', bottom: 0, alignSelf: 'center' },
  pill: {
    minWidth: scaleSize(143),
    alignItems: 'center',
    paddingVertical: theme.spacing[12],
    paddingHorizontal: theme.spacing[20],
    borderRadius: scaleSize(22),
    backgroundColor: theme.pageBackgroundColor,
    boxShadow: theme.shadow.floating,
  },
  text: { ...theme.P1, color: theme.primaryFontColor },
});
