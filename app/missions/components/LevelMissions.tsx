import { useRef } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { getMissionTimeLabel } from '@/core/dates';
import { useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { DARK_CYAN, WHITE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { bold, regular, semiBold, theme } from '@/kit/look/theme';
import { AnimatedProgressBar, progressOf } from '@/kit/ProgressBars';
import { useText } from '@/localisation/useText';
import { CardRow, MissionButton, Reward } from '@/missions/components/MissionParts';
import { collectLevelMission, openLevelMission, type PressGuard } from '@/missions/flows';
import { groupMissionType, levelMissionType } from '@/missions/records/earningTypes';
import { MissionButtonStatus, type LevelMissionRecord } from '@/missions/records/missions';

/** The missions with levels. */
export function LevelMissionList({ clickRef }: { clickRef: PressGuard }) {
  const t = useText();
  const missions = useStore((state) => state.missionList.habitualList);
  if (!missions.length) return null;
  return (
    <CardRow title={t('mission.greenUp')}>
      {missions.map((mission) => (
        <SingleLevelMission key={mission.id} levelMission={mission} clickRef={clickRef} />
      ))}
    </CardRow>
  );
}

type SingleLevelMissionProps = {
  levelMission: LevelMissionRecord;
  /** All cards of a screen share it. A single card can leave it out. */
  clickRef?: PressGuard;
  /** A card as wide as the page, with the mission's picture. */
  isReferral?: boolean;
};

export function SingleLevelMission({ levelMission, clickRef, isReferral = false }: SingleLevelMissionProps) {
  const t = useText();
  const ownGuard = useRef(false);
  const { type, levelName, end_date, points, level } = levelMission;
  if (levelMission.comingSoon) return <ComingSoon />;
  const appearance = levelMissionType[type ?? ''];
  return (
    <TouchableOpacity
      accessible={false}
      activeOpacity={0.8}
      onPress={() => openLevelMission(levelMission)}
      style={[styles.card, isReferral && styles.wideCard, { backgroundColor: appearance?.backgroundColor }]}
    >
      {isReferral && <Image source={groupMissionType[type ?? '']?.image} style={styles.picture} />}
      <View style={styles.top}>
        <BaseText numberOfLines={3} style={[styles.name, isReferral && styles.nameBesidePicture]}>
          {levelName}
        </BaseText>
        {!!end_date && <BaseText style={styles.time}>{getMissionTimeLabel(levelMission)}</BaseText>}
        <Reward isLarge value={points} />
        <View style={styles.level}>
          <BaseText style={styles.levelText}>{t('mission.Level', { level })}</BaseText>
        </View>
      </View>
      <BottomSection levelMission={levelMission} clickRef={clickRef ?? ownGuard} isReferral={isReferral} />
    </TouchableOpacity>
  );
}

function ComingSoon() {
  const t = useText();
  return (
    <View style={[styles.card, styles.comingSoon]}>
      <Image source={require('@assets/images/mission/comingSoon.png')} style={styles.secret} />
      <BaseText style={styles.comingSoonText}>{t('mission.comingSoon')}</BaseText>
    </View>
  );
}

type BottomSectionProps = Required<SingleLevelMissionProps>;

/** Shows the progress to the next level, the button to collect its reward, or that all levels are completed. */
function BottomSection({ levelMission, clickRef, isReferral }: BottomSectionProps) {
  const t = useText();
  const { id, type, completed, collectable, achieved, goal, tips } = levelMission;
  const barLength = isReferral ? wideBarLength : smallBarLength;
  return (
    <View style={styles.bottom}>
      {completed ? (
        <View style={styles.completed}>
          <Image source={require('@assets/images/mission/completedMission.png')} style={styles.tick} />
          <BaseText style={styles.completedText}>{t('mission.completed!')}</BaseText>
        </View>
      ) : collectable ? (
        <MissionButton
          id={id}
          state={MissionButtonStatus.READY_COLLECT}
          onPress={() => collectLevelMission(levelMission, clickRef)}
          style={isReferral ? styles.wideButton : styles.button}
        />
      ) : (
        <View style={styles.progress}>
          <Image source={levelMissionType[type ?? '']?.icon} style={styles.typeIcon} />
          <View>
            <View style={[styles.figures, { width: barLength }]}>
              <BaseText style={styles.figure}>{`${Math.max(achieved, 0)}/${goal}`}</BaseText>
              <BaseText numberOfLines={1} style={styles.tips}>
                {tips}
              </BaseText>
            </View>
            <AnimatedProgressBar percentage={progressOf(achieved, goal).fraction} barLength={barLength} />
          </View>
        </View>
      )}
    </View>
  );
}

const smallBarLength = scaleSize(110);
const wideBarLength = scaleSize(293);
const corner = scaleSize(10);
const square = (size: number) => ({ width: scaleSize(size), height: scaleSize(size) });

const styles = StyleSheet.create({
  card: {
    width: scaleSize(160),
    height: scaleSize(208),
    borderRadius: corner,
    boxShadow: theme.shadow.card,
  },
  wideCard: { width: scaleSize(343) },
  picture: { ...square(187), position: 'absolute', top: 0, right: 0, borderTopRightRadius: corner },
  top: { flex: 1, alignItems: 'flex-start', gap: scaleSize(6), padding: theme.spacing[12] },
  name: { ...bold(16), lineHeight: scaleSize(20), color: theme.secondaryFontColor },
  nameBesidePicture: { width: scaleSize(180) },
  time: { ...regular(12), color: theme.description },
  level: {
    marginTop: 'auto',
    paddingVertical: scaleSize(4),
    paddingHorizontal: scaleSize(10),
    borderRadius: scaleSize(11),
    backgroundColor: WHITE,
  },
  levelText: { ...theme.S3, color: theme.primaryFontColor },

  bottom: {
    height: scaleSize(56),
    justifyContent: 'center',
    paddingHorizontal: theme.spacing[12],
    borderBottomLeftRadius: corner,
    borderBottomRightRadius: corner,
    backgroundColor: WHITE,
  },
  completed: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: scaleSize(6) },
  tick: square(18.5),
  completedText: { ...semiBold(14), color: theme.primaryFontColor },
  button: { width: scaleSize(136) },
  wideButton: { width: scaleSize(323) },
  progress: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  typeIcon: square(18),
  figures: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    marginBottom: scaleSize(6),
  },
  figure: { ...theme.P1, color: theme.secondaryFontColor },
  tips: { flexShrink: 1, ...regular(10), color: theme.description },

  comingSoon: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: theme.spacing[12],
    padding: theme.spacing[12],
    backgroundColor: DARK_CYAN,
  },
  secret: square(96),
  comingSoonText: { ...semiBold(14), textAlign: 'center', color: WHITE },
});
