import { Fragment } from 'react';
import {
  Image,
  StyleSheet,
  TouchableOpacity,
  View,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
} from 'react-native';
import { getActivityLogMetricsV2, getFormattedCarbon, type Metric } from '@/core/carbon';
import { enLocaleNumberFormatter, isPlural } from '@/core/numbers';
import { BaseText } from '@/kit/BaseText';
import { GREY_FOR_LINE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { bold, regular, semiBold, theme } from '@/kit/look/theme';
import { UseCountUp } from '@/kit/UseCountUp';
import type { TextKey } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';

type TotalCarbonSavedProps = {
  /** In grams. */
  totalCarbonSaved?: number;
  /** Called when the number has counted up to its value. */
  useCountUpChangeComplete?: () => void;
  /** Shows the exact number even above 9,999 kg. */
  allowLargeNumber?: boolean;
};

/** The member's total carbon saving, which counts up to its value. */
export function TotalCarbonSaved(props: TotalCarbonSavedProps) {
  const { totalCarbonSaved = 0, useCountUpChangeComplete, allowLargeNumber = false } = props;
  const { value, unit } = getFormattedCarbon(totalCarbonSaved, allowLargeNumber);
  return (
    <View style={styles.total}>
      <Image source={require('@assets/images/carbonSavingIcon.png')} style={styles.cloud} />
      <UseCountUp
        count={Number(value)}
        extraText={unit}
        defaultCount="- "
        changeComplete={useCountUpChangeComplete}
        style={styles.saved}
      />
    </View>
  );
}

type ImpactsTitleProps = {
  onPress?: () => void;
  extraTextStyle?: StyleProp<TextStyle>;
  extraImageStyle?: StyleProp<ImageStyle>;
};

export function ImpactsTitle({ onPress, extraTextStyle, extraImageStyle }: ImpactsTitleProps) {
  const t = useText();
  const title = t('environmental_impacts');
  return (
    <View style={styles.titleRow}>
      <BaseText style={[styles.title, extraTextStyle]}>{title}</BaseText>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={title}
        hitSlop={theme.spacing[12]}
        onPress={onPress}
        style={styles.help}
      >
        <Image source={require('@assets/images/question_mark.png')} style={[styles.helpIcon, extraImageStyle]} />
      </TouchableOpacity>
    </View>
  );
}

type Impact = {
  name: 'car' | 'tree' | 'plane';
  image: number;
  unit: TextKey;
  countable: boolean;
  description: TextKey;
  /** The column's width in English and in Chinese. */
  widths: [english: number, chinese: number];
};

export const impacts: readonly Impact[] = [
  {
    name: 'car',
    image: require('@assets/images/myAchievements/car.png'),
    unit: 'single_impact_car_number',
    countable: false,
    description: 'single_impact_car',
    widths: [85, 96],
  },
  {
    name: 'tree',
    image: require('@assets/images/myAchievements/tree.png'),
    unit: 'single_impact_tree_number',
    countable: true,
    description: 'single_impact_tree',
    widths: [105, 105],
  },
  {
    name: 'plane',
    image: require('@assets/images/myAchievements/plane.png'),
    unit: 'single_impact_plane_number',
    countable: true,
    description: 'single_impact_plane',
    widths: [106, 95],
  },
];

/** Compares a carbon saving with car rides, trees and flights. */
export function EnvironmentImpacts({
  totalCarbonSaved = 0,
  language = '',
}: {
  totalCarbonSaved?: number;
  language?: string | null;
}) {
  const amounts = getActivityLogMetricsV2(totalCarbonSaved);
  return (
    <View style={styles.impacts}>
      {impacts.map((item, i) => (
        <Fragment key={item.name}>
          {i > 0 && <View style={styles.line} />}
          <SingleImpact language={language} impactNumber={amounts[i]} item={item} />
        </Fragment>
      ))}
    </View>
  );
}

type SingleImpactProps = { language: string | null; impactNumber: Metric; item: Impact };

export function SingleImpact({ language, impactNumber: { value, extra }, item }: SingleImpactProps) {
  const t = useText();
  const ending = isPlural(language, item.countable, value);
  return (
    <View style={{ width: scaleSize(item.widths[language === 'en' ? 0 : 1]) }}>
      <View style={styles.disc}>
        <Image source={item.image} style={styles.picture} />
      </View>
      <BaseText
        style={styles.amount}
      >{`${enLocaleNumberFormatter(value) || '-'}${extra} ${t(item.unit)}${ending}`}</BaseText>
      <BaseText style={styles.description}>{t(item.description)}</BaseText>
    </View>
  );
}

const discSize = scaleSize(48);

const styles = StyleSheet.create({
  total: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: theme.spacing[8] },
  cloud: { width: scaleSize(36), height: scaleSize(36) },
  saved: { ...bold(30), color: theme.primaryFontColor },

  titleRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: theme.spacing[4] },
  title: { ...semiBold(14), color: theme.secondaryFontColor },
  help: { width: scaleSize(25), height: scaleSize(25), alignItems: 'center', justifyContent: 'center' },
  helpIcon: { width: scaleSize(21), height: scaleSize(21) },

  impacts: { flexDirection: 'row', justifyContent: 'center' },
  line: { width: 1, marginVertical: theme.spacing[4], backgroundColor: GREY_FOR_LINE },
  disc: {
    width: discSize,
    height: discSize,
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'center',
    borderRadius: discSize / 2,
    backgroundColor: theme.iconBackground,
  },
  picture: { width: scaleSize(32), height: scaleSize(32) },
  amount: { ...bold(14), marginTop: theme.spacing[8], textAlign: 'center', color: theme.impactColor },
  description: {
    ...regular(11),
    marginTop: theme.spacing[4],
    paddingHorizontal: theme.spacing[4],
    textAlign: 'center',
    color: theme.secondaryFontColor,
  },
});
