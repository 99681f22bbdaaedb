import { useEffect } from 'react';
import { CampaignTabList, CampaignTabs } from '@/campaigns/components/CampaignTabs';
import { CardItemV2 } from '@/campaigns/components/CardItemV2';
import { CollectWithNoBack } from '@/campaigns/components/CollectCommon';
import { NetWorkAndDataState } from '@/core/requestStatus';
import { createAction, dispatch, useStore } from '@/core/store';
import { NoDataBlankPage, TramexNoNetworkPage } from '@/kit/BlankPages';
import { Page } from '@/kit/Page';
import { useText } from '@/localisation/useText';

const loadTabs = () => dispatch(createAction('tramexEarningCampaign/getTabConfig')());

/** The page that lists all earning campaigns by category. */
export function EarningCampaignContainer() {
  const t = useText();
  useEffect(() => {
    loadTabs();
    return () => dispatch(createAction('earningCampaignList/clearOfferPageData')());
  }, []);
  return (
    <Page title={t('green_challenges')} hasBottomInset={false}>
      <Campaigns />
      <CollectWithNoBack />
    </Page>
  );
}

function Campaigns() {
  const tabs = useStore((state) => state.tramexEarningCampaign.tabConfigList);
  const outcome = useStore((state) => state.tramexEarningCampaign.netWorkWithDataState);
  if (outcome === NetWorkAndDataState.noNetWorkWithNoData) return <TramexNoNetworkPage onPress={loadTabs} />;
  if (outcome === NetWorkAndDataState.netWorkWithNoData) return <NoDataBlankPage />;
  return (
    <CampaignTabs
      tabs={tabs}
      renderList={(list) => (
        <CampaignTabList
          model="earningCampaignList"
          list={list}
          renderRow={(campaign) => <CardItemV2 campaign={campaign} />}
        />
      )}
    />
  );
}
