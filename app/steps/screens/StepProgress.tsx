import { endOfWeek } from 'date-fns/endOfWeek';
import { startOfWeek } from 'date-fns/startOfWeek';
import { ScrollView, StyleSheet, View } from 'react-native';
import { simpleDateFormat } from '@/core/dates';
import { FEATURE } from '@/core/features';
import { navigate } from '@/core/navigation';
import { enLocaleNumberFormatter } from '@/core/numbers';
import { useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { ButtonText, ButtonTouchable, CustomButton } from '@/kit/Buttons';
import { FeatureRetiredGate } from '@/kit/FeatureRetiredGate';
import { HeaderCenter, HeaderLeftBack, MainNavBar } from '@/kit/Headers';
import { GREY_FOR_LINE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { Page } from '@/kit/Page';
import { i18n } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';
import { Amount, RewardLine, RewardWords } from '@/steps/components/Reward';
import { StepProgressSection } from '@/steps/components/StepProgressSection';

const dayText = (date: Date) => simpleDateFormat(i18n.locale === 'en' ? 'dd MMM' : 'MM月dd日', date);
const thisWeek = () => {
  const today = Date.now();
  return { startDate: dayText(startOfWeek(today)), endDate: dayText(endOfWeek(today)) };
};

/** The distance walked this week, and the targets of the walking campaign. */
export function StepProgress() {
  const t = useText();
  const campaign = useStore((state) => state.stepCampaignModel.stepCampaign);
  const { minDistance = 0, maxDistance = 0, minDistancePoint, overPerDistancePoint } = campaign?.valueConfig ?? {};
  const [min, max] = [Math.trunc(minDistance), Math.trunc(maxDistance)];
  const openCampaign = () => {
    if (campaign?.campaignId) navigate('CampaignDetail', { campaignID: campaign.campaignId });
  };
  return (
    <Page
      header={
        <MainNavBar
          headerLeft={<HeaderLeftBack />}
          headerCenter={<HeaderCenter title={t('home_activities_steps_title')} />}
        />
      }
    >
      <ScrollView contentContainerStyle={styles.content}>
        <StepProgressSection />
        <BaseText style={styles.dates}>{t('stepCampaign.fromDate', thisWeek())}</BaseText>
        {/* The targets are unknown until the campaign has loaded. */}
        {campaign && (
          <>
            <BaseText style={styles.description}>{t('stepCampaign.fromDateDiscription', { distance: min })}</BaseText>
            <View style={styles.card}>
              <BaseText style={styles.cardTitle}>{t('stepCampaign.weeklyTargetAndRewards')}</BaseText>
              <View style={styles.targets}>
                <Target distance={`${min}`} lead={t('stepCampaign.weeklyTargetMinFirst')} points={minDistancePoint} />
                <View style={styles.line} />
                <Target
                  distance={`${min}-${max}`}
                  lead={t('stepCampaign.weeklyTargetExtraFirst')}
                  points={overPerDistancePoint}
                  tail={t('stepCampaign.weeklyTargetExtraSecond')}
                />
              </View>
            </View>
            <CustomButton
              text="stepCampaign.learnMore"
              onPress={openCampaign}
              extraButtonTouchable={[ButtonTouchable.secondary, ButtonTouchable.large]}
              extraButtonText={ButtonText.secondary}
            />
          </>
        )}
      </ScrollView>
      <FeatureRetiredGate feature={FEATURE.STEPS} />
    </Page>
  );
}

type TargetProps = { distance: string; lead: string; points?: number | null; tail?: string };

function Target({ distance, lead, points, tail }: TargetProps) {
  const t = useText();
  return (
    <View style={styles.target}>
      <BaseText style={styles.distance}>{`${distance} ${t('stepCampaign.distanceKM')}`}</BaseText>
      <RewardLine>
        <RewardWords>{lead}</RewardWords>
        <Amount kind="point">{String(enLocaleNumberFormatter(points))}</Amount>
        {tail && <RewardWords>{tail.trim()}</RewardWords>}
      </RewardLine>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: theme.spacing[32] },
  dates: { ...theme.H4, marginTop: theme.spacing[32], textAlign: 'center', color: theme.primaryFontColor },
  description: {
    ...theme.P3,
    marginTop: theme.spacing[8],
    marginHorizontal: scaleSize(40),
    textAlign: 'center',
    color: theme.description,
  },
  card: {
    marginVertical: theme.spacing[24],
    marginHorizontal: theme.spacing[16],
    paddingVertical: theme.spacing[16],
    paddingHorizontal: theme.spacing[8],
    borderRadius: scaleSize(12),
    backgroundColor: theme.primaryBackgroundColor,
    boxShadow: theme.shadow.card,
  },
  cardTitle: { ...theme.H4, textAlign: 'center', color: theme.primaryFontColor },
  targets: { flexDirection: 'row', alignItems: 'center', marginTop: theme.spacing[16] },
  line: { width: 1, height: scaleSize(40), backgroundColor: GREY_FOR_LINE },
  target: { flex: 1, alignItems: 'center', gap: scaleSize(6) },
  distance: { ...theme.H3, color: theme.primaryFontColor },
});
