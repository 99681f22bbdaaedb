import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { logContentItem, logScreen } from '@/core/analytics';
import { navReplace } from '@/core/navigation';
import type { RootState } from '@/core/store';
import { BarcodeGuideContent, PhotoTakingGuideContent } from '@/discovery/records/guides';
import { BaseText } from '@/kit/BaseText';
import { TouchableImage } from '@/kit/Buttons';
import { DialogButtons } from '@/kit/Dialog';
import { defaultWidth, scaleSize } from '@/kit/look/sizes';
import { bold, theme } from '@/kit/look/theme';
import { Overlay } from '@/kit/Overlay';
import { usePopupAnimation } from '@/kit/Popup';
import { useText } from '@/localisation/useText';
import { closeGuide, completeGuide, hideGuide } from '@/scanner/flows/modes';
import { quickGuides } from '@/scanner/records/guides';

type QuickGuidePromptProps = {
  /** If it was opened from the list, it also has a button back to the list and one to the full guide. */
  guide: NonNullable<RootState['scanner']['guide']>;
};

/** A short guide to recording by photo or by barcode, page by page. */
export function QuickGuidePrompt({ guide }: QuickGuidePromptProps) {
  const t = useText();
  const { top, bottom } = useSafeAreaInsets();
  const [index, setIndex] = useState(0);
  const { animationStyle, closeWithAnimation } = usePopupAnimation(true);
  const isPhoto = guide.type === 'RECYCLING';
  const pages = quickGuides[isPhoto ? 'RECYCLING' : 'BARCODE'];
  const { image, description, gaScreenId } = pages[index];
  const isLast = index === pages.length - 1;
  useEffect(() => logScreen(gaScreenId), [gaScreenId]);

  const logPress = (name: string) =>
    logContentItem('user_click', `recycling_guide_${isPhoto ? 'photo_taking' : 'barcode'}_${name}`);
  const slideOut = (next: typeof closeGuide) => () => closeWithAnimation(() => next(guide));
  const finish = () => {
    logPress('got_it');
    completeGuide(guide);
  };
  const learnMore = () => {
    logPress('learn_more');
    const { type, index: swiperIndex } = isPhoto ? PhotoTakingGuideContent : BarcodeGuideContent;
    navReplace('GuidePreviewImage', { type, swiperIndex });
  };

  return (
    <Overlay style={[styles.screen, { paddingTop: top }]}>
      <Animated.View
        style={[
          styles.panel,
          { height: scaleSize((guide.isFromList ? 612 : 570) + 24) + bottom, paddingBottom: bottom },
          animationStyle,
        ]}
      >
        <View style={styles.controls}>
          {index > 0 || guide.isFromList ? (
            <TouchableImage
              imageResource={require('@assets/images/arrow_back.png')}
              imageStyle={styles.icon}
              accessibilityLabel={t('go_back')}
              onPress={index > 0 ? () => setIndex(index - 1) : slideOut(hideGuide)}
            />
          ) : (
            <View style={styles.icon} />
          )}
          <View style={styles.dots}>
            {pages.map(({ gaScreenId: key }, pageIndex) => (
              <View key={key} style={[styles.dot, pageIndex === index && styles.activeDot]} />
            ))}
          </View>
          <TouchableImage
            imageResource={require('@assets/images/button_close.png')}
            imageStyle={styles.icon}
            accessibilityLabel={t('message_close')}
            onPress={slideOut(closeGuide)}
          />
        </View>
        <BaseText role="heading" style={styles.title}>
          {t('quickGuide_title')}
        </BaseText>
        <Image source={image} style={styles.picture} />
        <View style={styles.step}>
          <View style={styles.badge}>
            <BaseText style={styles.number}>{index + 1}</BaseText>
          </View>
          <BaseText style={styles.description}>{t(description)}</BaseText>
        </View>
        {/* Keeps room for the second button of the last page, so that the first one does not move. */}
        <View style={[styles.buttons, guide.isFromList && !isLast && styles.roomForSecond]}>
          <DialogButtons
            button={
              isLast
                ? { text: t('quickGuide_button_got_it'), onPress: finish }
                : { text: t('quickGuide_button_next'), onPress: () => setIndex(index + 1) }
            }
            secondButton={
              guide.isFromList && isLast ? { text: t('quickGuide_learn_more'), onPress: learnMore } : undefined
            }
          />
        </View>
      </Animated.View>
    </Overlay>
  );
}

const side = theme.spacing[16];
const pictureWidth = scaleSize(defaultWidth - 32);

const styles = StyleSheet.create({
  screen: { justifyContent: 'flex-end' },
  panel: {
    // Shrinks if the window is short.
    flexShrink: 1,
    minHeight: scaleSize(300),
    paddingTop: theme.spacing[20],
    paddingHorizontal: side,
    borderTopLeftRadius: scaleSize(20),
    borderTopRightRadius: scaleSize(20),
    backgroundColor: theme.pageBackgroundColor,
  },
  controls: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  icon: { width: scaleSize(24), height: scaleSize(24) },
  dots: { flexDirection: 'row', gap: theme.spacing[8] },
  dot: {
    width: scaleSize(8),
    height: scaleSize(8),
    borderRadius: scaleSize(4),
    backgroundColor: theme.onboardingDotInactive,
  },
  activeDot: { backgroundColor: theme.onboardingDotActive },
  title: {
    ...bold(20),
    lineHeight: scaleSize(26),
    marginVertical: theme.spacing[12],
    textAlign: 'center',
    color: theme.primaryFontColor,
  },
  picture: { width: pictureWidth, height: (pictureWidth * 240) / 343, borderRadius: scaleSize(12) },
  step: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[12], marginTop: theme.spacing[20] },
  badge: {
    width: scaleSize(32),
    height: scaleSize(32),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleSize(16),
    backgroundColor: theme.iconBackground,
  },
  number: { ...theme.P1, color: theme.primaryFontColor },
  description: { ...theme.P3, flex: 1, color: theme.secondaryFontColor },
  buttons: { marginTop: 'auto', marginBottom: theme.spacing[24], alignItems: 'center' },
  roomForSecond: { marginBottom: theme.spacing[24] + scaleSize(38) },
});
