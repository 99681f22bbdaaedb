import { BlurView } from 'expo-blur';
import { useEffect, type ReactNode } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { logContentItem, logScreen } from '@/core/analytics';
import { navigate } from '@/core/navigation';
import { dispatch, readState, useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { BLACK_WITH_FOUR_TRANSPARENCY } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { bold, regular, theme } from '@/kit/look/theme';
import { Sheet } from '@/kit/Sheet';
import { useText } from '@/localisation/useText';
import { ChoiceTile } from '@/scanner/components/ChoiceTile';
import { openGuide, selectType } from '@/scanner/flows/modes';
import { closeCamera, update } from '@/scanner/flows/steps';
import { selectArea, type Choice } from '@/scanner/records/choices';

const setIsChoosingGuide = (isChoosingGuide: boolean) => dispatch(update({ isChoosingGuide }));

/** Guests have to sign in before they can record. The guides are open to everybody. */
const choose = (title: string, next: () => void) => () => {
  logContentItem('user_click', title);
  if (readState().users.isLogin) next();
  else navigate('Login');
};
const record = (choice: Choice) => choose(choice.title, () => selectType(choice));

/** The select page: the first page of the camera screen, with the modes and their guides. */
export function ScannerSelectPage() {
  const isChoosingGuide = useStore((state) => state.scanner.isChoosingGuide);
  useEffect(() => logScreen('camera/select_function'), []);
  return (
    <View style={StyleSheet.absoluteFill}>
      <BlurView intensity={15} tint="default" style={StyleSheet.absoluteFill} />
      {isChoosingGuide ? <Guides /> : <Modes />}
    </View>
  );
}

function Modes() {
  const t = useText();
  const hasOctopus = useStore((state) => !!state.users.userInfo.octopusID);
  const [photo, barcode] = selectArea.recycling.content;
  const [qrCode] = selectArea.qrReceipt.content;
  const openGuides = () => {
    logContentItem('user_click', 'recycling_guide_question_mark');
    setIsChoosingGuide(true);
  };
  return (
    <Sheet veil={BLACK_WITH_FOUR_TRANSPARENCY} title={t('scan_select_page_title')} onClose={closeCamera}>
      <BaseText style={styles.warning}>{t('scan_select_page_description')}</BaseText>
      <Heading icon={require('@assets/images/scanner/recycling.png')} text={t('select_page_recycling')}>
        <TouchableOpacity
          accessibilityRole="button"
          aria-label={t('select_page_quick_guide')}
          hitSlop={scaleSize(12)}
          onPress={openGuides}
        >
          <Image source={require('@assets/images/scanner/questionGrey.png')} style={styles.question} />
        </TouchableOpacity>
      </Heading>
      <View style={styles.tiles}>
        <ChoiceTile choice={photo} onPress={record(photo)} />
        <ChoiceTile hasBonus choice={barcode} onPress={record(barcode)} />
      </View>
      {!hasOctopus && <Octopus />}
      <TouchableOpacity accessibilityRole="button" onPress={record(qrCode)} style={styles.link}>
        <Image source={require('@assets/images/scanner/qrCode.png')} style={styles.icon} />
        <BaseText style={styles.linkText}>{t('select_page_scan_qr_receipt')}</BaseText>
        <Image source={require('@assets/images/arrow_next.png')} style={styles.arrow} />
      </TouchableOpacity>
    </Sheet>
  );
}

function Octopus() {
  const t = useText();
  const title = 'select_page_link_your_octopus';
  const link = choose(title, () => navigate('LinkMyOctopusV2', { fromSelectPage: true }));
  return (
    <>
      <Heading icon={require('@assets/images/scanner/rides.png')} text={t('select_page_tramex_rides')} />
      <TouchableOpacity accessibilityRole="button" activeOpacity={0.8} onPress={link} style={styles.octopus}>
        <Image source={require('@assets/images/scanner/octopusBackground.png')} style={styles.octopusPicture} />
        <BaseText style={styles.linkText}>{t(title)}</BaseText>
      </TouchableOpacity>
    </>
  );
}

function Heading({ icon, text, children }: { icon: number; text: string; children?: ReactNode }) {
  return (
    <View style={styles.heading}>
      <Image source={icon} style={styles.icon} />
      <BaseText role="heading" style={styles.headingText}>
        {text}
      </BaseText>
      {children}
    </View>
  );
}

function Guides() {
  const t = useText();
  const open = ({ type }: Choice) => {
    logContentItem('user_click', `recycling_guide_select_${type === 'RECYCLING' ? 'photo_taking' : 'barcode'}`);
    openGuide(type);
  };
  return (
    <Sheet veil={BLACK_WITH_FOUR_TRANSPARENCY} onClose={closeCamera}>
      <TouchableOpacity
        accessibilityRole="button"
        aria-label={t('go_back')}
        hitSlop={scaleSize(12)}
        onPress={() => setIsChoosingGuide(false)}
        style={styles.back}
      >
        <Image source={require('@assets/images/arrow_back.png')} style={styles.icon} />
      </TouchableOpacity>
      <BaseText role="heading" style={styles.guideTitle}>
        {t('select_page_quick_guide')}
      </BaseText>
      <BaseText style={styles.guideText}>{t('select_page_quick_guide_description')}</BaseText>
      <View style={styles.tiles}>
        {selectArea.recycling.guideContent.map((guide) => (
          <ChoiceTile isTextAbove key={guide.type} choice={guide} onPress={() => open(guide)} />
        ))}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  warning: { ...regular(12), lineHeight: scaleSize(16), marginTop: -theme.spacing[4], color: theme.description },
  heading: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[8], marginTop: theme.spacing[20] },
  headingText: { ...theme.H4, color: theme.primaryFontColor },
  icon: { width: scaleSize(24), height: scaleSize(24) },
  question: { width: scaleSize(18), height: scaleSize(18) },
  tiles: { flexDirection: 'row', gap: theme.spacing[12], marginTop: theme.spacing[12] },
  octopus: {
    height: scaleSize(84),
    overflow: 'hidden',
    marginTop: theme.spacing[12],
    padding: theme.spacing[16],
    borderRadius: scaleSize(12),
  },
  octopusPicture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing[8],
    marginTop: theme.spacing[16],
    marginBottom: -theme.spacing[8],
    paddingVertical: theme.spacing[8],
  },
  linkText: { ...theme.P2, color: theme.primaryFontColor },
  arrow: { width: scaleSize(18), height: scaleSize(18), marginLeft: 'auto' },
  back: { alignSelf: 'flex-start' },
  guideTitle: {
    ...bold(20),
    lineHeight: scaleSize(26),
    marginTop: theme.spacing[12],
    textAlign: 'center',
    color: theme.primaryFontColor,
  },
  guideText: { ...theme.P3, marginVertical: theme.spacing[8], textAlign: 'center', color: theme.description },
});
