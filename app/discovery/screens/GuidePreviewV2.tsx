import { useEffect } from 'react';
import { Image, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { logScreen } from '@/core/analytics';
import { navGoBack, push } from '@/core/navigation';
import { GUIDE_PREVIEW_TYPE, type GuideContent } from '@/discovery/records/guides';
import { BaseText } from '@/kit/BaseText';
import { TouchableImage } from '@/kit/Buttons';
import { FOREST, FOREST_5, WHITE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { bold, theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';

const openGuide = ({ type, index }: GuideContent) => {
  logScreen(`camera/guide/${type}`);
  push('GuidePreviewImage', { type, swiperIndex: index });
};

/** The list of all scan guides. */
export function GuidePreviewV2() {
  const t = useText();
  const { top, bottom } = useSafeAreaInsets();
  useEffect(() => logScreen('camera/guide'), []);
  return (
    <View style={styles.page}>
      <View style={[styles.header, { height: top + scaleSize(137) }]}>
        <Image
          source={require('@assets/images/guideHeader.png')}
          resizeMode="contain"
          style={[styles.headerPicture, { top }]}
        />
        <View style={[styles.headerTexts, { top: top + scaleSize(40) }]}>
          <BaseText role="heading" style={styles.title}>
            {t('scan_guide_button')}
          </BaseText>
          <BaseText style={styles.subtitle}>{t('scan_guide_subtitle')}</BaseText>
        </View>
      </View>
      <ScrollView
        bounces={false}
        overScrollMode="never"
        showsVerticalScrollIndicator={false}
        style={styles.list}
        contentContainerStyle={{ paddingBottom: bottom }}
      >
        {Object.values(GUIDE_PREVIEW_TYPE).map((section) => (
          <GuideSection key={section.title} {...section} />
        ))}
      </ScrollView>
      <TouchableImage
        imageResource={require('@assets/images/btnClose4.png')}
        imageStyle={styles.closeIcon}
        accessibilityLabel={t('message_close')}
        onPress={navGoBack}
        style={[styles.close, { top: top + scaleSize(15) }]}
      />
    </View>
  );
}

function GuideSection({ title, image, content }: (typeof GUIDE_PREVIEW_TYPE)['barcode']) {
  const t = useText();
  return (
    <View style={styles.card}>
      <View style={styles.band}>
        <Image source={image} style={styles.bandPicture} />
        <BaseText style={styles.bandTitle}>{t(title)}</BaseText>
      </View>
      {content.map((guide, index) => (
        <TouchableOpacity
          key={guide.type}
          accessibilityRole="button"
          activeOpacity={0.8}
          onPress={() => openGuide(guide)}
          style={[styles.row, index > 0 && styles.separated]}
        >
          <View style={styles.disc}>
            <Image source={guide.image} style={styles.icon} />
          </View>
          <BaseText style={styles.name}>{t(guide.name)}</BaseText>
          <Image source={require('@assets/images/arrow_next.png')} style={styles.icon} />
        </TouchableOpacity>
      ))}
    </View>
  );
}

const disc = scaleSize(36);
const side = scaleSize(19);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.secondaryBackgroundColor },
  header: { overflow: 'hidden', backgroundColor: FOREST },
  headerPicture: { position: 'absolute', right: 0, width: scaleSize(170), height: scaleSize(240) },
  headerTexts: { position: 'absolute', left: scaleSize(38), width: scaleSize(220) },
  title: { ...bold(24), color: WHITE },
  subtitle: { ...theme.P3, marginTop: theme.spacing[4], color: WHITE },
  list: { marginTop: -theme.spacing[16] },
  closeIcon: { width: scaleSize(24), height: scaleSize(24) },
  close: { position: 'absolute', right: scaleSize(15) },

  card: {
    width: scaleSize(343),
    alignSelf: 'center',
    marginBottom: theme.spacing[16],
    borderRadius: scaleSize(20),
    overflow: 'hidden',
    backgroundColor: WHITE,
  },
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing[12],
    paddingVertical: theme.spacing[12],
    paddingHorizontal: side,
    backgroundColor: FOREST_5,
  },
  bandPicture: { width: scaleSize(27), height: scaleSize(27) },
  bandTitle: { ...bold(16), color: theme.primaryFontColor },
  row: { flexDirection: 'row', alignItems: 'center', marginHorizontal: side, paddingVertical: theme.spacing[16] },
  separated: { borderTopWidth: 1, borderColor: theme.greyBorder },
  disc: {
    width: disc,
    height: disc,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: disc / 2,
    borderColor: theme.greyBorder,
  },
  icon: { width: scaleSize(24), height: scaleSize(24) },
  name: { ...theme.P2, flex: 1, marginLeft: theme.spacing[12], color: theme.secondaryFontColor },
});
