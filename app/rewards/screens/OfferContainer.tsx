import { useFocusEffect } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { CampaignCardLoading } from '@/campaigns/components/CampaignCardLoading';
import { CampaignTabList, CampaignTabs } from '@/campaigns/components/CampaignTabs';
import { CollectWithNoBack } from '@/campaigns/components/CollectCommon';
import { smallCardSize, smallPictureSize } from '@/campaigns/components/CampaignCard';
import { OfferItemV2 } from '@/campaigns/components/OfferItemV2';
import { logScreen } from '@/core/analytics';
import { NetWorkAndDataState } from '@/core/requestStatus';
import { createAction, dispatch, readState, useStore } from '@/core/store';
import { NoRewardPage, TramexNoNetworkPage } from '@/kit/BlankPages';
import { HeaderRight, MainNavBar } from '@/kit/Headers';
import { theme } from '@/kit/look/theme';
import { Page } from '@/kit/Page';
import { useText } from '@/localisation/useText';
import { HeaderLeft } from '@/rewards/components/HeaderLeft';

const screenNames: Record<string, string | undefined> = {
  Products: 'rewards/products',
  Activities: 'rewards/activities',
  'Green Dining': 'rewards/green_dining',
  'Plant Milk': 'Reward/Plant_Milk',
  Skincare: 'Reward/Skincare',
};
const logTab = (index: number) => {
  const { categoryName } = readState().offerContainer.tabConfigList[index].tabRoute;
  const name = screenNames[categoryName ?? ''];
  if (name) logScreen(name);
};

const loadTabs = () => dispatch(createAction('offerContainer/getOfferTabConfig')());
const loadMissingTabs = () => {
  if (!readState().offerContainer.tabConfigList.length) loadTabs();
};

/** The rewards tab: the coupons that members can redeem, by category. */
export function OfferContainer() {
  useFocusEffect(loadMissingTabs);
  useEffect(() => () => dispatch(createAction('offerList/clearOfferPageData')()), []);
  return (
    <Page header={<OfferContainerHeader />} hasBottomInset={false} style={styles.page}>
      <Offers />
      <CollectWithNoBack />
    </Page>
  );
}

function OfferContainerHeader() {
  const t = useText();
  return (
    <MainNavBar
      barExtra={styles.header}
      headerLeft={<HeaderLeft from="rewards" headerLeftTitle={t('my_lf_points_uppercase')} />}
      headerRight={<HeaderRight showInboxMessage={false} showOctopus={false} />}
    />
  );
}

function Offers() {
  const tabs = useStore((state) => state.offerContainer.tabConfigList);
  const networkState = useStore((state) => state.offerContainer.netWorkWithDataState);
  if (networkState === NetWorkAndDataState.noNetWorkWithNoData) return <TramexNoNetworkPage onPress={loadTabs} />;
  if (networkState === NetWorkAndDataState.netWorkWithNoData) return <NoRewardPage applyAndroidHeaderOffset={false} />;
  return (
    <CampaignTabs
      tabs={tabs}
      onChange={logTab}
      renderList={(list) => (
        <CampaignTabList
          model="offerList"
          list={list}
          columns={2}
          emptyKind="rewards"
          skeleton={skeleton}
          renderRow={(campaign) => <OfferItemV2 campaign={campaign} />}
        />
      )}
    />
  );
}

const skeleton = (
  <View pointerEvents="none" style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
    {[0, 1, 2, 3, 4, 5].map((index) => (
      <CampaignCardLoading
        key={index}
        containerStyle={[smallCardSize, { marginTop: 0, marginBottom: theme.spacing[20] }]}
        imageContainerStyle={smallPictureSize}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  page: { backgroundColor: theme.thirdBackgroundColor },
  header: { backgroundColor: theme.sixthBackgroundColor },
});
