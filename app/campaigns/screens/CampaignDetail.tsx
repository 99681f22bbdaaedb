import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, type ComponentRef } from 'react';
import { Image, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { ActionBar } from '@/campaigns/components/ActionBar';
import { BrandImage } from '@/campaigns/components/BrandBlocks';
import { CollectWithNoBack } from '@/campaigns/components/CollectCommon';
import {
  BasicInfo,
  CampaignDetailCarbonSaved,
  CampaignSeeMore,
  CampaignTag,
  CouponLeft,
  RequiredCouponPoints,
  Summary,
} from '@/campaigns/components/DetailSections';
import { MarkDownWithTitleV2 } from '@/campaigns/components/MarkDownWithTitleV2';
import { finishCheckIn, participate, shareCampaign } from '@/campaigns/flows';
import type { CampaignDetailData } from '@/campaigns/records/detail';
import { CAMPAIGN_LOG_ACTIONS } from '@/campaigns/services';
import { logEvent, logScreen } from '@/core/analytics';
import type { Routes, ScreenProps } from '@/core/navigation';
import { createAction, dispatch, readState, useStore } from '@/core/store';
import { MissingPage } from '@/kit/BlankPages';
import { HeaderLeftBack, MainNavBar } from '@/kit/Headers';
import { ImageSwiper } from '@/kit/ImageSwiper';
import { LoadingAnimation } from '@/kit/LoadingPage';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { Page } from '@/kit/Page';
import { useOnReconnect } from '@/kit/useOnReconnect';
import { useText } from '@/localisation/useText';

type Id = number | string;

const logVisit = (campaignID: Id, logAction: 'view' | 'leave') => {
  if (readState().users.isLogin) dispatch(createAction('campaignDetail/triggerCampaignLog')({ campaignID, logAction }));
};

/** The page of a campaign of any type, with the button to take part. */
export function CampaignDetail({ route: { params } }: ScreenProps<'CampaignDetail'>) {
  // If this screen is opened again with another campaign, the key mounts a new page.
  return <CampaignPage key={params.campaignID} {...params} />;
}

function CampaignPage({ campaignID, from }: Routes['CampaignDetail']) {
  const data = useStore(({ campaignDetail: { campaigns } }) => {
    const { data: stored, isLoading, hasError } = campaigns[campaignID] ?? {};
    return isLoading || hasError ? undefined : stored;
  });
  const hasError = useStore((state) => state.campaignDetail.campaigns[campaignID]?.hasError);
  const isGone = useStore((state) => state.campaignDetail.campaigns[campaignID]?.isGone);

  const isInStore = useStore((state) => state.campaignDetail.campaigns[campaignID] !== undefined);
  const load = useCallback(
    () => dispatch(createAction('campaignDetail/getCampaignDetail')({ campaignID })),
    [campaignID],
  );

  // Load the campaign on each visit, and again after a sign-in, because members can have their own price. Signing out
  // clears the campaign from the store, so it is loaded again for the guest.
  const isLogin = useStore((state) => state.users.isLogin);
  const wasLoginAtLoad = useRef<boolean>(undefined);
  useEffect(() => {
    if (wasLoginAtLoad.current !== isLogin || !isInStore) load();
    wasLoginAtLoad.current = isLogin;
  }, [isLogin, isInStore, load]);
  useOnReconnect(!!hasError && !isGone, load);

  useEffect(() => {
    logScreen(`campaign/${campaignID}/detail_page`);
    logEvent('campaign_view_detail', { id: campaignID });
  }, [campaignID]);

  useFocusEffect(
    useCallback(() => {
      logVisit(campaignID, CAMPAIGN_LOG_ACTIONS.ACTION_VIEW);
      dispatch(
        createAction('activityLogs/logUserEvent')({ action: 'VIEW_CAMPAIGN_FROM', id: campaignID, from: from ?? null }),
      );
      return () => logVisit(campaignID, CAMPAIGN_LOG_ACTIONS.ACTION_LEAVE);
    }, [campaignID, from]),
  );

  const share = data?.basic.isOnlyForYou === false && <ShareButton onPress={() => shareCampaign(campaignID)} />;
  return (
    <Page
      header={
        <MainNavBar
          barExtra={styles.bar}
          headerLeft={<HeaderLeftBack />}
          headerRight={share}
          extraStyle={styles.barRow}
        />
      }
      style={!data && styles.loadingPage}
    >
      {data ? (
        <Detail campaignID={campaignID} data={data} />
      ) : (
        <View style={styles.loading}>
          {hasError ? <MissingPage isGone={isGone} onPress={load} /> : <LoadingAnimation />}
        </View>
      )}
    </Page>
  );
}

function ShareButton({ onPress }: { onPress: () => void }) {
  const t = useText();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={t('referral_share')}
      onPress={onPress}
      style={styles.share}
    >
      <Image source={require('@assets/images/share.png')} style={styles.shareIcon} />
    </TouchableOpacity>
  );
}

function Detail({ campaignID, data }: { campaignID: Id; data: CampaignDetailData }) {
  const { campaignType, images, basic, coupon, earning, instructions, description } = data;
  const { brand, tag, summary } = basic;
  const scroll = useRef<ComponentRef<typeof ScrollView>>(null);
  const content = useRef<ComponentRef<typeof View>>(null);
  const howTo = useRef<ComponentRef<typeof View>>(null);
  // Measure only when needed, because the position changes while the content above loads.
  const scrollToInstructions = useCallback(() => {
    if (!content.current) return;
    howTo.current?.measureLayout(content.current, (_, y) => scroll.current?.scrollTo({ y, animated: true }));
  }, []);
  return (
    <View style={styles.page}>
      <ScrollView ref={scroll} showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <View ref={content}>
          <ImageSwiper {...images} />
          <BrandImage campaignType={campaignType} allBrands={brand.allBrands} />
          <BasicInfo {...basic} campaignType={campaignType} />
          <RequiredCouponPoints {...coupon} />
          <CampaignDetailCarbonSaved {...earning} />
          <CampaignTag campaignType={campaignType} tag={tag} />
          <CouponLeft {...coupon} />
          <Summary summary={summary} />
          <MarkDownWithTitleV2 shown={brand.shown} allBrands={brand.allBrands} campaignType={campaignType} />
          <View ref={howTo}>
            <MarkDownWithTitleV2 {...instructions} campaignType={campaignType} />
          </View>
          <MarkDownWithTitleV2 {...description} campaignType={campaignType} defaultClose />
          <CampaignSeeMore data={data} />
        </View>
      </ScrollView>
      <CampaignSeeMore sticky data={data} />
      <CampaignActions campaignID={campaignID} scrollToInstructions={scrollToInstructions} />
      <CollectWithNoBack />
    </View>
  );
}

/** A separate component, so that the page does not re-render when the button changes. */
function CampaignActions(props: { campaignID: Id; scrollToInstructions: () => void }) {
  const { campaignID, scrollToInstructions } = props;
  const actionBar = useStore((state) => state.campaignDetail.campaigns[campaignID]?.actionBar);
  const currentPoint = useStore((state) => state.users.availablePoints);
  return (
    <ActionBar
      {...actionBar}
      currentPoint={currentPoint}
      onActionButtonPress={() => participate(campaignID)}
      scrollToInstructions={scrollToInstructions}
      onTickFinish={() => finishCheckIn(campaignID)}
    />
  );
}

const styles = StyleSheet.create({
  bar: { backgroundColor: theme.navBarColor },
  barRow: { justifyContent: 'flex-end' },
  share: { width: theme.navBarHeight, height: theme.navBarHeight, alignItems: 'center', justifyContent: 'center' },
  shareIcon: { width: scaleSize(24), height: scaleSize(24) },
  loadingPage: { backgroundColor: theme.thirdBackgroundColor },
  loading: { flex: 1, justifyContent: 'center', overflow: 'hidden' },
  page: { flex: 1 },
  content: { paddingBottom: theme.spacing[32] },
});
