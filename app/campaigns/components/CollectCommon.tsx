import { memo, useContext, useState } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import type { FirstRewards, Rewards, Transaction } from '@/campaigns/records/participation';
import { useIsScreenFocused, type Routes } from '@/core/navigation';
import { createAction, dispatch, useStore } from '@/core/store';
import { CustomRewardPopup } from '@/kit/CustomRewardPopup';
import { InAppNotificationContext } from '@/kit/InAppNotificationContext';
import { getAndroidScreenHeight } from '@/kit/look/sizes';
import type { Translate } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';
import { isAndroid, isIos } from '@/platform/phone';

type CollectCommonProps = {
  rewards?: Rewards | null;
  transaction?: Transaction | null;
  /** The rewards for a first try. They are shown first, and contain the ordinary rewards that follow. */
  firstRewards?: FirstRewards | null;
  /** Whether the member takes part in an extra-rewards campaign. */
  bonusRewards?: boolean;
  /** Called when the member has collected the ordinary rewards. */
  firstButtonAction?: () => void;
};

/** Shows the rewards of the last participation until the member collects them. */
export function CollectCommon(props: CollectCommonProps) {
  const { rewards, transaction, firstRewards, bonusRewards, firstButtonAction } = props;
  const t = useText();
  const topLayer = useContext(InAppNotificationContext);
  // If iOS opens a modal while the previous one is still closing, it may show none and ignore all touches.
  const [isLeaving, setIsLeaving] = useState(false);
  const isShown = !isLeaving && (!!rewards || !!transaction?.type || !!firstRewards);
  const { points: point, carbon, coupons: coupon } = firstRewards ?? rewards ?? {};

  const collect = () => {
    setIsLeaving(isIos);
    if (firstRewards) {
      dispatch(createAction('campaignDetail/clearFirstTryRewards')());
      return;
    }
    dispatch(createAction('campaignDetail/resetReward')());
    firstButtonAction?.();
    if (bonusRewards) dispatch(createAction('extraRewardsCampaign/clearState')());
  };

  const texts = textsOf(t, props);
  return (
    <Modal
      transparent
      visible={isShown}
      aria-label={texts.title}
      animationType="slide"
      statusBarTranslucent
      onRequestClose={ignoreBackButton}
      onDismiss={() => setIsLeaving(false)}
    >
      <RewardPopup isShown={isShown} params={{ ...texts, point, carbon, coupon, firstButtonAction: collect }} />
      {topLayer}
    </Modal>
  );
}

/** Android's back button does not close the popup. Only its own button does. */
const ignoreBackButton = () => undefined;

type RewardPopupProps = { isShown: boolean; params: NonNullable<Routes['CustomRewardPopup']> };

/** Keeps its texts while it slides away, when the rewards are already cleared from the store. */
const RewardPopup = memo(
  ({ params }: RewardPopupProps) => (
    <View style={styles.screen}>
      <CustomRewardPopup route={{ params }} />
    </View>
  ),
  (_, { isShown }) => !isShown,
);
RewardPopup.displayName = 'RewardPopup';

const textsOf = (t: Translate, { rewards, transaction, firstRewards, bonusRewards }: CollectCommonProps) => {
  const type = transaction?.type;
  const isWaiting = type === 'WAITING_FOR_APPROVAL' || type === 'GREEN_DINING_WAITING_FOR_APPROVAL';
  const isCollected = !isWaiting && (rewards || firstRewards);
  const texts = {
    title: t('popup_title'),
    content: t('qrcode_water_filling_popup_content'),
    firstButtonText: t(isCollected ? 'popup_collect' : 'popup_got_it'),
  };
  const extra = `\n\n${t('extra_rewards_content')}`;
  if (isWaiting) return { ...texts, content: t('recycling_popup_content') + (bonusRewards ? extra : '') };
  if (firstRewards) return { ...texts, title: t('first_try_popup_title'), content: t('first_try_popup_content') };
  if (rewards?.coupons === 0) {
    return { ...texts, title: t('campaignDetail.no_coupon_title'), content: t('campaignDetail.no_coupon_content') };
  }
  if (type === 'APPROVED' && bonusRewards) {
    return { ...texts, content: t('recycling_popup_content_with_rewards') + extra };
  }
  return texts;
};

/**
 * Every screen that can be open when rewards arrive contains this, and shows them while it is on top. The rewards of a
 * photo are shown by the photo's own page.
 */
export function CollectWithNoBack() {
  const isOnTop = useIsScreenFocused();
  const hasSentPhoto = useStore((state) => !!state.photoTakingPreview.sentPhoto);
  const rewards = useStore((state) => state.campaignDetail.rewards);
  const transaction = useStore((state) => state.campaignDetail.transaction);
  const firstRewards = useStore((state) => state.campaignDetail.firstRewards);
  const bonusRewards = useStore((state) => !!state.extraRewardsCampaign.bonusCampaign);
  if (!isOnTop || hasSentPhoto) return null;
  return (
    <CollectCommon
      rewards={rewards}
      transaction={transaction}
      firstRewards={firstRewards}
      bonusRewards={bonusRewards}
    />
  );
}

const styles = StyleSheet.create({
  // `overflow` cuts off the part of the dark background that reaches above the popup (see `Overlay`), so that the
  // background slides in together with the popup.
  screen: { ...(isAndroid ? { height: getAndroidScreenHeight() } : { flex: 1 }), overflow: 'hidden' },
});
