import { useEffect, useRef, useState } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { navigationReset, type Routes, type ScreenProps } from '@/core/navigation';
import { createAction, dispatch, useStore } from '@/core/store';
import { FadingNavBar } from '@/kit/FadingNavBar';
import { HeaderLeftBack, HeaderRightClose } from '@/kit/Headers';
import { KeepStateWhileClosing } from '@/kit/KeepStateWhileClosing';
import { LoadingCover } from '@/kit/LoadingPage';
import { FOREST, WHITE } from '@/kit/look/colours';
import { theme } from '@/kit/look/theme';
import { Page } from '@/kit/Page';
import { BaseMissionList, sectionTop, useIsLoading } from '@/missions/components/BaseMissionList';
import { SingleMission } from '@/missions/components/BasicMissions';
import { loadMissions, type PressGuard } from '@/missions/flows';
import type { MissionRecord } from '@/missions/records/missions';

/** If the member leaves the page before it has scrolled to a section, it must not scroll there at the next visit. */
const reset = () => dispatch(createAction('missionList/updateState')({ scrollToAnchor: null }));

/** The mission page. It highlights one mission after a registration, until the member taps elsewhere or collects it. */
export function MissionList({ route }: ScreenProps<'MissionList'>) {
  return (
    <KeepStateWhileClosing onLeave={reset}>
      <Missions {...route.params} />
    </KeepStateWhileClosing>
  );
}

function Missions({ from, skipInitialLoading = false }: NonNullable<Routes['MissionList']>) {
  const isAfterSignUp = from === 'SignUpCongrats';
  const isLoading = useIsLoading();
  // The highlighted copy shares it with the card behind it, so that the two send only one request.
  const clickRef = useRef(false);
  const [animatedProgress] = useState(() => new Animated.Value(0));
  const [hideHighlighted, setHideHighlighted] = useState(false);
  // Undefined until the list has scrolled to the card.
  const [highlightedAreaPy, setHighlightedAreaPy] = useState<number>();
  const highlightedItem = useStore(({ missionList }) =>
    isAfterSignUp && !hideHighlighted
      ? missionList.basicList.find(({ highLight, buttonStatus }) => highLight && buttonStatus !== 'COLLECTED')
      : undefined,
  );
  const isCovered = isLoading || (!!highlightedItem && highlightedAreaPy === undefined);

  useEffect(() => {
    if (!skipInitialLoading) loadMissions();
  }, [skipInitialLoading]);

  return (
    <Page header={null} hasBottomInset={false}>
      <BaseMissionList
        animatedProgress={animatedProgress}
        highlightedItem={highlightedItem}
        setHighlightedAreaPy={setHighlightedAreaPy}
        clickRef={clickRef}
      />
      {isCovered && <LoadingCover />}
      {!isCovered && highlightedItem && (
        <HighlightArea
          highlightedItem={highlightedItem}
          highlightedAreaPy={highlightedAreaPy}
          setHideHighlighted={setHideHighlighted}
          clickRef={clickRef}
        />
      )}
      <FadingNavBar
        scrolled={animatedProgress}
        solidFrom={84}
        color={FOREST}
        isSolid={isCovered}
        headerLeft={!isAfterSignUp && <HeaderLeftBack color={WHITE} />}
        headerRight={isAfterSignUp && <HeaderRightClose color={WHITE} onPress={() => navigationReset()} />}
      />
    </Page>
  );
}

type HighlightAreaProps = {
  highlightedItem: MissionRecord;
  /** The offset of the card within its section of the list. */
  highlightedAreaPy?: number;
  setHideHighlighted: (isHidden: boolean) => void;
  clickRef: PressGuard;
};

/** Dims the page, except for a copy of the highlighted mission that covers its card exactly. */
function HighlightArea({ highlightedItem, highlightedAreaPy = 0, setHideHighlighted, clickRef }: HighlightAreaProps) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={styles.highlight}>
      <Pressable
        accessible={false}
        testID="highlightBackdrop"
        onPress={() => setHideHighlighted(true)}
        style={styles.dim}
      />
      <View pointerEvents="box-none" style={[styles.card, { top: top + sectionTop + highlightedAreaPy }]}>
        <SingleMission mission={highlightedItem} clickRef={clickRef} setHideHighlighted={setHideHighlighted} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  highlight: StyleSheet.absoluteFill,
  dim: { ...StyleSheet.absoluteFill, backgroundColor: theme.shadowColor, opacity: 0.2 },
  card: { position: 'absolute', left: theme.spacing[16], right: theme.spacing[16] },
});
