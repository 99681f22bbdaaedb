import { LinearGradient } from 'expo-linear-gradient';
import { Image, StyleSheet, View } from 'react-native';
import { BriselHeading } from '@/campaigns/components/BriselHeading';
import { BriselPicture } from '@/campaigns/components/BriselPicture';
import { collectMilestone } from '@/campaigns/flows';
import { milestoneState, type MilestoneState } from '@/campaigns/records/brisel';
import { numberWithCommas } from '@/core/numbers';
import { createAction, dispatch, useStore, type RootState } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { TramexNoNetworkPage } from '@/kit/BlankPages';
import { ThemedButton } from '@/kit/Buttons';
import { Dash } from '@/kit/Dash';
import { scaleSize } from '@/kit/look/sizes';
import { bold, regular, theme } from '@/kit/look/theme';
import { AnimatedProgressBar } from '@/kit/ProgressBars';
import { usePendingPromises } from '@/kit/usePendingPromises';
import { i18n } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';

type GroupMissionRecord = RootState['missionList']['briselMissionList'][number];

/** The target of the last milestone is the target of the whole challenge. */
const lastMilestoneIndex = 4;

/** The tab that shows how many bottles all members have recycled together, and the milestones. */
export function BriselTabRelayChallenge() {
  const missions = useStore((state) => state.missionList.briselMissionList);
  const hasFailed = useStore((state) => state.missionList.briselMissionStatus === 'failed');
  const lastMilestone = missions[lastMilestoneIndex];
  return (
    <LinearGradient colors={[theme.brisel, theme.pageBackgroundColor]}>
      <BriselPicture name="relay_challenge" />
      <BriselHeading title="brisel.relay_challenge_title" description="brisel.relay_challenge_description" />
      {lastMilestone && <ProgressCard {...lastMilestone} />}
      {!missions.length && hasFailed && (
        <TramexNoNetworkPage onPress={() => dispatch(createAction('missionList/getBriselMissions')())} />
      )}
      <View style={styles.milestones}>
        {missions.map((mission, index) => (
          <Milestone key={mission.id} mission={mission} index={index} isLast={index === missions.length - 1} />
        ))}
      </View>
    </LinearGradient>
  );
}

function ProgressCard({ totalRecords = 0, totalTarget = 0, individualCompleted, reminderText }: GroupMissionRecord) {
  const t = useText();
  const percentage = totalTarget > 0 ? Math.trunc((Math.max(totalRecords, 0) * 100) / totalTarget) : 0;
  return (
    <View style={styles.progress}>
      <BaseText style={styles.cardTitle}>{t('brisel.relay_challenge_progress_bottles')}</BaseText>
      <BaseText style={styles.count}>{numberWithCommas(totalRecords)}</BaseText>
      <BaseText style={styles.small}>
        {t('brisel.relay_challenge_progress_description', { number: numberWithCommas(totalTarget) })}
      </BaseText>
      <View style={styles.barPlace}>
        <AnimatedProgressBar
          percentage={percentage / 100}
          barLength={scaleSize(280)}
          goalbarStyle={styles.bar}
          achieveBarStyle={styles.reachedBar}
          percentageInBar
        />
      </View>
      <View style={styles.reminder}>
        <Image
          source={
            individualCompleted
              ? require('@assets/images/brisel/done.png')
              : require('@assets/images/brisel/notDone.png')
          }
          style={styles.reminderIcon}
        />
        <BaseText numberOfLines={1} style={styles.reminderText}>
          {reminderText}
        </BaseText>
      </View>
    </View>
  );
}

type MilestoneProps = { mission: GroupMissionRecord; index: number; isLast: boolean };

function Milestone({ mission, index, isLast }: MilestoneProps) {
  const t = useText();
  const { totalRecords = 0, totalTarget = 0, point } = mission;
  const state = milestoneState(index, totalRecords, totalTarget);
  const backgroundColor = state === 'unreached' ? theme.briselInactive : theme.brisel;
  return (
    <View style={styles.milestone}>
      <View style={styles.line}>
        <View style={[styles.disc, { backgroundColor }]}>
          {state === 'reached' && <Image source={require('@assets/images/brisel/check.png')} style={styles.check} />}
        </View>
        {!isLast && <View style={[styles.connection, { backgroundColor }]} />}
      </View>
      <View style={styles.card}>
        <View style={[styles.strip, { backgroundColor }]}>
          <BaseText style={styles.stripText}>
            {i18n.withZhNumberFormat('brisel.relay_challenge_milestone', { number: index + 1, zhNumber: index + 1 })}
          </BaseText>
        </View>
        <View style={styles.row}>
          <BaseText style={styles.target}>{numberWithCommas(totalTarget)}</BaseText>
          <BaseText style={styles.small}>{t('brisel.relay_challenge_bottles')}</BaseText>
        </View>
        <Dash dashWidth={scaleSize(12)} itemsMargin={scaleSize(12)} dashColor={theme.dash} />
        <View style={styles.row}>
          <Image
            source={
              state === 'unreached'
                ? require('@assets/images/brisel/carbonCouponPointIcon_disabled.png')
                : require('@assets/images/carbonCouponPointIcon.png')
            }
            style={styles.coin}
          />
          <BaseText style={styles.points}>
            {t('brisel.relay_challenge_lf_points', { number: numberWithCommas(point ?? 0) })}
          </BaseText>
          <CollectButtonOrLock mission={mission} state={state} />
        </View>
      </View>
    </View>
  );
}

function CollectButtonOrLock({ mission, state }: { mission: GroupMissionRecord; state: MilestoneState }) {
  const [isCollecting, track] = usePendingPromises();
  if (state !== 'reached') return <Image source={require('@assets/images/brisel/lock.png')} style={styles.lock} />;
  const { collected, buttonStatus } = mission;
  return (
    <ThemedButton
      buttonType="briselTertiary"
      buttonSize="small"
      text={collected ? 'brisel.relay_challenge_button_collected' : 'brisel.relay_challenge_button_collect'}
      disabled={!!collected || buttonStatus.value === 'completed' || isCollecting}
      onPress={() => collectMilestone(mission, track)}
    />
  );
}

const disc = scaleSize(28);

const styles = StyleSheet.create({
  progress: {
    alignItems: 'center',
    gap: theme.spacing[8],
    margin: theme.spacing[16],
    padding: theme.spacing[16],
    borderRadius: scaleSize(12),
    backgroundColor: theme.pageBackgroundColor,
    boxShadow: theme.shadow.card,
  },
  cardTitle: { ...theme.P1, color: theme.secondaryFontColor },
  count: { ...bold(32), color: theme.secondaryFontColor },
  small: { ...regular(12), color: theme.description },
  barPlace: { width: scaleSize(280) },
  bar: { height: scaleSize(20), borderRadius: scaleSize(10) },
  reachedBar: { height: scaleSize(20), borderRadius: scaleSize(10), backgroundColor: theme.brisel },
  reminder: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[8] },
  reminderIcon: { width: scaleSize(20), height: scaleSize(20) },
  reminderText: { ...regular(12), flexShrink: 1, color: theme.secondaryFontColor },

  milestones: { padding: theme.spacing[16] },
  milestone: { flexDirection: 'row', gap: theme.spacing[12] },
  line: { width: disc, alignItems: 'center' },
  disc: { width: disc, height: disc, alignItems: 'center', justifyContent: 'center', borderRadius: disc / 2 },
  check: { width: scaleSize(16), height: scaleSize(16) },
  connection: { flex: 1, width: scaleSize(6) },
  card: {
    flex: 1,
    marginBottom: theme.spacing[16],
    borderRadius: scaleSize(12),
    overflow: 'hidden',
    backgroundColor: theme.pageBackgroundColor,
    boxShadow: theme.shadow.card,
  },
  strip: { paddingVertical: theme.spacing[8], paddingHorizontal: theme.spacing[12] },
  stripText: { ...theme.P1, color: theme.secondaryFontColor },
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[8], padding: theme.spacing[12] },
  target: { ...bold(18), color: theme.secondaryFontColor },
  coin: { width: scaleSize(20), height: scaleSize(20) },
  points: { ...theme.P2, flex: 1, color: theme.secondaryFontColor },
  lock: { width: scaleSize(24), height: scaleSize(24) },
});
