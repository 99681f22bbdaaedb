import { Asset } from 'expo-asset';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goBack } from '@/core/navigation';
import { Animation } from '@/kit/Animation';
import { TouchableImage } from '@/kit/Buttons';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { MUSTARD_5 } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { i18n } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';

const pictures: Record<'en' | 'zh', number> = {
  en: require('@assets/images/howToEarn/en.png'),
  zh: require('@assets/images/howToEarn/zh.png'),
};

const pageWidth = scaleSize(375);

/** The size of the picture when it is as wide as the page. */
const sizeOf = (picture: number) => {
  const { width, height } = Asset.fromModule(picture);
  return width && height ? { width: pageWidth, height: (height / width) * pageWidth } : { width: 0, height: 0 };
};

/** Shows all ways to earn points, in one tall picture. */
export function HowToEarnPoints() {
  const t = useText();
  const { top, bottom } = useSafeAreaInsets();
  const picture = pictures[i18n.locale === 'en' ? 'en' : 'zh'];
  return (
    <View style={styles.page}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={{ paddingBottom: bottom }}>
        <Animation source={require('@assets/animation/loading.json')} style={styles.loading} />
        <CustomFastImage source={picture} defaultSource={null} imageStyle={sizeOf(picture)} />
      </ScrollView>
      <TouchableImage
        accessibilityLabel={t('message_close')}
        imageResource={require('@assets/images/onboarding/close.png')}
        imageStyle={styles.closeIcon}
        onPress={goBack}
        style={[styles.close, { top }]}
      />
    </View>
  );
}

const closeSize = scaleSize(35);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: MUSTARD_5 },
  loading: { position: 'absolute', top: scaleSize(60), width: pageWidth, height: scaleSize(64) },
  // The shadow sets the white button apart from the white cards that scroll below it.
  close: {
    position: 'absolute',
    right: scaleSize(23),
    borderRadius: closeSize / 2,
    boxShadow: theme.shadow.floating,
  },
  closeIcon: { width: closeSize, height: closeSize },
});
