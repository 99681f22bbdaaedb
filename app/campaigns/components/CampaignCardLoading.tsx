import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';

type CampaignCardLoadingProps = {
  containerStyle?: StyleProp<ViewStyle>;
  imageContainerStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ViewStyle>;
};

/** A placeholder for a campaign's card while it loads. */
export function CampaignCardLoading({ containerStyle, imageContainerStyle, imageStyle }: CampaignCardLoadingProps) {
  return (
    <View style={[styles.card, containerStyle]}>
      <View style={imageContainerStyle}>
        <View style={[styles.picture, imageStyle]} />
      </View>
      <View style={styles.bars}>
        <View style={[styles.bar, styles.half]} />
        <View style={styles.bar} />
        <View style={styles.bar} />
        <View style={[styles.bar, styles.half]} />
      </View>
    </View>
  );
}

const corner = scaleSize(8);

const styles = StyleSheet.create({
  card: {
    height: scaleSize(245),
    marginTop: theme.spacing[24],
    marginLeft: theme.spacing[16],
    borderRadius: corner,
    overflow: 'hidden',
    backgroundColor: theme.primaryBackgroundColor,
  },
  picture: {
    height: '100%',
    borderTopLeftRadius: corner,
    borderTopRightRadius: corner,
    backgroundColor: theme.secondaryBackgroundColor,
  },
  bars: { gap: theme.spacing[4], padding: theme.spacing[8] },
  bar: { height: scaleSize(12), borderRadius: scaleSize(6), backgroundColor: theme.secondaryBackgroundColor },
  half: { width: '50%' },
});
