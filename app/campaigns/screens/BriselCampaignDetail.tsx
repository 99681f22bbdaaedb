import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState, type ComponentRef } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { BriselActionBar, BriselTnC, UnboundPopUp } from '@/campaigns/components/BriselFrame';
import { BriselTabGreenActions } from '@/campaigns/components/BriselTabGreenActions';
import { BriselTabOverview } from '@/campaigns/components/BriselTabOverview';
import { BriselTabRelayChallenge } from '@/campaigns/components/BriselTabRelayChallenge';
import { BriselUserPointsCard } from '@/campaigns/components/BriselUserPointsCard';
import { BRISEL_STAGE, BRISEL_TAB, currentBriselStage } from '@/campaigns/records/brisel';
import { logScreen } from '@/core/analytics';
import type { ScreenProps } from '@/core/navigation';
import { createAction, dispatch, useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { HeaderLeftBack, MainNavBar } from '@/kit/Headers';
import { BRISEL_GREY } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { Page } from '@/kit/Page';
import { TabPages } from '@/kit/TabPages';
import { useText } from '@/localisation/useText';

/** The campaign that is run together with a drink brand. */
export function BriselCampaignDetail({ route: { params } }: ScreenProps<'BriselCampaignDetail'>) {
  const isBound = useStore((state) => !!state.users.userInfo.isKolvPlusUser);
  const hasLeft = useStore((state) => !!state.users.userInfo.unboundKolvPlusAt);
  const isLogin = useStore((state) => state.users.isLogin);
  const isOver = currentBriselStage() === BRISEL_STAGE.PHASE_END;
  const wanted = params?.swiperName ?? params?.tab;
  const logOpening = useEffectEvent(() => {
    logScreen(isOver ? 'brisel/campaign_end_state' : 'brisel/overview');
    const page = pageOf(wanted);
    if (page > 0 && !isOver) logScreen(`brisel/${BRISEL_TAB[page].name}`);
  });
  useEffect(() => logOpening(), []);
  // A guest who signs in from here has missions of their own.
  useEffect(() => dispatch(createAction('missionList/getBriselMissions')()), [isLogin]);

  if (hasLeft) return <UnboundPopUp />;
  return (
    <Page header={<Header />} hasBottomInset={isBound}>
      {isOver ? <WrapUp isBound={isBound} /> : <Tabs isBound={isBound} wanted={wanted} />}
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

const tabLockMs = 500;
const pageOf = (name?: string | null) =>
  Math.max(
    BRISEL_TAB.findIndex((tab) => tab.name === name),
    0,
  );

function Tabs({ isBound, wanted }: { isBound: boolean; wanted?: string | null }) {
  const isFocused = useIsFocused();
  const [page, setPage] = useState(() => pageOf(wanted));
  // A link may name another tab while the page is open.
  const [followed, setFollowed] = useState(wanted);
  if (wanted !== followed) {
    setFollowed(wanted);
    setPage(pageOf(wanted));
  }

  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  const offset = useRef(0);
  const tabsTop = useRef(0);
  const lockedUntil = useRef(-Infinity);
  const choose = (next: number) => {
    if (next === page || performance.now() < lockedUntil.current) return;
    lockedUntil.current = performance.now() + tabLockMs;
    setPage(next);
    // The next page begins at its top, right below the tabs.
    if (offset.current > scaleSize(152)) list.current?.scrollTo({ y: tabsTop.current });
  };
  return (
    <ScrollView
      ref={list}
      bounces={false}
      showsVerticalScrollIndicator={false}
      stickyHeaderIndices={[1]}
      scrollEventThrottle={100}
      onScroll={({ nativeEvent }) => (offset.current = nativeEvent.contentOffset.y)}
    >
      <View onLayout={({ nativeEvent }) => (tabsTop.current = nativeEvent.layout.height)}>
        {isBound && <BriselUserPointsCard />}
      </View>
      <TabLabels page={page} onChoose={choose} />
      <TabPages
        data={BRISEL_TAB}
        page={page}
        onSettle={(settled) => logScreen(`brisel/${BRISEL_TAB[settled].name}`)}
        renderPage={({ name }) => {
          if (name === 'overview') return <BriselTabOverview isShown={isFocused && page === 0} />;
          return name === 'green_actions' ? <BriselTabGreenActions /> : <BriselTabRelayChallenge />;
        }}
      />
      <BriselTnC key={page} />
    </ScrollView>
  );
}

function TabLabels({ page, onChoose }: { page: number; onChoose: (page: number) => void }) {
  const t = useText();
  const row = useRef<ComponentRef<typeof ScrollView>>(null);
  useEffect(() => row.current?.scrollTo({ x: scaleSize(page * 20) }), [page]);
  return (
    <View style={styles.labels}>
      <ScrollView
        ref={row}
        role="tablist"
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.labelRow}
      >
        {BRISEL_TAB.map(({ name }, index) => (
          <Pressable
            key={name}
            role="tab"
            aria-selected={index === page}
            onPress={() => onChoose(index)}
            style={[styles.label, index === page && styles.chosenLabel]}
          >
            <BaseText style={styles.labelText}>{t(`brisel.tab_${name}`)}</BaseText>
          </Pressable>
        ))}
      </ScrollView>
    </View>
  );
}

/** After the campaign: a last look that nothing can be done with. */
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
