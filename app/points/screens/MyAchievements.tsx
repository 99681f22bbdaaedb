import { useEffect, useRef } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { logContentItem } from '@/core/analytics';
import { navigate } from '@/core/navigation';
import { createAction, dispatch, useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { CustomButton } from '@/kit/Buttons';
import { BaseImageBackgroundHeader } from '@/kit/Headers';
import { BACKGROUND_GREY, FOREST, WHITE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { regular, semiBold, theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';
import { EnvironmentImpacts, ImpactsTitle, TotalCarbonSaved } from '@/points/components/CarbonImpacts';
import {
  fetchGreenActivities,
  GreenActivities,
  TotalGreenMeals,
  TotalRecyclables,
} from '@/points/components/GreenActivities';
import { getSinceDate } from '@/points/records/achievements';

/** The page with the member's carbon saving, what it compares to, and the activities that make it up. */
export function MyAchievements() {
  const { top, bottom } = useSafeAreaInsets();
  const isEmpty = useStore((state) => state.activityLogs.emptyGreenActivities);

  useEffect(() => () => dispatch(createAction('activityLogs/clearData')()), []);

  return (
    <View style={styles.page}>
      <View style={styles.header}>
        <BaseImageBackgroundHeader
          image={require('@assets/images/myAchievements/header.png')}
          aspectRatio={1.25}
          header="my_achievements"
        />
      </View>
      <ScrollView
        bounces={false}
        overScrollMode="never"
        showsVerticalScrollIndicator={false}
        style={{ marginTop: top + theme.navBarHeight - scaleSize(10) }}
        contentContainerStyle={{ paddingBottom: bottom + theme.spacing[20] }}
      >
        <Image source={require('@assets/images/myAchievements/penguin.png')} style={styles.penguin} />
        <CarbonCard />
        <Image source={require('@assets/images/myAchievements/hand.png')} style={styles.hand} />
        <GreenActivities />
        {!isEmpty && (
          <>
            <TotalRecyclables />
            <TotalGreenMeals />
          </>
        )}
      </ScrollView>
    </View>
  );
}

function CarbonCard() {
  const t = useText();
  const language = useStore((state) => state.settings.language);
  const creationDate = useStore((state) => state.users.userInfo.creationDate);
  const totalCarbonSaved = useStore((state) => state.users.carbonInfo.total);
  const isFetched = useRef(false);

  const fetchTotals = () => {
    if (isFetched.current) return;
    isFetched.current = true;
    fetchGreenActivities();
  };
  const openGuide = () => {
    logContentItem('user_click', 'my_achievements_environmental_impacts_details');
    navigate('TramexOnBoarding');
  };
  return (
    <View style={styles.card}>
      <BaseText style={styles.title}>{t('total_carbon_savings')}</BaseText>
      <BaseText style={styles.since}>{getSinceDate(language, creationDate)}</BaseText>
      <TotalCarbonSaved totalCarbonSaved={totalCarbonSaved} useCountUpChangeComplete={fetchTotals} />
      <CustomButton
        text="view_my_points"
        onPress={() => navigate('MyLFPoints')}
        extraContainer={styles.button}
        extraButtonTouchable={styles.buttonArea}
        extraButtonText={styles.buttonText}
      />
      <View style={styles.impacts}>
        <ImpactsTitle onPress={openGuide} />
        <EnvironmentImpacts totalCarbonSaved={totalCarbonSaved} language={language} />
      </View>
    </View>
  );
}

const penguinSize = scaleSize(135);
const overlap = scaleSize(58);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: BACKGROUND_GREY },
  header: { position: 'absolute', top: 0, left: 0, right: 0 },
  penguin: { width: penguinSize, height: penguinSize, alignSelf: 'center' },
  /** The penguin's hand, which holds the upper edge of the card. */
  hand: {
    position: 'absolute',
    top: penguinSize - overlap - scaleSize(4),
    left: '50%',
    width: scaleSize(22),
    height: scaleSize(15),
    marginLeft: scaleSize(40),
  },
  card: {
    alignItems: 'center',
    gap: theme.spacing[8],
    marginTop: -overlap,
    marginHorizontal: theme.spacing[16],
    paddingVertical: theme.spacing[20],
    borderRadius: scaleSize(12),
    backgroundColor: WHITE,
    boxShadow: theme.shadow.card,
  },
  title: { ...semiBold(14), color: theme.secondaryFontColor },
  since: { ...regular(12), color: theme.description },
  button: { width: 'auto' },
  buttonArea: {
    paddingVertical: theme.spacing[8],
    paddingHorizontal: theme.spacing[24],
    borderWidth: 1,
    borderColor: FOREST,
    backgroundColor: WHITE,
  },
  buttonText: { ...semiBold(14), color: FOREST },
  impacts: { gap: theme.spacing[12], marginTop: theme.spacing[12] },
});
