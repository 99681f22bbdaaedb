import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { LeftDaysDisplay } from '@/campaigns/components/CardBadges';
import { getCampaignLeftDays, getMissionTimeLabel } from '@/core/dates';
import { navigate } from '@/core/navigation';
import { numberWithCommas } from '@/core/numbers';
import { useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { FOREST, WHITE, YELLOW_LIGHT } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { regular, semiBold, theme } from '@/kit/look/theme';
import { ProgressBarWithNumber } from '@/kit/ProgressBars';
import { useText } from '@/localisation/useText';
import { CardRow, MissionButton, Reward } from '@/missions/components/MissionParts';
import { pressGroupMission, type PressGuard } from '@/missions/flows';
import { groupMissionType } from '@/missions/records/earningTypes';
import type { GroupMissionRecord } from '@/missions/records/missions';

/** The missions that members complete together. */
export function GroupMissionList({ clickRef }: { clickRef: PressGuard }) {
  const t = useText();
  const missions = useStore((state) => state.missionList.groupMissionList);
  if (!missions.length) return null;
  return (
    <CardRow title={t('mission.groupMission🔥')}>
      {missions.map((mission) => (
        <SingleGroupMission key={mission.groupMissionId} groupMission={mission} clickRef={clickRef} />
      ))}
    </CardRow>
  );
}

type SingleGroupMissionProps = {
  groupMission: GroupMissionRecord;
  /** All cards of a screen share it. */
  clickRef: PressGuard;
  /** The mission is a target of the member's community. */
  communityOnly?: boolean;
};

export function SingleGroupMission({ groupMission, clickRef, communityOnly = false }: SingleGroupMissionProps) {
  const { groupMissionId, type, title, endDate, point, joinedGroup, totalTarget, totalRecords } = groupMission;
  const appearance = groupMissionType[type ?? ''];
  const openDetail = () => {
    if (groupMissionId !== undefined) navigate('GroupMissionDetail', { missionId: groupMissionId, communityOnly });
  };
  return (
    <View style={styles.place}>
      <TouchableOpacity
        // Lets screen readers reach the texts and the button inside one by one.
        accessible={false}
        activeOpacity={0.8}
        onPress={openDetail}
        style={[styles.card, { backgroundColor: appearance?.backgroundColor }]}
      >
        <View style={styles.top}>
          <Image source={appearance?.image} style={styles.picture} />
          <View style={styles.texts}>
            <BaseText numberOfLines={3} style={styles.title}>
              {title}
            </BaseText>
            <BaseText style={styles.time}>{endDate ? getMissionTimeLabel(groupMission) : ' '}</BaseText>
            <Reward isLarge value={point} />
          </View>
          {joinedGroup && (
            <ProgressBarWithNumber
              goal={totalTarget}
              achieved={totalRecords}
              barLength={barLength}
              goalbarStyle={appearance?.goalBarColor ? { backgroundColor: appearance.goalBarColor } : undefined}
            />
          )}
        </View>
        <Reminder groupMission={groupMission} />
        <View style={styles.footer}>
          <GroupMissionBottomSection groupMission={groupMission} clickRef={clickRef} />
        </View>
      </TouchableOpacity>
      <LeftDaysDisplay leftDays={getCampaignLeftDays(endDate)} />
    </View>
  );
}

/** Tells the member what they still have to do themselves. */
function Reminder({ groupMission: { individualCompleted, reminderText } }: { groupMission: GroupMissionRecord }) {
  return (
    <View style={styles.reminder}>
      <Image source={individualCompleted ? checkedIcon : uncheckedIcon} style={styles.smallTick} />
      <BaseText numberOfLines={1} style={styles.reminderText}>
        {reminderText}
      </BaseText>
    </View>
  );
}

type BottomSectionProps = { groupMission: GroupMissionRecord; clickRef: PressGuard };

/** The button to join, share or collect. Group missions also show how many members have joined. */
export function GroupMissionBottomSection({ groupMission, clickRef }: BottomSectionProps) {
  const t = useText();
  const { groupMissionId, communityOnly, type, joinedUsers, collected, buttonStatus } = groupMission;
  const action = collected ? (
    <View style={styles.completed}>
      <Image source={checkedIcon} style={styles.tick} />
      <BaseText style={styles.completedText}>{t('mission.Completed!')}</BaseText>
    </View>
  ) : (
    <MissionButton
      id={groupMissionId}
      state={buttonStatus}
      onPress={() => pressGroupMission(groupMission, clickRef)}
      style={communityOnly ? styles.wideButton : styles.button}
    />
  );
  if (communityOnly) return <View style={styles.onlyAction}>{action}</View>;
  const appearance = groupMissionType[type ?? ''];
  return (
    <View style={styles.bottom}>
      <View style={[styles.typeIconPlace, { backgroundColor: appearance?.backgroundColor }]}>
        <Image source={appearance?.icon} style={styles.typeIcon} />
      </View>
      <View style={styles.joined}>
        <View style={styles.joinedCount}>
          <Image source={require('@assets/images/peopleJoined.png')} style={styles.people} />
          <BaseText style={styles.joinedNumber}>{numberWithCommas(joinedUsers)}</BaseText>
        </View>
        <BaseText style={styles.joinedText}>{t('mission.joined the mission')}</BaseText>
      </View>
      {action}
    </View>
  );
}

const checkedIcon = require('@assets/images/mission/completedMission.png') as number;
const uncheckedIcon = require('@assets/images/mission/missionUncompleted.png') as number;

const barLength = scaleSize(308);
const corner = scaleSize(10);
const square = (size: number) => ({ width: scaleSize(size), height: scaleSize(size) });

const styles = StyleSheet.create({
  place: { width: scaleSize(332), height: scaleSize(246) },
  card: { flex: 1, borderRadius: corner, boxShadow: theme.shadow.card },
  top: { height: scaleSize(162), justifyContent: 'space-between', padding: theme.spacing[12] },
  picture: { ...square(187), position: 'absolute', top: 0, right: 0, borderTopRightRadius: corner },
  texts: { width: scaleSize(186), alignItems: 'flex-start', gap: scaleSize(6) },
  title: { ...theme.H4, color: theme.secondaryFontColor },
  time: { ...regular(12), color: theme.description },

  reminder: {
    height: scaleSize(24),
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(6),
    paddingHorizontal: theme.spacing[12],
    backgroundColor: YELLOW_LIGHT,
  },
  smallTick: square(14),
  reminderText: { flex: 1, ...regular(11), color: theme.secondaryFontColor },

  footer: {
    flex: 1,
    justifyContent: 'center',
    paddingHorizontal: theme.spacing[12],
    borderBottomLeftRadius: corner,
    borderBottomRightRadius: corner,
    backgroundColor: WHITE,
  },
  onlyAction: { alignItems: 'center' },
  wideButton: { width: scaleSize(308) },
  button: { minWidth: scaleSize(80) },
  bottom: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(10) },
  typeIconPlace: { ...square(36), alignItems: 'center', justifyContent: 'center', borderRadius: scaleSize(18) },
  typeIcon: square(22),
  joined: { flex: 1 },
  joinedCount: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[4] },
  people: square(16),
  joinedNumber: { ...theme.H3, color: FOREST },
  joinedText: { ...regular(11), color: theme.description },
  completed: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(6) },
  tick: square(18.5),
  completedText: { ...semiBold(14), color: theme.primaryFontColor },
});
