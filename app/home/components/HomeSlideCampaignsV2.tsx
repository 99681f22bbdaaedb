import { useDeferredValue, useRef, useState, type ComponentRef } from 'react';
import { Pressable, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { BaseSlideCampaigns, CampaignHomeSection, type HomeSection } from '@/campaigns/components/BaseSlideCampaigns';
import { CampaignCardLoading } from '@/campaigns/components/CampaignCardLoading';
import { logContentItem } from '@/core/analytics';
import { navigate } from '@/core/navigation';
import { useStore } from '@/core/store';
import { campaignCardSize, HomeFeaturedCampaignV2 } from '@/home/components/HomeFeaturedCampaignV2';
import { HomeTitle } from '@/home/components/HomeTitle';
import type { DragEvents } from '@/home/components/useHomeTabEffects';
import { BaseText } from '@/kit/BaseText';
import { TEAL } from '@/kit/look/colours';
import { deviceWidth, scaleSize } from '@/kit/look/sizes';
import { bold, theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';
import { isBrowser } from '@/platform/phone';
import { scrolledByApp } from '@/platform/touch';

const clicks = {
  EARN_SECTION: 'homepage_whats_new_earn_click',
  REDEEM_SECTION: 'homepage_whats_new_redeem_click',
};

/** The "What's new" section. One tab has campaigns that earn points, the other has campaigns that cost points. */
export function HomeSlideCampaignsV2(drag: DragEvents) {
  const t = useText();
  const [selected, setSelected] = useState<HomeSection>('EARN_SECTION');
  const earn = useStore((state) => state.campaignList.whatsNewEarnSection);
  // This tab is hidden at first, so it is rendered after everything that is visible.
  const redeem = useDeferredValue(useStore((state) => state.campaignList.whatsNewRedeemSection));
  const pager = useRef<ComponentRef<typeof ScrollView>>(null);

  const select = (section: HomeSection, index: number) => {
    if (section === selected) return;
    logContentItem('user_click', clicks[section]);
    setSelected(section);
    pager.current?.scrollTo({ x: index * deviceWidth, animated: true });
  };
  const openAll = () => {
    if (selected === 'EARN_SECTION') navigate('EarningCampaignContainer');
    else navigate('MainNavigator', { screen: 'OfferPage' });
  };

  return (
    <View style={styles.section}>
      <View style={styles.title}>
        <HomeTitle titleKey="home_whats_new" />
      </View>
      <View style={styles.tabs}>
        {CampaignHomeSection.map(({ name, value }, index) => (
          <Pressable
            key={value}
            role="button"
            hitSlop={theme.spacing[12]}
            onPress={() => select(value, index)}
            aria-selected={value === selected}
          >
            <BaseText style={[styles.tab, value === selected && styles.selectedTab]}>{t(name)}</BaseText>
            <View style={[styles.bar, value === selected && styles.selectedBar]} />
          </Pressable>
        ))}
        <TouchableOpacity accessibilityRole="button" onPress={openAll} style={styles.more}>
          <BaseText style={styles.moreText}>{t('home_more')}</BaseText>
        </TouchableOpacity>
      </View>
      <ScrollView
        ref={pager}
        horizontal
        scrollEnabled={isBrowser}
        showsHorizontalScrollIndicator={false}
        style={[styles.pager, scrolledByApp]}
      >
        {CampaignHomeSection.map(({ value }) => (
          <View key={value} aria-hidden={value !== selected} style={styles.page}>
            <BaseSlideCampaigns
              {...drag}
              from={value}
              homeSectionSelected={selected}
              campaignList={value === 'EARN_SECTION' ? earn : redeem}
              itemWidth={scaleSize(222)}
              renderItem={({ item }) => <HomeFeaturedCampaignV2 campaign={item} />}
              renderLoadingItem={() => loadingRow}
            />
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginTop: theme.spacing[24], backgroundColor: theme.primaryBackgroundColor },
  title: { paddingHorizontal: theme.spacing[16] },
  tabs: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: theme.spacing[24],
    height: scaleSize(50),
    paddingHorizontal: theme.spacing[16],
  },
  tab: { ...bold(16), lineHeight: scaleSize(20), color: theme.description },
  selectedTab: { color: theme.primaryFontColor },
  bar: { height: scaleSize(4), marginTop: scaleSize(6), borderRadius: scaleSize(2) },
  selectedBar: { backgroundColor: TEAL },
  more: { marginLeft: 'auto', paddingTop: theme.spacing[12], paddingLeft: theme.spacing[12] },
  moreText: { ...theme.P3, marginBottom: scaleSize(11), color: theme.buttonWithoutBorderColor },
  pager: { height: scaleSize(285) },
  page: { width: deviceWidth },
  loading: { flexDirection: 'row' },
  loadingPictureFrame: { height: scaleSize(136), padding: scaleSize(2) },
});

const loadingRow = (
  <View pointerEvents="none" style={styles.loading}>
    {[0, 1].map((place) => (
      <CampaignCardLoading
        key={place}
        containerStyle={campaignCardSize}
        imageContainerStyle={styles.loadingPictureFrame}
      />
    ))}
  </View>
);
