import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { CouponPoints } from '@/campaigns/components/CouponPoints';
import { ACTION_BUTTON_STATUS, actionTexts, type ActionBarData } from '@/campaigns/records/actionBar';
import { CAMPAIGN_TYPE_COUPON, CAMPAIGN_TYPE_EARNING, EARNING_RULE_HABIT } from '@/campaigns/records/campaign';
import { simpleDateFormat } from '@/core/dates';
import { enLocaleNumberFormatter } from '@/core/numbers';
import { Animation } from '@/kit/Animation';
import { BaseText } from '@/kit/BaseText';
import { BottomActionBar } from '@/kit/BottomActionBar';
import { FOREST, MUSTARD, WHITE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { bold, regular, semiBold, theme } from '@/kit/look/theme';
import { i18n, type TextKey, type Translate } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';

type ActionBarProps = ActionBarData & {
  currentPoint: number;
  onActionButtonPress: () => void;
  scrollToInstructions: () => void;
  /** Called when the tick animation has ended. */
  onTickFinish: () => void;
};

/** Shows the campaign's price or reward, and its button. Campaigns that have no action have no bar. */
export function ActionBar(props: ActionBarProps) {
  const { campaignType, requiredPoint, pointsRequired, discountRequiredPoints, pointRewardText, currentPoint } = props;
  const t = useText();
  const label = labelOf(t, props);
  if (label === undefined) return null;
  const isCoupon = campaignType === CAMPAIGN_TYPE_COUPON;
  const hasPrice = isCoupon && !!requiredPoint;
  return (
    <BottomActionBar style={styles.content} barExtra={[styles.bar, !isCoupon && styles.earningBar]}>
      {isCoupon && (
        <View style={styles.balance}>
          <BaseText style={styles.balanceText}>
            {t('campaignDetail.you_have_points', { points: enLocaleNumberFormatter(currentPoint) })}
          </BaseText>
        </View>
      )}
      <View style={styles.row}>
        {hasPrice && (
          <View style={styles.value}>
            <BaseText style={styles.caption}>{t('campaignDetail.lf_points_required')}</BaseText>
            <View style={styles.price}>
              <CouponPoints
                isCoupon
                noImage
                smallSize={false}
                requiredPoints={pointsRequired}
                discountRequiredPoints={discountRequiredPoints}
              />
            </View>
          </View>
        )}
        {!!pointRewardText && (
          <View style={styles.value}>
            <BaseText style={[styles.caption, styles.onForest]}>{t('campaignDetail.pointsEarn')}</BaseText>
            <View style={styles.reward}>
              <Image source={require('@assets/images/carbonCouponPointIcon.png')} style={styles.coin} />
              <BaseText style={styles.rewardText}>{pointRewardText}</BaseText>
            </View>
          </View>
        )}
        {!!label && <ActionButton {...props} label={label} isAlone={!hasPrice && !pointRewardText} />}
      </View>
      {isCoupon && props.isRedeemableForYou === false && (
        <BaseText style={styles.notEligible}>
          {`${t('campaignDetail.not_eligible_to_redeem')}\n`}
          <BaseText accessibilityRole="link" onPress={props.scrollToInstructions} style={styles.eligibilityLink}>
            {t('campaignDetail.not_eligible_click_here')}
          </BaseText>
        </BaseText>
      )}
    </BottomActionBar>
  );
}

/** The button's text. Empty means a bar without a button, undefined means no bar at all. */
const labelOf = (t: Translate, { campaignType, earningRuleType, isAFCCampaign, actionButtonText }: ActionBarData) => {
  if (isAFCCampaign) return t('campaignDetail.TramexRide');
  if (campaignType === CAMPAIGN_TYPE_COUPON) return t('campaignDetail.redeem');
  if (campaignType !== CAMPAIGN_TYPE_EARNING || !earningRuleType) return undefined;
  if (earningRuleType === EARNING_RULE_HABIT) return actionButtonText ?? '';
  const text = actionTexts[earningRuleType];
  return text && t(text);
};

const { LOADING, TICK, DISABLE, MYCOUPON, UNAVAILABLE, GET } = ACTION_BUTTON_STATUS;

function ActionButton(props: ActionBarProps & { label: string; isAlone: boolean }) {
  const { campaignType, status, isAlone, onActionButtonPress, onTickFinish } = props;
  const t = useText();
  const isCoupon = campaignType === CAMPAIGN_TYPE_COUPON;
  const isDisabled = status === DISABLE || status === UNAVAILABLE;
  const backgroundColor = status === TICK ? WHITE : colourOf(isCoupon, isDisabled);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.8}
      disabled={isDisabled}
      onPress={onActionButtonPress}
      testID="campaignAction"
      style={[styles.button, isAlone && styles.wideButton, { backgroundColor }]}
    >
      {status === LOADING && (
        <Animation source={require('@assets/animation/loadingDots.json')} style={styles.animation} />
      )}
      {status === TICK && (
        <Animation source={theme.tickAnimation} loop={false} onFinish={onTickFinish} style={styles.animation} />
      )}
      {status !== LOADING && status !== TICK && (
        <BaseText
          numberOfLines={1}
          style={[styles.label, isCoupon && styles.couponLabel, isCoupon && isDisabled && styles.disabledCouponLabel]}
        >
          {buttonText(t, props)}
        </BaseText>
      )}
    </TouchableOpacity>
  );
}

const colourOf = (isCoupon: boolean, isDisabled: boolean): string => {
  if (isCoupon) return isDisabled ? theme.couponDimColor : theme.couponColor;
  return isDisabled ? theme.earnPointsDimColor : theme.earnPointsColor;
};

const stateTexts: Record<number, TextKey | undefined> = {
  [MYCOUPON]: 'campaign_my_coupon',
  [GET]: 'campaignDetail.get',
};

const buttonText = (
  t: Translate,
  { campaignType, status, stock, startDate, label }: ActionBarData & { label: string },
): string => {
  if (campaignType === CAMPAIGN_TYPE_COUPON && !stock) return t('campaignDetail.out_of_stock');
  if (status === UNAVAILABLE) {
    const date = simpleDateFormat(i18n.locale === 'en' ? 'd MMM' : 'M月dd日', startDate);
    return t('campaignDetail.availableOn', { date });
  }
  const key = stateTexts[status ?? ACTION_BUTTON_STATUS.NORMAL];
  return key ? t(key) : label;
};

const styles = StyleSheet.create({
  bar: {
    // Overlaps the end of the content, which is visible behind the rounded corners.
    marginTop: scaleSize(-16),
    borderTopLeftRadius: scaleSize(16),
    borderTopRightRadius: scaleSize(16),
    overflow: 'hidden',
  },
  earningBar: { backgroundColor: FOREST, boxShadow: 'none' },
  content: { paddingBottom: theme.spacing[8] },
  balance: { height: scaleSize(34), alignItems: 'center', justifyContent: 'center', backgroundColor: MUSTARD },
  balanceText: { ...semiBold(12), color: FOREST },
  row: {
    height: scaleSize(90),
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing[12],
    paddingHorizontal: theme.spacing[20],
  },
  value: { flex: 1, gap: scaleSize(2) },
  caption: { ...regular(12), color: theme.descriptionSecondary },
  onForest: { color: WHITE },
  price: { flexDirection: 'row' },
  reward: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[8] },
  coin: { width: scaleSize(28), height: scaleSize(28) },
  rewardText: { ...bold(24), color: WHITE },

  button: {
    minWidth: scaleSize(100),
    height: scaleSize(42),
    alignItems: 'center',
    justifyContent: 'center',
    marginLeft: 'auto',
    paddingHorizontal: theme.spacing[20],
    borderRadius: scaleSize(21),
  },
  wideButton: { flex: 1 },
  animation: { width: '100%', height: '100%' },
  label: { ...bold(14), color: theme.secondaryButtonFontColor },
  couponLabel: { color: theme.primaryButtonFontColor },
  disabledCouponLabel: { color: theme.primaryButtonFontColorDisabled },

  notEligible: {
    height: scaleSize(40),
    paddingHorizontal: theme.spacing[20],
    ...regular(12),
    textAlign: 'center',
    color: theme.secondaryFontColor,
  },
  eligibilityLink: {
    ...semiBold(12),
    textDecorationLine: 'underline',
    color: theme.buttonWithoutBorderColor,
  },
});
