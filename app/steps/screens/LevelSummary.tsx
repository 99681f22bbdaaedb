import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { logScreen } from '@/core/analytics';
import { getLevelFromDistance, numberWithCommas } from '@/core/numbers';
import { useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { HeaderCenter, HeaderLeftBack, MainNavBar } from '@/kit/Headers';
import { DARK_CYAN, GREY_FOR_LINE, TEAL } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { bold, theme } from '@/kit/look/theme';
import { Page } from '@/kit/Page';
import { useText } from '@/localisation/useText';
import { Amount, RewardLine, RewardWords } from '@/steps/components/Reward';
import { WithRideLevels } from '@/steps/components/WithRideLevels';
import { levelOf, rideLevels } from '@/steps/records/rides';

/** The distance that each level of the railway rides requires, and its rewards. */
export function LevelSummary() {
  const t = useText();
  const config = useStore((state) => state.users.AFCConfig);
  const { octopusID, currentMonthDistance } = useStore((state) => state.users.userInfo);
  const reached = octopusID ? getLevelFromDistance(config, currentMonthDistance) : 0;
  useEffect(() => logScreen('tramex_ride/reward_summary'), []);
  return (
    <Page
      header={
        <MainNavBar
          headerLeft={<HeaderLeftBack />}
          headerCenter={<HeaderCenter title={t('rideCampaign.My Tramex Ride Rewards')} />}
        />
      }
    >
      <WithRideLevels>
        <ScrollView contentContainerStyle={styles.content}>
          <BaseText role="heading" style={styles.title}>
            {t('rideCampaign.Levels Summary')}
          </BaseText>
          {rideLevels.map((level) => (
            <Level key={level} level={level} isReached={level === reached} />
          ))}
          <ExtraStages />
        </ScrollView>
      </WithRideLevels>
    </Page>
  );
}

function Level({ level, isReached }: { level: (typeof rideLevels)[number]; isReached: boolean }) {
  const t = useText();
  const { distance, points, carbon } = useStore(
    (state) => levelOf(state.users.AFCConfig, level),
    (a, b) => a.distance === b.distance && a.points === b.points && a.carbon === b.carbon,
  );
  return (
    <View style={styles.level}>
      <View style={[styles.connector, level === 1 && styles.firstConnector, level === 5 && styles.lastConnector]} />
      <Image source={pictures[level - 1]} style={styles.icon} />
      <View style={[styles.card, isReached && styles.reachedCard]}>
        <View style={styles.heading}>
          <BaseText style={styles.name}>{t(`rideCampaign.Level ${level}`)}</BaseText>
          {isReached && (
            <LinearGradient colors={[TEAL, DARK_CYAN]} start={{ x: 0, y: 0 }} end={{ x: 2, y: 0 }} style={styles.badge}>
              <BaseText style={styles.badgeText}>{t('rideCampaign.current')}</BaseText>
            </LinearGradient>
          )}
        </View>
        <BaseText style={styles.text}>
          {t('rideCampaign.Tramex Ride distance')}
          <BaseText style={styles.strong}>{t('rideCampaign.RidesPoint', { point: distance })}</BaseText>
          {t('rideCampaign.within a month')}
        </BaseText>
        <View style={styles.rewards}>
          <Amount kind="carbon">{t('rideCampaign.carbonSaved', { count: numberWithCommas(carbon) })}</Amount>
          <View style={styles.divider} />
          <Amount kind="point">{t('rideCampaign.pointsEarned', { count: numberWithCommas(points) })}</Amount>
        </View>
      </View>
    </View>
  );
}

/** The rewards after the last level. In Chinese the distance comes before the reward. */
function ExtraStages() {
  const t = useText();
  const isEnglish = useStore((state) => state.settings.language === 'en');
  const { level6ExtraCarbonSavings = 0, level6ExtraDistance = 0 } = useStore((state) => state.users.AFCConfig);
  const RidesPoint = t('rideCampaign.summaryRidesPoint', { point: level6ExtraDistance });
  const begin = t('rideCampaign.From now onwards').trim();
  const distance = t('rideCampaign.extra km', { RidesPoint }).trim();
  return (
    <View style={styles.extra}>
      <RewardLine>
        <RewardWords>{isEnglish ? begin : begin + distance}</RewardWords>
        <Amount kind="carbon">
          {t('rideCampaign.summaryCarbonSaved', { count: numberWithCommas(level6ExtraCarbonSavings) })}
        </Amount>
        {isEnglish && <RewardWords>{distance}</RewardWords>}
      </RewardLine>
    </View>
  );
}

const pictures: number[] = [
  require('@assets/images/steps/level1.png'),
  require('@assets/images/steps/level2.png'),
  require('@assets/images/steps/level3.png'),
  require('@assets/images/steps/level4.png'),
  require('@assets/images/steps/level5.png'),
];

const iconSize = scaleSize(44);

const styles = StyleSheet.create({
  content: { paddingHorizontal: theme.spacing[16], paddingBottom: theme.spacing[32] },
  title: { ...theme.H3, marginVertical: theme.spacing[16], color: theme.primaryFontColor },

  level: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[12] },
  connector: {
    position: 'absolute',
    left: iconSize / 2 - 1,
    top: 0,
    bottom: 0,
    width: 2,
    backgroundColor: GREY_FOR_LINE,
  },
  firstConnector: { top: '50%' },
  lastConnector: { bottom: '50%' },
  icon: { width: iconSize, height: iconSize },
  card: {
    flex: 1,
    gap: theme.spacing[8],
    marginVertical: scaleSize(6),
    padding: theme.spacing[12],
    borderWidth: 1,
    borderColor: GREY_FOR_LINE,
    borderRadius: scaleSize(12),
  },
  reachedCard: { borderWidth: 2, borderColor: DARK_CYAN },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  name: { ...theme.H4, color: theme.primaryFontColor },
  badge: { paddingVertical: scaleSize(3), paddingHorizontal: theme.spacing[8], borderRadius: scaleSize(10) },
  badgeText: { ...bold(11), color: theme.primaryFontColor },
  text: { ...theme.P3, color: theme.secondaryFontColor },
  strong: { fontFamily: theme.fontBold },
  rewards: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[12] },
  divider: { width: 1, height: scaleSize(12), backgroundColor: GREY_FOR_LINE },
  extra: { marginTop: theme.spacing[16] },
});
