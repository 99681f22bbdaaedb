import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BaseSlideCampaigns } from '@/campaigns/components/BaseSlideCampaigns';
import { CampaignCardLoading } from '@/campaigns/components/CampaignCardLoading';
import { CollectWithNoBack } from '@/campaigns/components/CollectCommon';
import { logScreen } from '@/core/analytics';
import { navigate } from '@/core/navigation';
import { createAction, dispatch, useStore } from '@/core/store';
import { DiscoverActivities } from '@/discovery/components/DiscoverActivities';
import { DiscoverBrands } from '@/discovery/components/DiscoverBrands';
import { DiscoverFeaturedCampaign } from '@/discovery/components/DiscoverFeaturedCampaign';
import { DiscoverSectionHeader } from '@/discovery/components/DiscoverSectionHeader';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { Page } from '@/kit/Page';
import { useOnReconnect } from '@/kit/useOnReconnect';
import { useText } from '@/localisation/useText';

const load = () => {
  dispatch(createAction('discover/getBrands')({ sort: 'display_priority' }));
  dispatch(createAction('campaignList/homeFeatureListRefresh')());
};

const seeNearby = () => {
  logScreen('discover/see_nearby_listing');
  navigate('LocationFilterResult', { seeNearby: true });
};

/** The discover tab: the green activities, the partners and their campaigns. */
export function MapContainer() {
  const t = useText();
  const { top } = useSafeAreaInsets();
  useFocusEffect(useCallback(() => load(), []));
  const isComplete = useStore(
    ({ discover, campaignList }) => !!discover.brandListDiscover.length && !!campaignList.homeFeatureList.length,
  );
  useOnReconnect(!isComplete, load);
  return (
    <Page header={null} hasBottomInset={false}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={[styles.content, { paddingTop: top }]}>
        <View style={styles.explore}>
          <DiscoverSectionHeader
            leftText={t('discoverV2.explore')}
            rightText={t('discoverV2.seeNearby')}
            image={require('@assets/images/discoveryMap/nearby.png')}
            onPress={seeNearby}
          />
          <DiscoverActivities />
        </View>
        <View style={styles.line} />
        <DiscoverBrands />
        <Happenings />
      </ScrollView>
      <CollectWithNoBack />
    </Page>
  );
}

function Happenings() {
  const t = useText();
  const campaigns = useStore((state) => state.campaignList.homeFeatureList);
  return (
    <>
      <DiscoverSectionHeader
        leftText={t('discoverV2.happenings')}
        rightText={t('discoverV2.seeMore')}
        onPress={() => navigate('EarningCampaignContainer')}
      />
      <BaseSlideCampaigns
        from="discover"
        campaignList={campaigns.slice(0, 8)}
        renderItem={({ item }) => <DiscoverFeaturedCampaign campaign={item} />}
        renderLoadingItem={() => loadingRow}
        extraStyle={styles.carousel}
      />
    </>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: theme.spacing[24] },
  explore: { paddingTop: theme.spacing[12], paddingBottom: theme.spacing[24] },
  line: { height: 1, marginBottom: theme.spacing[16], backgroundColor: theme.greyBorder },
  carousel: { minHeight: scaleSize(300) },
  loading: { flexDirection: 'row' },
  loadingCard: { width: scaleSize(252) },
  loadingPicture: { height: scaleSize(132) },
});

const loadingRow = (
  <View pointerEvents="none" style={styles.loading}>
    {[0, 1].map((index) => (
      <CampaignCardLoading
        key={index}
        containerStyle={styles.loadingCard}
        imageContainerStyle={styles.loadingPicture}
      />
    ))}
  </View>
);
