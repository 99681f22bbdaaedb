import {
  Image,
  StyleSheet,
  TouchableOpacity,
  View,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { logContentItem } from '@/core/analytics';
import { simpleDateFormat } from '@/core/dates';
import { navigate } from '@/core/navigation';
import { getLevelFromDistance } from '@/core/numbers';
import { useStore } from '@/core/store';
import { openForMember } from '@/home/flows/member';
import { BaseText } from '@/kit/BaseText';
import { ACTIVITIES_STEPS, ACTIVITIES_TRAMEX_RIDES, SUNSET } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { bold, regular, theme } from '@/kit/look/theme';
import type { TextKey } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';
import { isCountingSteps, withStepStateChange } from '@/steps/components/withStepStateChange';
import { walkedKilometres } from '@/steps/records/steps';

/** The tile with this month's railway rides. */
export function TramexRidesSection() {
  const t = useText();
  const isLogin = useStore((state) => state.users.isLogin);
  const hasCard = useStore((state) => !!state.users.userInfo.octopusID);
  const isCollected = useStore((state) => state.users.userInfo.isRewardCollected === true);
  const level = useStore(({ users }) => getLevelFromDistance(users.AFCConfig, users.userInfo.currentMonthDistance));
  const isEnglish = useStore((state) => state.settings.language === 'en');
  const open = () => {
    logContentItem('user_click', 'homepage_tramex_rides_widget');
    openForMember(isLogin, () => navigate('TramexRides'));
  };
  return (
    <SingleActivity
      title="home_activities_tramex_title"
      image={require('@assets/images/home/rides.png')}
      containerStyle={styles.rides}
      bottomStyle={styles.ridesBottom}
      hasNewReward={isLogin && !isCollected}
      defaultDescription={hasCard ? undefined : 'home_activities_tramex_description'}
      descriptionFirst={`${t('LEVEL')} ${level}`}
      descriptionSecond={simpleDateFormat(isEnglish ? 'MMM yyyy' : 'yyyy年MM月')}
      onPress={open}
    />
  );
}

/** The tile with this week's steps as a distance. `withStepStateChange` also reads new steps from the phone. */
export const StepsSection = withStepStateChange((stepState) => {
  const t = useText();
  const isLogin = useStore((state) => state.users.isLogin);
  const steps = useStore((state) => state.users.userInfo.weeklySteps);
  const open = () => {
    logContentItem('user_click', 'homepage_steps_widget');
    openForMember(isLogin, () => navigate('StepProgress'));
  };
  return (
    <SingleActivity
      title="home_activities_steps_title"
      image={require('@assets/images/home/steps.png')}
      containerStyle={styles.steps}
      bottomStyle={styles.stepsBottom}
      defaultDescription={isCountingSteps(stepState) ? undefined : 'home_activities_steps_description'}
      descriptionFirst={`${inHundredths(walkedKilometres(steps))}${t('stepCampaign.total')} ${t('stepCampaign.distanceKM')}`}
      descriptionSecond={t('home_activities_steps_this_week')}
      onPress={open}
    />
  );
});

/** Rounds down. The tiny addition is needed because 0.29 * 100 is 28.999… in JavaScript, which would give 0.28. */
const inHundredths = (kilometres: number): string => (Math.floor(kilometres * 100 + 1e-7) / 100).toFixed(2);

type SingleActivityProps = {
  title: TextKey;
  image: ImageSourcePropType;
  containerStyle: StyleProp<ViewStyle>;
  bottomStyle: StyleProp<ViewStyle>;
  hasNewReward?: boolean;
  /** Tells how to start. Replaces the two other descriptions. */
  defaultDescription?: TextKey;
  descriptionFirst: string;
  descriptionSecond: string;
  onPress: () => void;
};

function SingleActivity(props: SingleActivityProps) {
  const { title, image, containerStyle, bottomStyle, hasNewReward, defaultDescription, onPress } = props;
  const t = useText();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.8}
      onPress={onPress}
      style={[styles.tile, containerStyle]}
    >
      <Image source={image} style={styles.picture} />
      <BaseText style={styles.title}>{t(title)}</BaseText>
      <View style={[styles.bottom, bottomStyle]}>
        {defaultDescription ? (
          <BaseText numberOfLines={2} style={styles.hint}>
            {t(defaultDescription)}
          </BaseText>
        ) : (
          <>
            <BaseText numberOfLines={1} style={styles.first}>
              {props.descriptionFirst}
            </BaseText>
            <BaseText numberOfLines={1} style={styles.second}>
              {props.descriptionSecond}
            </BaseText>
          </>
        )}
      </View>
      {hasNewReward && (
        <View style={styles.badge}>
          <BaseText style={styles.badgeText}>{t('home_new_reward_top')}</BaseText>
          <BaseText style={styles.badgeText}>{t('home_new_reward_bottom')}</BaseText>
        </View>
      )}
    </TouchableOpacity>
  );
}

const corner = theme.spacing[12];
const badgeSize = scaleSize(48);

const styles = StyleSheet.create({
  tile: { flex: 1, borderRadius: corner, boxShadow: theme.shadow.card },
  rides: { backgroundColor: ACTIVITIES_TRAMEX_RIDES },
  ridesBottom: { backgroundColor: theme.secondaryBackgroundColor },
  steps: { backgroundColor: ACTIVITIES_STEPS },
  stepsBottom: { backgroundColor: theme.thirdBackgroundColor },
  picture: { width: '100%', height: scaleSize(108), borderTopLeftRadius: corner, borderTopRightRadius: corner },
  title: { ...theme.H4, position: 'absolute', top: corner, left: corner, color: theme.primaryFontColor },
  bottom: {
    height: scaleSize(40),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: theme.spacing[4],
    paddingHorizontal: corner,
    borderBottomLeftRadius: corner,
    borderBottomRightRadius: corner,
  },
  hint: { ...regular(11), lineHeight: scaleSize(14), color: theme.description },
  first: { ...theme.S1, flexShrink: 1, color: theme.secondaryFontColor },
  second: { ...regular(10), color: theme.description },
  badge: {
    position: 'absolute',
    top: -scaleSize(14),
    right: -scaleSize(8),
    width: badgeSize,
    height: badgeSize,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: scaleSize(2),
    borderRadius: badgeSize / 2,
    borderColor: theme.primaryBackgroundColor,
    backgroundColor: SUNSET,
    transform: [{ rotate: '10deg' }],
  },
  badgeText: { ...bold(10), lineHeight: scaleSize(12), color: theme.primaryBackgroundColor },
});
