import { useEffect, useRef, useState } from 'react';
import { Animated, ScrollView, StyleSheet, TouchableOpacity, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { logContentItem, logScreen } from '@/core/analytics';
import { getMissionTimeLabel } from '@/core/dates';
import type { ScreenProps } from '@/core/navigation';
import { createAction, dispatch, useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { ExpandArrow } from '@/kit/ExpandArrow';
import { BACKGROUND_WHITE } from '@/kit/look/colours';
import { getBottomInset, scaleSize } from '@/kit/look/sizes';
import { semiBold, theme } from '@/kit/look/theme';
import { ProgressBarWithNumber } from '@/kit/ProgressBars';
import { useText } from '@/localisation/useText';
import { ExpandArea, getItemList } from '@/missions/components/ExpandArea';
import { GroupMissionBottomSection } from '@/missions/components/GroupMissions';
import { LearnMore, MissionSheet, RewardBox, sheetBottomSpace } from '@/missions/components/MissionSheet';
import { groupMissionType } from '@/missions/records/earningTypes';
import type { GroupMissionRecord } from '@/missions/records/missions';

/** The details of a group mission or community target, with the group's progress or the button to join. */
export function GroupMissionDetail({ route }: ScreenProps<'GroupMissionDetail'>) {
  const { missionId, communityOnly = false } = route.params;
  const t = useText();
  const clickRef = useRef(false);
  const [headHeight, setHeadHeight] = useState(0);
  const listedMission = useStore(({ missionList: { communityTargetList, groupMissionList } }) =>
    (communityOnly ? communityTargetList : groupMissionList).find(({ groupMissionId }) => groupMissionId === missionId),
  );
  // The mission may disappear from the list while its sheet is open, so keep showing it.
  const [mission, setMission] = useState(listedMission);
  if (listedMission && listedMission !== mission) setMission(listedMission);

  useEffect(() => {
    logScreen(`${communityOnly ? 'community_target' : 'group_mission'}/${missionId}/mission_detail_prompt`);
    dispatch(createAction(communityOnly ? 'missionList/getCommunityTarget' : 'missionList/getGroupMissions')());
    // Clear the numbers of the mission that was open before.
    dispatch(createAction('missionList/updateState')({ groupTransactionComposition: [] }));
    dispatch(createAction('missionList/getGroupMissionDetail')({ id: missionId }));
  }, [communityOnly, missionId]);

  const appearance = groupMissionType[mission?.type ?? ''];
  return (
    <MissionSheet
      appearance={appearance}
      title={mission?.title}
      time={mission?.end_date ? getMissionTimeLabel(mission) : undefined}
      description={mission?.descriptionContent}
      reward={<RewardBox title={t('mission.Group Mission Reward')} point={mission?.point} coupon={mission?.coupon} />}
      onHeadLayout={({ nativeEvent }) => setHeadHeight(nativeEvent.layout.height)}
    >
      {mission?.joinedGroup ? (
        <Progress mission={mission} headHeight={headHeight} communityOnly={communityOnly} />
      ) : (
        <View style={styles.notJoined}>
          {mission && <GroupMissionBottomSection groupMission={mission} clickRef={clickRef} />}
        </View>
      )}
      {!communityOnly && <LearnMore campaignID={mission?.linkedCampaignId || appearance?.campaignId} />}
    </MissionSheet>
  );
}

type ProgressProps = { mission: GroupMissionRecord; headHeight: number; communityOnly: boolean };

const expandMs = 500;

/** The group's progress, which expands to show the breakdown. */
function Progress({ mission, headHeight, communityOnly }: ProgressProps) {
  const { type, totalTarget, totalRecords, groupRecyclingItems } = mission;
  const t = useText();
  const { height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const [isExpanded, setIsExpanded] = useState(false);
  const [expansion] = useState(() => new Animated.Value(0));
  const itemList = getItemList(type, groupRecyclingItems);
  const hasItems = !!groupMissionType[type ?? '']?.items.length;

  const restOfSheet = sheetPadding + headHeight + areaMargin + (communityOnly ? 0 : learnMoreHeight) + sheetBottomSpace;
  const availableHeight = height - insets.top - raisedIconHeight - restOfSheet - getBottomInset(insets);
  const expandedHeight = Math.min(availableHeight, scaleSize(227 + 56 * itemList.length));
  const areaHeight = headHeight
    ? expansion.interpolate({
        inputRange: [0, 1],
        outputRange: [collapsedHeight, Math.max(expandedHeight, collapsedHeight)],
      })
    : collapsedHeight;

  const toggle = () => {
    if (!communityOnly && !isExpanded) logContentItem('user_click', 'group_mission_detail_prompt_expand_arrow');
    Animated.timing(expansion, { toValue: isExpanded ? 0 : 1, duration: expandMs, useNativeDriver: false }).start();
    setIsExpanded(!isExpanded);
  };

  return (
    <Animated.View style={[styles.progress, { height: areaHeight }]}>
      <ScrollView bounces={false} overScrollMode="never" showsVerticalScrollIndicator={false}>
        <View style={styles.progressBox}>
          <BaseText style={styles.progressTitle}>{t('mission.Mission progress')}</BaseText>
          <ProgressBarWithNumber goal={totalTarget} achieved={totalRecords} barLength={scaleSize(311)} />
          {isExpanded && <ExpandArea type={type} totalItems={totalRecords} itemList={itemList} />}
          {hasItems ? (
            <TouchableOpacity
              accessibilityRole="button"
              accessibilityLabel={t('mission.Mission progress')}
              accessibilityState={{ expanded: isExpanded }}
              onPress={toggle}
              style={styles.arrowArea}
            >
              <ExpandArrow isOpen={isExpanded} size={24} />
            </TouchableOpacity>
          ) : (
            <View style={styles.noArrow} />
          )}
        </View>
      </ScrollView>
    </Animated.View>
  );
}

const collapsedHeight = scaleSize(138);
const raisedIconHeight = scaleSize(29);
const sheetPadding = theme.spacing[24];
const areaMargin = theme.spacing[12];
const learnMoreHeight = scaleSize(60);
const box = { borderRadius: scaleSize(16), backgroundColor: BACKGROUND_WHITE };

const styles = StyleSheet.create({
  notJoined: {
    ...box,
    height: scaleSize(90),
    justifyContent: 'center',
    marginTop: theme.spacing[12],
    paddingHorizontal: theme.spacing[12],
  },
  progress: { marginTop: areaMargin },
  progressBox: {
    ...box,
    alignItems: 'center',
    gap: theme.spacing[12],
    paddingTop: theme.spacing[16],
    paddingHorizontal: theme.spacing[16],
  },
  progressTitle: { ...semiBold(14), color: theme.primaryFontColor },
  arrowArea: { alignSelf: 'stretch', alignItems: 'center', paddingBottom: theme.spacing[12] },
  noArrow: { height: scaleSize(16) },
});
