import { Fragment, useCallback, useEffect, useRef, type ComponentRef } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View, type ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useIsScreenFocused } from '@/core/navigation';
import { createAction, dispatch, useStore } from '@/core/store';
import { ScrollBehindBar } from '@/kit/FadingNavBar';
import { BACKGROUND_GREY } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { ToTopButton } from '@/kit/ToTopButton';
import { BasicMissionList, FeatureMissionList } from '@/missions/components/BasicMissions';
import { GroupMissionList } from '@/missions/components/GroupMissions';
import { LevelMissionList } from '@/missions/components/LevelMissions';
import {
  AnchorSection,
  BottomArea,
  FlatListHeader,
  MissingMissions,
  MissionFriendsReferral,
  WeeklyTarget,
} from '@/missions/components/MissionPageRows';
import type { PressGuard } from '@/missions/flows';
import type { MissionRecord } from '@/missions/records/missions';
import { MISSION_ANCHOR_INDEX } from '@/missions/records/triggers';

/** Whether a request is in flight that covers the page with a loading indicator. */
export const useIsLoading = (): boolean =>
  useStore(
    ({ missionList: { basicMissionLoading, habitualMissionLoading, groupMissionLoading } }) =>
      basicMissionLoading || habitualMissionLoading || groupMissionLoading,
  );

/** The distance between the top safe area and a section to which the page has scrolled. */
export const sectionTop = scaleSize(44);

type BaseMissionListProps = {
  /** The scroll offset of the page. */
  animatedProgress: Animated.Value;
  /** The mission that is highlighted for a new member. The page scrolls to its section. */
  highlightedItem?: MissionRecord;
  /** Receives the offset of the highlighted card within its section. */
  setHighlightedAreaPy: (offset: number) => void;
  clickRef: PressGuard;
};

const layoutPauseMs = 200;

/** The rows of the mission page. Keep their order in line with `MISSION_ANCHOR_INDEX`. */
export function BaseMissionList(props: BaseMissionListProps) {
  const { animatedProgress, highlightedItem, setHighlightedAreaPy, clickRef } = props;
  const { top } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  const isLoading = useIsLoading();
  const scrollToAnchor = useStore((state) => state.missionList.scrollToAnchor);
  const isOnTop = useIsScreenFocused();
  const scroll = useRef<ComponentRef<typeof ScrollView>>(null);
  const content = useRef<ComponentRef<typeof View>>(null);
  const rowViews = useRef<(ComponentRef<typeof View> | null)[]>([]);
  const highlightedCard = useRef<ComponentRef<typeof View>>(null);

  const scrollToRow = useCallback(
    (row: number, animated = true) => {
      if (!content.current) return;
      rowViews.current[row]?.measureLayout(content.current, (_, y) =>
        scroll.current?.scrollTo({ y: y - top - sectionTop, animated }),
      );
    },
    [top],
  );

  useEffect(() => {
    // Another mission page may be open beneath this one. Only the top one scrolls.
    if (!scrollToAnchor || isLoading || !isOnTop) return undefined;
    // The home tab requests missing lists just after it has opened this page. So wait a moment: if such a request
    // begins, `isLoading` cancels the timer, and the page scrolls when the lists have loaded.
    const timer = setTimeout(() => {
      scrollToRow(scrollToAnchor);
      dispatch(createAction('missionList/updateState')({ scrollToAnchor: null }));
    });
    return () => clearTimeout(timer);
  }, [scrollToAnchor, isLoading, isOnTop, scrollToRow]);

  const isHighLighted = !!highlightedItem;
  useEffect(() => {
    if (!isHighLighted || isLoading) return undefined;
    const timer = setTimeout(() => {
      const section = rowViews.current[MISSION_ANCHOR_INDEX.ONBOARDING];
      scrollToRow(MISSION_ANCHOR_INDEX.ONBOARDING, false);
      if (section) highlightedCard.current?.measureLayout(section, (_, y) => setHighlightedAreaPy(y));
    }, layoutPauseMs);
    return () => clearTimeout(timer);
  }, [isHighLighted, isLoading, scrollToRow, setHighlightedAreaPy]);

  const rows = [
    <FlatListHeader key="header" />,
    <WeeklyTarget key="target" />,
    <Fragment key="anchors">
      <AnchorSection />
      <MissingMissions />
    </Fragment>,
    <GroupMissionList key="groups" clickRef={clickRef} />,
    <LevelMissionList key="levels" clickRef={clickRef} />,
    <MissionFriendsReferral key="referral" />,
    <BasicMissionList
      key="basics"
      clickRef={clickRef}
      highlightedItem={highlightedItem}
      highlightedCard={highlightedCard}
    />,
    <FeatureMissionList key="featured" clickRef={clickRef} />,
    <BottomArea key="end" />,
  ];
  return (
    <View style={styles.page}>
      <ScrollBehindBar
        ref={scroll}
        scrolled={animatedProgress}
        // Extra space below, so that even a short page can scroll until the highlighted card is in place.
        contentContainerStyle={isHighLighted && { paddingBottom: height }}
      >
        <View ref={content}>
          {rows.map((row, index) => (
            <View
              key={row.key}
              ref={(view) => {
                rowViews.current[index] = view;
              }}
            >
              {row}
            </View>
          ))}
        </View>
      </ScrollBehindBar>
      <ToTopButton
        scrolled={animatedProgress}
        label="mission.backToTop"
        bottom={scaleSize(10)}
        onPress={() => scrollToRow(0)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: BACKGROUND_GREY } });
