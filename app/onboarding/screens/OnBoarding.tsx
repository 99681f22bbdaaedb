import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goBack } from '@/core/navigation';
import { TouchableImage } from '@/kit/Buttons';
import { Carousel } from '@/kit/Carousel';
import { WHITE } from '@/kit/look/colours';
import { deviceHeight, deviceWidth, scaleSize } from '@/kit/look/sizes';
import { PageDots } from '@/kit/PageDots';
import { i18n } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';
import { moreInfoIn } from '@/onboarding/pictures';

/** Explains how green actions save carbon, and what a saving is equal to. */
export function OnBoarding() {
  const [slides] = useState(() => moreInfoIn(i18n.locale === 'en'));
  const [page, setPage] = useState(0);
  const { top, bottom } = useSafeAreaInsets();
  const t = useText();
  return (
    <View style={styles.page}>
      <Carousel
        data={slides}
        width={deviceWidth}
        page={page}
        onSettle={setPage}
        canOverscroll={false}
        renderPage={(slide) => <Image source={slide} resizeMode="cover" style={styles.slide} />}
      />
      <PageDots
        count={slides.length}
        page={page}
        style={[styles.dots, { bottom: bottom + scaleSize(8) }]}
        dotStyle={styles.dot}
        currentStyle={styles.currentDot}
      />
      <TouchableImage
        accessibilityLabel={t('message_close')}
        imageResource={require('@assets/images/onboarding/close.png')}
        onPress={goBack}
        imageStyle={styles.closeIcon}
        style={[styles.close, { top: top + scaleSize(8) }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: WHITE },
  slide: { width: deviceWidth, height: deviceHeight },
  dots: { position: 'absolute', left: 0, right: 0 },
  dot: { backgroundColor: 'rgba(2, 67, 44, 0.3)' },
  currentDot: { width: scaleSize(20), height: scaleSize(5) },
  close: { position: 'absolute', right: scaleSize(23) },
  closeIcon: { width: scaleSize(35), height: scaleSize(35) },
});
