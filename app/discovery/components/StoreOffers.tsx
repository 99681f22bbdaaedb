import { Fragment, type ReactNode } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { logScreen } from '@/core/analytics';
import { navigate } from '@/core/navigation';
import { StoreCampaignCard } from '@/discovery/components/StoreCampaignCard';
import { materialPicture } from '@/discovery/records/materialPictures';
import { materialName } from '@/discovery/records/materials';
import type { StoreItem } from '@/discovery/records/storeItems';
import { BaseText } from '@/kit/BaseText';
import { TouchableImage } from '@/kit/Buttons';
import { scaleSize } from '@/kit/look/sizes';
import { regular, theme } from '@/kit/look/theme';
import { MarkedTitle } from '@/kit/MarkedTitle';
import { i18n } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';

type SectionProps = { title: string; button?: ReactNode; children: ReactNode };

const Section = ({ title, button, children }: SectionProps) => (
  <View style={styles.section}>
    <MarkedTitle text={title} style={styles.title}>
      {button}
    </MarkedTitle>
    <ScrollView
      horizontal
      nestedScrollEnabled
      bounces={false}
      overScrollMode="never"
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.strip}
    >
      {children}
    </ScrollView>
  </View>
);

/** The materials that a store collects. */
export function StoreCollectWhat({ store }: { store: StoreItem }) {
  const t = useText();
  const openTips = () => {
    logScreen('recycling/recycling_tips');
    navigate('LocationInstructions', { subCategories: store.subcategories });
  };
  if (!store.subcategoriesDisplay.length) return null;
  const help = (
    <TouchableImage
      imageResource={require('@assets/images/discoverStore/question_mark.png')}
      imageStyle={styles.help}
      accessibilityLabel={t('discover.discover_recycle_tips')}
      onPress={openTips}
    />
  );
  return (
    <Section title={t('discover.discover_collect_what')} button={help}>
      {store.subcategoriesDisplay.map(({ value, label }, index) => (
        <Fragment key={value}>
          <View style={index > 0 ? styles.divider : styles.start} />
          <View style={styles.thing}>
            <Image source={materialPicture(value)} resizeMode="contain" style={styles.thingPicture} />
            <BaseText style={styles.thingName}>{materialName(value, i18n.locale) ?? label}</BaseText>
          </View>
        </Fragment>
      ))}
    </Section>
  );
}

/** The campaigns in which members can take part at the store. */
export function StoreRelatedGreenActivities({ store: { displayCampaigns } }: { store: StoreItem }) {
  const t = useText();
  if (!displayCampaigns.length) return null;
  return (
    <Section title={t('discover.discover_related_activities')}>
      {displayCampaigns.map((campaign) => (
        <StoreCampaignCard key={campaign.campaignId} campaign={campaign} />
      ))}
    </Section>
  );
}

const styles = StyleSheet.create({
  section: { marginTop: theme.spacing[24] },
  title: { paddingHorizontal: theme.spacing[16] },
  help: { width: scaleSize(20), height: scaleSize(20) },
  // Space for the cards' shadows, and for the label with the days left, which sits above the card's edge.
  strip: { paddingVertical: theme.spacing[16], paddingRight: theme.spacing[16] },
  thing: { width: scaleSize(100), alignItems: 'center', gap: theme.spacing[8] },
  thingPicture: { width: scaleSize(78), height: scaleSize(60) },
  thingName: { ...regular(12), lineHeight: scaleSize(15), textAlign: 'center', color: theme.secondaryFontColor },
  start: { width: theme.spacing[8] },
  divider: { width: 1, height: scaleSize(73), backgroundColor: theme.dash },
});
