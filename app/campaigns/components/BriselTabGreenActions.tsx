import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { BriselHeading } from '@/campaigns/components/BriselHeading';
import { BriselPicture } from '@/campaigns/components/BriselPicture';
import { BARCODE_CAMPAIGN, PHOTO_TAKING_CAMPAIGN } from '@/core/configuration';
import { navigate, push } from '@/core/navigation';
import { readState } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { Carousel } from '@/kit/Carousel';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { CustomMarkDown } from '@/kit/Markdown';
import { PageDots } from '@/kit/PageDots';
import { i18n } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';

const openCampaign = (campaignID: string | number | undefined) => () => {
  if (campaignID !== undefined) push('CampaignDetail', { campaignID });
};
/** Opens a screen for members only. Guests are asked to sign in. */
const openForMember = (route: 'TramexRides' | 'StepProgress') => () => {
  if (readState().users.isLogin) navigate(route);
  else navigate('Login', { fromBrisel: true });
};

const actions = [
  {
    name: 'barcode',
    label: 'scan_barcode_button',
    pictures: {
      en: require('@assets/images/brisel/barcode_en.png'),
      zh: require('@assets/images/brisel/barcode_zh.png'),
    },
    open: openCampaign(BARCODE_CAMPAIGN),
  },
  {
    name: 'photoTaking',
    label: 'scan_guide_title_take_photo',
    pictures: {
      en: require('@assets/images/brisel/photoTaking_en.png'),
      zh: require('@assets/images/brisel/photoTaking_zh.png'),
    },
    open: openCampaign(PHOTO_TAKING_CAMPAIGN),
  },
  {
    name: 'tramexRides',
    label: 'TramexRides',
    pictures: {
      en: require('@assets/images/brisel/tramexRides_en.png'),
      zh: require('@assets/images/brisel/tramexRides_zh.png'),
    },
    open: openForMember('TramexRides'),
  },
  {
    name: 'steps',
    label: 'home_activities_steps_title',
    pictures: { en: require('@assets/images/brisel/steps_en.png'), zh: require('@assets/images/brisel/steps_zh.png') },
    open: openForMember('StepProgress'),
  },
] as const;

/** The tab with the green actions that also earn the sponsor's stamps. */
export function BriselTabGreenActions() {
  const [page, setPage] = useState(0);
  return (
    <LinearGradient colors={[theme.brisel, theme.pageBackgroundColor]}>
      <BriselHeading title="brisel.green_actions_title" description="brisel.green_actions_description" />
      <Carousel
        data={actions}
        width={scaleSize(324)}
        page={page}
        onSettle={setPage}
        loop
        arrangement="middle"
        renderPage={(action) => <ActionCard {...action} />}
      />
      <PageDots count={actions.length} page={page} onPress={setPage} style={styles.dots} />
      <BriselPicture name="green_actions" />
    </LinearGradient>
  );
}

function ActionCard({ name, label, pictures, open }: (typeof actions)[number]) {
  const t = useText();
  return (
    <View style={styles.card}>
      <TouchableOpacity accessibilityRole="button" accessibilityLabel={t(label)} activeOpacity={0.8} onPress={open}>
        <Image source={pictures[i18n.locale === 'en' ? 'en' : 'zh']} style={styles.picture} />
      </TouchableOpacity>
      <View style={styles.notes}>
        <BaseText style={styles.notesTitle}>{t('brisel.carousel_points_to_note')}</BaseText>
        <CustomMarkDown>{t(`brisel.carousel_notes_${name}`)}</CustomMarkDown>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flex: 1,
    borderRadius: scaleSize(12),
    overflow: 'hidden',
    backgroundColor: theme.pageBackgroundColor,
    boxShadow: theme.shadow.card,
  },
  picture: { width: scaleSize(324), height: scaleSize(183) },
  notes: { gap: theme.spacing[8], padding: theme.spacing[12] },
  notesTitle: { ...theme.P1, color: theme.secondaryFontColor },
  dots: { alignSelf: 'center', marginVertical: theme.spacing[16] },
});
