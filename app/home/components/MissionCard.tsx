import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { logContentItem } from '@/core/analytics';
import { navigate } from '@/core/navigation';
import { numberWithCommas } from '@/core/numbers';
import { createAction, dispatch, useStore } from '@/core/store';
import { openForMember } from '@/home/flows/member';
import { BaseText } from '@/kit/BaseText';
import { ThemedButton } from '@/kit/Buttons';
import { scaleSize } from '@/kit/look/sizes';
import { bold, semiBold, theme } from '@/kit/look/theme';
import { ProgressBar } from '@/kit/ProgressBars';
import { useText } from '@/localisation/useText';
import { collectMission, type PressGuard } from '@/missions/flows';
import { groupMissionType, levelMissionType } from '@/missions/records/earningTypes';
import { GROUP, HABITUAL, type AnyMission } from '@/missions/records/missions';
import { pointsOf, type HomeMission } from '@/missions/records/order';
import { MISSION_ANCHOR_INDEX } from '@/missions/records/triggers';

type MissionCardProps = {
  mission: HomeMission;
  /** The position of the card in the stack. */
  index: number;
  guard: PressGuard;
};

export function MissionCard({ mission, ...rest }: MissionCardProps) {
  if (mission.id === 'MY_MISSION') return <MyMissionCard />;
  // Without missions, the stack has one real card and empty ones below it.
  return 'category' in mission ? <OneMission mission={mission} {...rest} /> : <View style={styles.card} />;
}

const pictures: Record<string, number | undefined> = {
  SKY: require('@assets/images/home/myMissionSky.png'),
  YELLOW: require('@assets/images/home/myMissionYellow.png'),
  GREEN: require('@assets/images/home/myMissionGreen.png'),
};

function MyMissionCard() {
  const t = useText();
  const isLogin = useStore((state) => state.users.isLogin);
  const style = useStore((state) => state.settings.greetingSection.mission_card_style);
  const open = () => {
    logContentItem('user_click', 'homepage_mission_card_my_mission');
    openForMember(isLogin, () => navigate('MissionList'));
  };
  return (
    <TouchableOpacity accessibilityRole="button" activeOpacity={0.8} onPress={open} style={styles.card}>
      <Image source={pictures[style ?? ''] ?? pictures.GREEN} style={styles.picture} />
      <BaseText style={styles.myMission}>{t('home.myMission')}</BaseText>
    </TouchableOpacity>
  );
}

/** Only the first cards have a "Collect" button. The others lead to the mission list. */
const maxCollectable = 3;

const openInList = ({ category }: AnyMission) => {
  const scrollToAnchor = category && MISSION_ANCHOR_INDEX[category];
  dispatch(createAction('missionList/updateState')({ scrollToAnchor }));
  // The home tab already requests the lists whenever the member leaves it.
  navigate('MissionList', { skipInitialLoading: true });
};

function OneMission({ mission, index, guard }: MissionCardProps & { mission: AnyMission }) {
  // Only one reward can be collected at a time.
  const isCollecting = useStore((state) => !!state.missionList.pendingMissionId);
  const title = (
    <BaseText numberOfLines={2} style={styles.title}>
      {mission.category === HABITUAL ? mission.levelName : mission.title}
    </BaseText>
  );
  if (!mission.collectable || index >= maxCollectable) {
    return (
      <TouchableOpacity
        accessibilityRole="button"
        activeOpacity={0.8}
        onPress={() => openInList(mission)}
        style={[styles.card, styles.content]}
      >
        {title}
        <Progress mission={mission} />
      </TouchableOpacity>
    );
  }
  const collect = () => {
    logContentItem('user_click', 'homepage_mission_card_collect_button');
    collectMission(mission, guard);
  };
  return (
    <View style={[styles.card, styles.content]}>
      {title}
      <View style={styles.reward}>
        <BaseText style={styles.points}>+</BaseText>
        <Image source={require('@assets/images/carbonCouponPointIcon.png')} style={styles.coin} />
        <BaseText style={styles.points}>{numberWithCommas(pointsOf(mission))}</BaseText>
        <ThemedButton
          text="home.collect"
          buttonSize="small"
          disabled={isCollecting}
          onPress={collect}
          extraContainer={styles.button}
        />
      </View>
    </View>
  );
}

function Progress({ mission }: { mission: AnyMission }) {
  if (mission.category === HABITUAL) {
    const { achieved, goal, type, tips } = mission;
    return (
      <ProgressBar
        achieved={achieved}
        goal={goal}
        tips={tips}
        barLength={barLength}
        typeImage={levelMissionType[type ?? '']?.icon}
      />
    );
  }
  if (mission.category !== GROUP) return null;
  const { totalRecords: achieved, totalTarget: goal, type } = mission;
  return (
    <ProgressBar
      showPercentage
      achieved={achieved}
      goal={goal}
      barLength={barLength}
      typeImage={groupMissionType[type ?? '']?.icon}
    />
  );
}

const barLength = scaleSize(105);

export const missionCardSize = { width: scaleSize(178), height: scaleSize(86) };

const styles = StyleSheet.create({
  card: {
    ...missionCardSize,
    borderRadius: theme.spacing[12],
    backgroundColor: theme.primaryBackgroundColor,
    boxShadow: theme.shadow.card,
  },
  picture: { ...missionCardSize, borderRadius: theme.spacing[12] },
  myMission: {
    ...theme.P1,
    position: 'absolute',
    top: theme.spacing[12],
    left: theme.spacing[12],
    color: theme.primaryFontColor,
  },

  content: { justifyContent: 'space-between', paddingVertical: scaleSize(10), paddingHorizontal: theme.spacing[12] },
  title: { ...semiBold(13), lineHeight: scaleSize(17), color: theme.secondaryFontColor },
  reward: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[4] },
  points: { ...bold(16), color: theme.primaryFontColor },
  coin: { width: scaleSize(18), height: scaleSize(18) },
  button: { marginLeft: 'auto' },
});
