import { Fragment, useEffect } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { getActivityLogMetricsV2, getFormattedCarbon } from '@/core/carbon';
import { navigate } from '@/core/navigation';
import { enLocaleNumberFormatter, isPlural } from '@/core/numbers';
import { createAction, dispatch, useStore } from '@/core/store';
import { StepsSection, TramexRidesSection } from '@/home/components/ActivityTiles';
import { HomeTitle } from '@/home/components/HomeTitle';
import { openForMember } from '@/home/flows/member';
import { BaseText } from '@/kit/BaseText';
import { GREY_FOR_LINE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { regular, semiBold, theme } from '@/kit/look/theme';
import { UseCountUp } from '@/kit/UseCountUp';
import { useText } from '@/localisation/useText';
import { impacts } from '@/points/components/CarbonImpacts';

/** The member's carbon saving, railway rides and steps. */
export function HomeMyProgress() {
  return (
    <View style={styles.section}>
      <HomeTitle titleKey="home.myProgress" />
      <MyCarbonSaving />
      <View style={styles.tiles}>
        <TramexRidesSection />
        <StepsSection />
      </View>
    </View>
  );
}

/** Loads the figures of the achievements page in advance. */
const fetchAchievements = () => {
  dispatch(createAction('activityLogs/fetchCarbonPercentageOfConstituent')());
  dispatch(createAction('activityLogs/fetchTransactionsComposition')());
  dispatch(createAction('activityLogs/fetchTransactionsGreenMeals')());
};
const clearAchievements = () => dispatch(createAction('activityLogs/clearData')());

function MyCarbonSaving() {
  const t = useText();
  const isLogin = useStore((state) => state.users.isLogin);
  const grams = useStore((state) => state.users.carbonInfo.total) ?? 0;
  useEffect(() => clearAchievements, []);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.8}
      onPress={() => openForMember(isLogin, () => navigate('MyAchievements'))}
      style={styles.card}
    >
      <View style={styles.row}>
        <BaseText numberOfLines={1} style={styles.title}>
          {t('home.myCarbonSavings')}
        </BaseText>
        <TotalCarbonSaved grams={grams} />
        <Image source={require('@assets/images/arrow_next.png')} style={styles.arrow} />
      </View>
      <EnvironmentImpacts grams={grams} />
    </TouchableOpacity>
  );
}

function TotalCarbonSaved({ grams }: { grams: number }) {
  const { value, unit } = getFormattedCarbon(grams);
  return (
    <>
      <Image source={require('@assets/images/carbonSavingIcon.png')} style={styles.cloud} />
      <UseCountUp
        count={Number(value)}
        extraText={unit}
        defaultCount="- "
        changeComplete={fetchAchievements}
        style={styles.total}
        unitStyle={styles.totalUnit}
      />
    </>
  );
}

function EnvironmentImpacts({ grams }: { grams: number }) {
  const t = useText();
  const language = useStore((state) => state.settings.language);
  const amounts = getActivityLogMetricsV2(grams);
  return (
    <View style={[styles.row, styles.impacts]}>
      {impacts.map(({ name, image, unit, countable }, index) => {
        const { value, extra } = amounts[index];
        return (
          <Fragment key={name}>
            {index > 0 && <View style={styles.line} />}
            <View style={styles.impact}>
              <View style={styles.disc}>
                <Image source={image} style={styles.picture} />
              </View>
              <BaseText numberOfLines={1} style={styles.amount}>
                {`${enLocaleNumberFormatter(value) || '-'}${extra}`}
                <BaseText style={styles.unit}>{` ${t(unit)}${isPlural(language, countable, value)}`}</BaseText>
              </BaseText>
            </View>
          </Fragment>
        );
      })}
    </View>
  );
}

const discSize = scaleSize(24);

const styles = StyleSheet.create({
  section: { gap: theme.spacing[12], marginTop: theme.spacing[24], paddingHorizontal: theme.spacing[16] },
  tiles: { flexDirection: 'row', gap: theme.spacing[12] },

  card: {
    height: scaleSize(85),
    justifyContent: 'space-between',
    padding: theme.spacing[12],
    borderRadius: theme.spacing[12],
    backgroundColor: theme.primaryBackgroundColor,
    boxShadow: theme.shadow.card,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[4] },
  title: { ...theme.H4, flex: 1, color: theme.primaryFontColor },
  cloud: { width: scaleSize(24), height: scaleSize(24) },
  total: { ...theme.H3, color: theme.primaryFontColor },
  totalUnit: { ...semiBold(14), color: theme.primaryFontColor },
  arrow: { width: scaleSize(16), height: scaleSize(16) },

  impacts: { justifyContent: 'space-between' },
  line: { width: 1, height: scaleSize(12), backgroundColor: GREY_FOR_LINE },
  impact: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(6) },
  disc: {
    width: discSize,
    height: discSize,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: discSize / 2,
    backgroundColor: theme.iconBackground,
  },
  picture: { width: scaleSize(16), height: scaleSize(16) },
  amount: { ...theme.P1, color: theme.secondaryFontColor },
  unit: regular(12),
});
