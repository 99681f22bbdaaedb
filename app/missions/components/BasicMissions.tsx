import { memo, useRef, useState, type ComponentRef, type Ref } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { ExpandArrow } from '@/kit/ExpandArrow';
import { scaleFontSize, scaleSize } from '@/kit/look/sizes';
import { semiBold, theme } from '@/kit/look/theme';
import { CustomMarkDown } from '@/kit/Markdown';
import { useText } from '@/localisation/useText';
import { CompletedMission, ListTitle, MissionButton, Reward } from '@/missions/components/MissionParts';
import { collectBasicMission, goToMission, type PressGuard } from '@/missions/flows';
import { MissionButtonStatus, type MissionRecord } from '@/missions/records/missions';

type BasicMissionListProps = {
  clickRef: PressGuard;
  /** The mission that is highlighted for a new member. */
  highlightedItem?: MissionRecord;
  /** Refers to the card of the highlighted mission. */
  highlightedCard: Ref<ComponentRef<typeof View>>;
};

/** The missions that introduce the app. Each can be completed once. */
export function BasicMissionList({ clickRef, highlightedItem, highlightedCard }: BasicMissionListProps) {
  const t = useText();
  const missions = useStore((state) => state.missionList.basicList);
  const collected = useStore((state) => state.missionList.missionProgress.onboardingCollectedCount);
  const total = useStore((state) => state.missionList.missionProgress.onboardingTotalCount);
  if (!missions.length) return null;
  return (
    <View style={styles.section}>
      <ListTitle text={t('mission.theBasics')} proportion={proportionOf(collected, total)} />
      {missions.map((mission) => (
        <View key={mission.id} ref={mission === highlightedItem ? highlightedCard : undefined} style={styles.row}>
          <MissionRow mission={mission} clickRef={clickRef} />
        </View>
      ))}
    </View>
  );
}

/** The missions that belong to a campaign. */
export function FeatureMissionList({ clickRef }: { clickRef: PressGuard }) {
  const t = useText();
  const missions = useStore((state) => state.missionList.featureList);
  const collected = useStore((state) => state.missionList.missionProgress.campaignLinkedCollectedCount);
  const total = useStore((state) => state.missionList.missionProgress.campaignLinkedTotalCount);
  if (!missions.length) return null;
  return (
    <View style={styles.section}>
      <ListTitle text={t('mission.featuredMission')} proportion={proportionOf(collected, total)} />
      {missions.map((mission) => (
        <View key={mission.id} style={styles.row}>
          <MissionRow mission={mission} clickRef={clickRef} />
        </View>
      ))}
    </View>
  );
}

/** For example "(2/5)". Empty until the counts have loaded. */
const proportionOf = (collected?: number | null, total?: number | null) =>
  collected == null || total == null ? '' : `(${collected}/${total})`;

const MissionRow = ({ mission, clickRef }: { mission: MissionRecord; clickRef: PressGuard }) =>
  mission.buttonStatus === 'COLLECTED' ? (
    <CompletedMission title={mission.title} />
  ) : (
    <SingleMission mission={mission} clickRef={clickRef} />
  );

type SingleMissionProps = {
  mission: MissionRecord;
  clickRef: PressGuard;
  /** Only for the highlighted copy of a card: ends the highlight. */
  setHideHighlighted?: (isHidden: boolean) => void;
};

const pressPauseMs = 1000;

export const SingleMission = memo(function SingleMission(props: SingleMissionProps) {
  const { mission, clickRef, setHideHighlighted } = props;
  const { id, icon, title, point, coupon, buttonStatus } = mission;
  const { hasDescription, descriptionTitle, descriptionContent } = mission;
  const lastPressAt = useRef(-Infinity);
  const [isOpen, setIsOpen] = useState(false);

  const press = () => {
    const now = performance.now();
    if (clickRef.current || now - lastPressAt.current < pressPauseMs) return;
    lastPressAt.current = now;
    if (buttonStatus === 'PENDING') goToMission(mission);
    if (buttonStatus !== 'READY_COLLECT') return;
    setHideHighlighted?.(true);
    collectBasicMission(mission, clickRef);
  };

  return (
    <View style={styles.card}>
      <TouchableOpacity
        accessible={false}
        // Not `disabled` without a description, because that would also disable the button inside.
        activeOpacity={hasDescription ? 0.8 : 1}
        onPress={hasDescription ? () => setIsOpen(!isOpen) : undefined}
        style={[styles.upper, hasDescription && styles.upperWithArrow, isOpen && styles.raised]}
      >
        <View style={styles.iconPlace}>
          <Image source={icon} style={styles.icon} />
        </View>
        <View style={styles.texts}>
          <BaseText numberOfLines={1} style={styles.title}>
            {title}
          </BaseText>
          <View style={styles.rewards}>
            <Reward value={point} />
            <Reward kind="coupon" value={coupon} />
          </View>
        </View>
        <MissionButton isSmall id={id} state={buttonStatus && MissionButtonStatus[buttonStatus]} onPress={press} />
        {hasDescription && (
          <ExpandArrow isOpen={isOpen} size={16} tintColor={theme.secondaryIconColor} style={styles.arrow} />
        )}
      </TouchableOpacity>
      {isOpen && (
        <View style={styles.description}>
          {!!descriptionTitle && (
            <BaseText numberOfLines={1} style={styles.descriptionTitle}>
              {descriptionTitle}
            </BaseText>
          )}
          <CustomMarkDown extraFontSize={descriptionSize}>{descriptionContent}</CustomMarkDown>
        </View>
      )}
    </View>
  );
});

const descriptionSize = scaleFontSize(12);
const corner = scaleSize(10);
const square = (size: number) => ({ width: scaleSize(size), height: scaleSize(size) });

const styles = StyleSheet.create({
  section: { gap: theme.spacing[12], marginTop: theme.spacing[24] },
  row: { marginHorizontal: theme.spacing[16] },

  card: {
    borderRadius: corner,
    backgroundColor: theme.primaryBackgroundColor,
    boxShadow: theme.shadow.card,
  },
  upper: {
    minHeight: scaleSize(72),
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing[12],
    paddingHorizontal: theme.spacing[12],
    borderRadius: corner,
    backgroundColor: theme.primaryBackgroundColor,
  },
  upperWithArrow: { minHeight: scaleSize(84), paddingBottom: theme.spacing[12] },
  raised: { zIndex: 1, boxShadow: theme.shadow.floating },
  iconPlace: {
    ...square(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleSize(22),
    backgroundColor: theme.iconBackground,
  },
  icon: square(26),
  texts: { flex: 1, gap: theme.spacing[4] },
  title: { ...semiBold(14), color: theme.secondaryFontColor },
  rewards: { minHeight: scaleSize(18), flexDirection: 'row', alignItems: 'center', gap: theme.spacing[8] },
  arrow: { position: 'absolute', bottom: scaleSize(4), left: scaleSize(163) },

  // Starts below the rounded corners of the upper part.
  description: { gap: theme.spacing[4], marginTop: -corner, padding: theme.spacing[12], paddingTop: scaleSize(22) },
  descriptionTitle: { ...semiBold(14), color: theme.secondaryFontColor },
});
