import { useEffect, useEffectEvent, useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { BriselActionBar } from '@/campaigns/components/BriselActionBar';
import { BriselTabGreenActions } from '@/campaigns/components/BriselTabGreenActions';
import { BriselTabOverview } from '@/campaigns/components/BriselTabOverview';
import { BriselTabRelayChallenge } from '@/campaigns/components/BriselTabRelayChallenge';
import { BriselTnC } from '@/campaigns/components/BriselTnC';
import { BriselUserPointsCard } from '@/campaigns/components/BriselUserPointsCard';
import { UnboundPopUp } from '@/campaigns/components/UnboundPopUp';
import { BRISEL_STAGE, BRISEL_TAB, currentBriselStage } from '@/campaigns/records/brisel';
import { logScreen } from '@/core/analytics';
import { useIsScreenFocused, type ScreenProps } from '@/core/navigation';
import { createAction, dispatch, useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { HeaderLeftBack, MainNavBar } from '@/kit/Headers';
import { BRISEL_GREY } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { Page } from '@/kit/Page';
import { StickyTabs } from '@/kit/StickyTabs';
import { useText } from '@/localisation/useText';
import { tabRole } from '@/platform/tabRole';

/** The page of the sponsor's campaign, which is run together with a drinks brand. */
export function BriselCampaignDetail({ route: { params } }: ScreenProps<'BriselCampaignDetail'>) {
  const isBound = useStore((state) => !!state.users.userInfo.isKolvPlusUser);
  const hasUnbound = useStore((state) => !!state.users.userInfo.unboundKolvPlusAt);
  const isLogin = useStore((state) => state.users.isLogin);
  const hasEnded = currentBriselStage() === BRISEL_STAGE.PHASE_END;
  const initialTab = params?.swiperName ?? params?.tab;
  const logOpening = useEffectEvent(() => {
    logScreen(hasEnded ? 'brisel/campaign_end_state' : 'brisel/overview');
    const page = pageOf(initialTab);
    if (page > 0 && !hasEnded) logScreen(`brisel/${BRISEL_TAB[page].name}`);
  });
  useEffect(() => logOpening(), []);
  // Load the missions again after a sign-in, because they depend on the member.
  useEffect(() => dispatch(createAction('missionList/getBriselMissions')()), [isLogin]);

  if (hasUnbound) return <UnboundPopUp />;
  return (
    <Page header={<Header />}>
      {hasEnded ? <WrapUp isBound={isBound} /> : <Tabs isBound={isBound} wantedTab={initialTab} />}
      {!isBound && <BriselActionBar />}
    </Page>
  );
}

const Header = () => (
  <MainNavBar
    headerLeft={<HeaderLeftBack />}
    headerCenter={
      <View pointerEvents="none" style={styles.logoPlace}>
        <Image source={require('@assets/images/brisel/logo.png')} style={styles.logo} />
      </View>
    }
  />
);

const pageOf = (name?: string | null) =>
  Math.max(
    BRISEL_TAB.findIndex((tab) => tab.name === name),
    0,
  );

function Tabs({ isBound, wantedTab }: { isBound: boolean; wantedTab?: string | null }) {
  const t = useText();
  const isOnTop = useIsScreenFocused();
  const [page, setPage] = useState(() => pageOf(wantedTab));
  // A link can select another tab while the page is open.
  const [previousTab, setPreviousTab] = useState(wantedTab);
  if (wantedTab !== previousTab) {
    setPreviousTab(wantedTab);
    setPage(pageOf(wantedTab));
  }

  return (
    <StickyTabs
      tabs={BRISEL_TAB}
      page={page}
      onChange={setPage}
      onSettle={(settled) => logScreen(`brisel/${BRISEL_TAB[settled].name}`)}
      head={isBound && <BriselUserPointsCard />}
      titles={BRISEL_TAB.map(({ name }) => t(`brisel.tab_${name}`))}
      Label={TabLabel}
      labelsStyle={styles.labels}
      labelRowStyle={styles.labelRow}
      renderPage={({ name }) => {
        if (name === 'overview') return <BriselTabOverview isShown={isOnTop && page === 0} />;
        return name === 'green_actions' ? <BriselTabGreenActions /> : <BriselTabRelayChallenge />;
      }}
      foot={<BriselTnC key={page} />}
    />
  );
}

function TabLabel({ text, isSelected, onPress }: { text: string; isSelected: boolean; onPress: () => void }) {
  return (
    <Pressable
      role={tabRole}
      aria-selected={isSelected}
      onPress={onPress}
      style={[styles.label, isSelected && styles.chosenLabel]}
    >
      <BaseText style={styles.labelText}>{text}</BaseText>
    </Pressable>
  );
}

/** Shown after the campaign has ended: the overview behind a dark layer that blocks all touches. */
function WrapUp({ isBound }: { isBound: boolean }) {
  const t = useText();
  return (
    <View style={styles.wrapUp}>
      {isBound && <BriselUserPointsCard />}
      <View style={styles.wrapUp}>
        <BriselTabOverview isShown={false} />
        <View style={styles.wrapUpVeil}>
          <BaseText style={styles.wrapUpText}>{t('brisel.wrap_up')}</BaseText>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  logoPlace: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  logo: { width: scaleSize(112), height: scaleSize(32) },
  labels: { height: scaleSize(64), backgroundColor: theme.pageBackgroundColor },
  labelRow: { alignItems: 'center', gap: theme.spacing[8], paddingHorizontal: theme.spacing[16] },
  label: {
    paddingVertical: theme.spacing[8],
    paddingHorizontal: theme.spacing[12],
    borderRadius: scaleSize(20),
    backgroundColor: BRISEL_GREY,
  },
  chosenLabel: { backgroundColor: theme.brisel },
  labelText: { ...theme.P1, color: theme.secondaryFontColor },
  wrapUp: { flex: 1, overflow: 'hidden' },
  wrapUpVeil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    padding: theme.spacing[32],
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  wrapUpText: { ...theme.H3, textAlign: 'center', color: theme.headerText },
});
