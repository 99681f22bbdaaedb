import { StyleSheet, View } from 'react-native';
import { getFormattedCarbon } from '@/core/carbon';
import { enLocaleNumberFormatter, getLevelFromDistance } from '@/core/numbers';
import { useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';
import { Amount, RewardLine, RewardWords } from '@/steps/components/Reward';
import { levelOf } from '@/steps/records/rides';

/** The rewards of the next level. After the last level, those of each further stage. */
export function RideRewards() {
  const t = useText();
  const config = useStore((state) => state.users.AFCConfig);
  const { octopusID, currentMonthDistance } = useStore((state) => state.users.userInfo);
  const level = octopusID ? getLevelFromDistance(config, currentMonthDistance) : 0;

  if (level === 5) {
    const { value, unit } = getFormattedCarbon(config.level6ExtraCarbonSavings ?? 0);
    const distance = config.level6ExtraDistance ?? 0;
    return (
      <View style={styles.card}>
        <RewardLine>
          <RewardWords>{t('rideCampaign.extraRewardsFirst', { distance })}</RewardWords>
          <Amount kind="carbon">{`${value}${unit}`}</Amount>
          <RewardWords>{t('rideCampaign.extraRewardsSecond', { distance }).trim()}</RewardWords>
        </RewardLine>
      </View>
    );
  }
  const next = (level + 1) as 1 | 2 | 3 | 4 | 5;
  const { points, carbon } = levelOf(config, next);
  const { value, unit } = getFormattedCarbon(carbon);
  // Without a linked card it shows the rewards of the first level with a plus sign, because higher levels give more.
  const more = octopusID ? '' : '+';
  return (
    <View style={styles.card}>
      <BaseText style={styles.title}>
        {octopusID ? t('rideCampaign.nextLevelRewards', { level: next }) : t('rideCampaign.monthlyRewards')}
      </BaseText>
      <RewardLine>
        <RewardWords>{t('rideCampaign.earn')}</RewardWords>
        <Amount kind="point">{`${enLocaleNumberFormatter(points)}${more}`}</Amount>
        <Amount kind="carbon">{`${value}${more}${unit}`}</Amount>
      </RewardLine>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: theme.spacing[12],
    margin: theme.spacing[16],
    marginTop: theme.spacing[24],
    padding: theme.spacing[16],
    borderRadius: scaleSize(12),
    backgroundColor: theme.primaryBackgroundColor,
    boxShadow: theme.shadow.card,
  },
  title: { ...theme.H4, textAlign: 'center', color: theme.primaryFontColor },
});
