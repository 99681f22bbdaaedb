import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getFormattedCarbon } from '@/core/carbon';
import { navigate } from '@/core/navigation';
import { createAction, dispatch, useStore } from '@/core/store';
import { BaseText, MixedFontStyleText } from '@/kit/BaseText';
import { TramexNoNetworkPage } from '@/kit/BlankPages';
import {
  BACKGROUND_GREY,
  FOREST,
  GREY_FOR_LINE,
  MUSTARD_5,
  SKY_5,
  SUNSET,
  SUNSET_5,
  TEAL_5,
  WHITE,
  YELLOW_LIGHT,
} from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { bold, medium, regular, theme } from '@/kit/look/theme';
import { AnimatedProgressBar } from '@/kit/ProgressBars';
import { i18n, type TextKey } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';
import { loadMissions } from '@/missions/flows';
import { MISSION_ANCHOR_INDEX } from '@/missions/records/triggers';

// The rows of the mission page other than the missions themselves.

/** The picture at the top of the page, behind the navigation bar. The weekly target overlaps its lower edge. */
export function FlatListHeader() {
  const t = useText();
  const { top } = useSafeAreaInsets();
  return (
    <View style={styles.header}>
      <Image source={require('@assets/images/mission/missionListHeader.png')} style={styles.headerPicture} />
      <BaseText role="heading" style={[styles.headerTitle, { top: top + theme.navBarHeight + scaleSize(17) }]}>
        {t('mission.missionList')}
      </BaseText>
    </View>
  );
}

/** The member's carbon savings of this week, and the numbers of ongoing and completed missions. */
export function WeeklyTarget() {
  const t = useText();
  const { top } = useSafeAreaInsets();
  const goal = useStore((state) => state.users.carbonInfo.weeklyGoal) || 0;
  const saved = useStore((state) => state.users.carbonInfo.thisWeek) || 0;
  const ongoing = useStore((state) => state.missionList.missionProgress.ongoing);
  const completed = useStore((state) => state.missionList.missionProgress.completeMissionAmount);
  const { value, unit } = getFormattedCarbon(Math.max(goal - saved, 0));
  return (
    <View style={{ marginTop: top + theme.navBarHeight - scaleSize(186) }}>
      <View style={styles.body} />
      <View style={styles.target}>
        <View style={styles.targetTitleRow}>
          <BaseText style={styles.targetTitle}>{t('mission.weeklyTarget')}</BaseText>
          <View style={styles.toGo}>
            <MixedFontStyleText
              normalTextFirst={t('mission.carbonToGoFirst')}
              specialText={`${value}${unit}`}
              normalTextSecond={t('mission.carbonToGoSecond')}
              styleNormal={styles.toGoText}
              styleSpecial={styles.toGoAmount}
            />
            <BaseText style={styles.excluded}>{t('mission.excludingTramex')}</BaseText>
          </View>
        </View>
        <View style={styles.targetBar}>
          <AnimatedProgressBar percentage={goal ? saved / goal : 0} />
        </View>
        <View style={styles.counts}>
          <SingleMissionSection type="ongoing" missionNumber={ongoing} />
          <View style={styles.separator} />
          <SingleMissionSection type="completed" missionNumber={completed} />
        </View>
      </View>
    </View>
  );
}

const countPictures = {
  ongoing: require('@assets/images/mission/ongoing.png') as number,
  completed: require('@assets/images/mission/completed.png') as number,
};

function SingleMissionSection({ type, missionNumber }: { type: keyof typeof countPictures; missionNumber?: number }) {
  const t = useText();
  return (
    <View style={styles.count}>
      <View style={styles.countLabel}>
        <Image source={countPictures[type]} style={styles.countPicture} />
        <BaseText style={styles.countText}>{t(`mission.${type}`)}</BaseText>
      </View>
      <BaseText style={styles.countNumber}>{missionNumber}</BaseText>
    </View>
  );
}

type Anchor = { list: 'groupMissionList' | 'habitualList' | 'basicList' | 'featureList'; row: number } & {
  label: TextKey;
  picture: number;
  backgroundColor: string;
};

const anchors: Anchor[] = [
  {
    list: 'groupMissionList',
    row: MISSION_ANCHOR_INDEX.GROUP,
    label: 'mission.groupMission',
    picture: require('@assets/images/mission/groupMissionAnchor.png'),
    backgroundColor: TEAL_5,
  },
  {
    list: 'habitualList',
    row: MISSION_ANCHOR_INDEX.HABITUAL,
    label: 'mission.greenUpAnchorSection',
    picture: require('@assets/images/mission/greenUpAnchor.png'),
    backgroundColor: MUSTARD_5,
  },
  {
    list: 'basicList',
    row: MISSION_ANCHOR_INDEX.ONBOARDING,
    label: 'mission.theBasics',
    picture: require('@assets/images/mission/aceTheBasicsAnchor.png'),
    backgroundColor: SKY_5,
  },
  {
    list: 'featureList',
    row: MISSION_ANCHOR_INDEX.CAMPAIGN_LINKED,
    label: 'mission.featuredMissionAnchorSection',
    picture: require('@assets/images/mission/exploreMoreAnchor.png'),
    backgroundColor: SUNSET_5,
  },
];

/** Buttons that scroll to the sections with missions. A red dot marks rewards that are ready to collect. */
export function AnchorSection() {
  return (
    <View style={styles.anchors}>
      {anchors.map((anchor) => (
        <AnchorButton key={anchor.list} {...anchor} />
      ))}
    </View>
  );
}

function AnchorButton({ list, row, label, picture, backgroundColor }: Anchor) {
  const t = useText();
  const isEmpty = useStore((state) => !state.missionList[list].length);
  const hasRedDot = useStore((state) =>
    state.missionList[list].some(({ buttonStatus }) =>
      typeof buttonStatus === 'object' ? buttonStatus.value === 'collect' : buttonStatus === 'READY_COLLECT',
    ),
  );
  if (isEmpty) return null;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.8}
      onPress={() => dispatch(createAction('missionList/updateState')({ scrollToAnchor: row }))}
      style={styles.anchor}
    >
      <Image source={picture} style={[styles.anchorPicture, { backgroundColor }]} />
      {hasRedDot && (
        <View testID={`${list}Dot`} style={styles.dotRing}>
          <View style={styles.dot} />
        </View>
      )}
      <BaseText style={styles.anchorText}>{t(label)}</BaseText>
    </TouchableOpacity>
  );
}

/** Shows an error if missions could not be loaded and there are no older ones to show. */
export function MissingMissions() {
  const isMissing = useStore(
    ({ missionList }) =>
      (missionList.basicMissionStatus === 'failed' && !missionList.basicList.length) ||
      (missionList.habitualMissionStatus === 'failed' && !missionList.habitualList.length) ||
      (missionList.groupMissionStatus === 'failed' && !missionList.groupMissionList.length),
  );
  if (!isMissing) return null;
  return <TramexNoNetworkPage style={styles.missing} iconStyle={styles.missingIcon} onPress={loadMissions} />;
}

export const MissionFriendsReferral = () => (
  <View style={styles.referral}>
    <FriendsReferralImageContainer onPress={() => navigate('ReferralPage')} />
  </View>
);

/** A banner that leads to the friend referral page. */
export function FriendsReferralImageContainer({ onPress }: { onPress: () => void }) {
  const t = useText();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={t('friend_referral')}
      activeOpacity={0.8}
      onPress={onPress}
    >
      <Image
        source={
          i18n.locale === 'en'
            ? require('@assets/images/mission/enFriendsReferral.png')
            : require('@assets/images/mission/zhFriendsReferral.png')
        }
        resizeMode="contain"
        style={styles.banner}
      />
    </TouchableOpacity>
  );
}

export function BottomArea() {
  const { bottom } = useSafeAreaInsets();
  return <View style={{ height: scaleSize(40) + bottom }} />;
}

const square = (size: number) => ({ width: scaleSize(size), height: scaleSize(size) });
const side = theme.spacing[16];

const styles = StyleSheet.create({
  header: { height: scaleSize(270), backgroundColor: FOREST },
  headerPicture: { position: 'absolute', top: 0, right: 0, width: scaleSize(205), height: scaleSize(270) },
  headerTitle: { position: 'absolute', left: scaleSize(20), ...bold(24), color: WHITE },

  // The grey background of the page starts behind this card and covers the lower edge of the picture.
  body: {
    ...StyleSheet.absoluteFill,
    top: scaleSize(66),
    borderTopLeftRadius: scaleSize(20),
    borderTopRightRadius: scaleSize(20),
    backgroundColor: BACKGROUND_GREY,
  },
  target: {
    marginHorizontal: side,
    borderRadius: scaleSize(12),
    overflow: 'hidden',
    backgroundColor: YELLOW_LIGHT,
    boxShadow: theme.shadow.card,
  },
  targetTitleRow: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingTop: theme.spacing[12],
    paddingHorizontal: theme.spacing[12],
  },
  targetTitle: { flexShrink: 1, ...bold(14), lineHeight: scaleSize(22), color: theme.primaryFontColor },
  toGo: { alignItems: 'flex-end' },
  toGoText: { ...regular(14), color: theme.secondaryFontColor },
  toGoAmount: { ...bold(18), color: theme.primaryFontColor },
  excluded: { ...regular(10), color: theme.description },
  targetBar: { paddingTop: scaleSize(10), paddingBottom: scaleSize(14), paddingHorizontal: theme.spacing[12] },
  counts: { height: scaleSize(62), flexDirection: 'row', alignItems: 'center', backgroundColor: WHITE },
  separator: { width: 1, height: scaleSize(32), backgroundColor: GREY_FOR_LINE },
  count: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: side,
  },
  countLabel: { gap: theme.spacing[4] },
  countPicture: square(22),
  countText: { ...regular(12), color: theme.description },
  countNumber: { ...theme.H2, color: theme.primaryFontColor },

  anchors: { flexDirection: 'row', gap: scaleSize(13), marginTop: theme.spacing[24], marginLeft: side },
  anchor: { width: scaleSize(76), alignItems: 'center' },
  anchorPicture: { width: scaleSize(76), height: scaleSize(68), borderRadius: scaleSize(12) },
  dotRing: {
    ...square(12),
    position: 'absolute',
    top: scaleSize(-3),
    right: scaleSize(-3),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleSize(6),
    backgroundColor: YELLOW_LIGHT,
  },
  dot: { ...square(8), borderRadius: scaleSize(4), backgroundColor: SUNSET },
  anchorText: {
    marginTop: theme.spacing[8],
    ...medium(11),
    lineHeight: scaleSize(14),
    textAlign: 'center',
    color: theme.primaryFontColor,
  },

  // The error page has empty space above its picture.
  missing: { marginTop: -theme.spacing[16] },
  // A smaller picture, so that the "Refresh" button stays visible on a small phone.
  missingIcon: { width: scaleSize(96), height: scaleSize(96), marginTop: 0, marginBottom: theme.spacing[16] },
  referral: { marginTop: theme.spacing[24], marginHorizontal: side },
  banner: { width: scaleSize(343), height: scaleSize(80), borderRadius: scaleSize(8) },
});
