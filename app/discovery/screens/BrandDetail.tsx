import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { ActivityIndicator, Image, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OfferItemV2 } from '@/campaigns/components/OfferItemV2';
import { logScreen } from '@/core/analytics';
import { navigate, type Routes, type ScreenProps } from '@/core/navigation';
import { createAction, dispatch, useStore } from '@/core/store';
import { BrandHead } from '@/discovery/components/BrandHead';
import { StoreCampaignCard } from '@/discovery/components/StoreCampaignCard';
import type { DiscoverBrand } from '@/discovery/records/storeItems';
import { BaseText } from '@/kit/BaseText';
import { MissingPage, TramexNoNetworkPage } from '@/kit/BlankPages';
import { ThemedButton } from '@/kit/Buttons';
import { HeaderLeftBack } from '@/kit/Headers';
import { KeepStateWhileClosing } from '@/kit/KeepStateWhileClosing';
import { FOREST } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { bold, semiBold, theme } from '@/kit/look/theme';
import { loadParser } from '@/kit/Markdown';
import { Page } from '@/kit/Page';
import { useOnReconnect } from '@/kit/useOnReconnect';
import { useText } from '@/localisation/useText';
import { tabRole } from '@/platform/tabRole';

const tabs = {
  happenings: {
    text: 'discoverV2.happenings',
    campaignType: 'EARNING_CAMPAIGN,GENERAL_MESSAGE_CAMPAIGN',
    Card: StoreCampaignCard,
    emptyPicture: require('@assets/images/emptyNoDataIcon.png'),
    emptyText: 'discoverV2.happeningEmpty',
  },
  rewards: {
    text: 'discoverV2.rewards',
    campaignType: 'COUPON_CAMPAIGN',
    Card: OfferItemV2,
    emptyPicture: require('@assets/images/emptyNoReward.png'),
    emptyText: 'discoverV2.rewardsEmpty',
  },
} as const;
type Tab = keyof typeof tabs;

const reset = () => dispatch(createAction('discover/resetBrandDetail')());

/** A partner's page, with its stores and campaigns. */
export function BrandDetail({ route }: ScreenProps<'BrandDetail'>) {
  return (
    <KeepStateWhileClosing onLeave={reset}>
      <Partner {...route.params} />
    </KeepStateWhileClosing>
  );
}

function Partner({ id }: Routes['BrandDetail']) {
  const { top } = useSafeAreaInsets();
  const [tab, setTab] = useState<Tab>('happenings');
  const brand = useStore(({ discover: { brandDetail } }) =>
    brandDetail.id === id ? (brandDetail as DiscoverBrand) : undefined,
  );
  const status = useStore((state) => state.discover.brandDetailStatus);

  useEffect(() => {
    logScreen(`brand/${id}/brand_detail_page`);
    loadParser();
  }, [id]);
  const load = useCallback(() => {
    dispatch(createAction('discover/getBrandDetail')({ brandId: id }));
    dispatch(createAction('discover/getBrandRelatedStores')({ brandId: id }));
    const { campaignType } = tabs[tab];
    dispatch(createAction('discover/getBrandRelatedCampaigns')({ brandId: id, campaignType }));
  }, [id, tab]);
  useFocusEffect(load);
  const loadAgain = () => {
    // A failed search for the partner's stores counts as "no stores" until the reset.
    reset();
    load();
  };
  const hasNoCampaigns = useStore((state) => state.discover.hasBrandCampaignsFailed);
  useOnReconnect(!brand || hasNoCampaigns, loadAgain);
  const select = (next: Tab) => {
    if (next === 'rewards' && tab !== next) logScreen(`brand/${id}/brand_detail_page/rewards`);
    setTab(next);
  };

  return (
    <Page header={null} style={styles.page}>
      {brand || status === 'loading' ? (
        <ScrollView showsVerticalScrollIndicator={false}>
          <View style={styles.head}>
            <BrandHead brand={brand} />
            {brand && <BrandCampaignType selected={tab} onSelect={select} />}
          </View>
          {brand ? <BrandCampaigns key={tab} tab={tab} onTryAgain={load} /> : spinner}
        </ScrollView>
      ) : (
        <MissingPage isGone={status === 'notFound'} onPress={loadAgain} />
      )}
      <View style={[styles.back, { top }]}>
        <HeaderLeftBack />
      </View>
    </Page>
  );
}

function BrandCampaignType({ selected, onSelect }: { selected: Tab; onSelect: (tab: Tab) => void }) {
  const t = useText();
  return (
    <View style={styles.tabs}>
      {(Object.keys(tabs) as Tab[]).map((tab) => (
        <Pressable
          key={tab}
          role={tabRole}
          aria-selected={tab === selected}
          hitSlop={theme.spacing[8]}
          onPress={() => onSelect(tab)}
        >
          <BaseText style={[styles.tab, tab === selected && styles.selectedTab]}>{t(tabs[tab].text)}</BaseText>
          <View style={[styles.bar, tab === selected && styles.selectedBar]} />
        </Pressable>
      ))}
    </View>
  );
}

function BrandCampaigns({ tab, onTryAgain }: { tab: Tab; onTryAgain: () => void }) {
  const campaigns = useStore((state) => state.discover.brandRelatedCampaigns);
  const isLoading = useStore((state) => state.discover.brandRelatedCampaignsLoading);
  const hasFailed = useStore((state) => state.discover.hasBrandCampaignsFailed);
  const { Card } = tabs[tab];
  if (isLoading) return spinner;
  if (hasFailed) return <TramexNoNetworkPage onPress={onTryAgain} style={styles.failure} />;
  if (!campaigns.length) return <NoCampaigns tab={tab} />;
  return (
    <ScrollView
      horizontal
      nestedScrollEnabled
      overScrollMode="never"
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.cards}
    >
      {campaigns.map((campaign) => (
        <Card key={campaign.campaignId} campaign={campaign} />
      ))}
    </ScrollView>
  );
}

function NoCampaigns({ tab }: { tab: Tab }) {
  const t = useText();
  return (
    <View style={[styles.strip, styles.empty]}>
      <Image source={tabs[tab].emptyPicture} resizeMode="contain" style={styles.emptyPicture} />
      <BaseText style={styles.emptyText}>{t(tabs[tab].emptyText)}</BaseText>
      <ThemedButton
        text="discoverV2.viewOtherBrands"
        buttonSize="small"
        onPress={() => navigate('DiscoverBrandList')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: theme.fifthBackgroundColor },
  head: { backgroundColor: theme.primaryBackgroundColor, boxShadow: theme.shadow.card },
  back: { position: 'absolute', left: 0, width: theme.navBarHeight, height: theme.navBarHeight },

  tabs: {
    flexDirection: 'row',
    gap: scaleSize(40),
    marginTop: theme.spacing[20],
    paddingHorizontal: theme.spacing[20],
  },
  tab: { ...semiBold(16), lineHeight: scaleSize(20), color: theme.descriptionSecondary },
  selectedTab: { ...bold(16), color: theme.primaryFontColor },
  bar: { height: scaleSize(3), marginTop: theme.spacing[8], borderRadius: scaleSize(2) },
  selectedBar: { backgroundColor: FOREST },

  failure: { marginBottom: theme.spacing[20] },
  strip: { height: scaleSize(280), marginTop: theme.spacing[4], marginBottom: theme.spacing[20] },
  cards: { paddingTop: theme.spacing[20], paddingRight: theme.spacing[16] },
  empty: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: theme.spacing[12],
    paddingHorizontal: theme.spacing[32],
  },
  emptyPicture: { width: scaleSize(100), height: scaleSize(100) },
  emptyText: { ...theme.P3, textAlign: 'center', color: theme.secondaryFontColor },
});

const spinner = <ActivityIndicator color={theme.primaryIconColor} style={styles.strip} />;
