import { memo, useContext, useState } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import type { FirstRewards, Rewards, Transaction } from '@/campaigns/records/participation';
import { useIsOnTop, type Routes } from '@/core/navigation';
import { createAction, dispatch, useStore } from '@/core/store';
import { CustomRewardPopup } from '@/kit/CustomRewardPopup';
import { getAndroidScreenHeight } from '@/kit/look/sizes';
import { TopLayer } from '@/kit/TopLayer';
import type { Translate } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';
import { isAndroid, isIos } from '@/platform/phone';

type CollectCommonProps = {
  rewards?: Rewards | null;
  transaction?: Transaction | null;
  /** Shown before the ordinary rewards, which they carry. */
  firstRewards?: FirstRewards | null;
  /** The member records for a campaign's extra rewards. */
  bonusRewards?: boolean;
  /** After the ordinary rewards have been collected. */
  firstButtonAction?: () => void;
};

/** The rewards of the last participation, until the member collects them. */
export function CollectCommon(props: CollectCommonProps) {
  const { rewards, transaction, firstRewards, bonusRewards, firstButtonAction } = props;
  const t = useText();
  const topLayer = useContext(TopLayer);
  // An iPhone that is to show the next popup while the last one still slides away may show none, and take no touch more.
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
      onRequestClose={stay}
      onDismiss={() => setIsLeaving(false)}
    >
      <RewardPopup isShown={isShown} params={{ ...texts, point, carbon, coupon, firstButtonAction: collect }} />
      {topLayer}
    </Modal>
  );
}

/** Only the button takes the rewards away. */
const stay = () => undefined;

type RewardPopupProps = { isShown: boolean; params: NonNullable<Routes['CustomRewardPopup']> };

/** While it slides away it keeps its words. */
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

/** For each screen on which rewards may wait: shows them while that screen is on top. A photo's page shows its own. */
export function CollectWithNoBack() {
  const isOnTop = useIsOnTop();
  const isOfPhoto = useStore((state) => !!state.photoTakingPreview.sentPhoto);
  const rewards = useStore((state) => state.campaignDetail.rewards);
  const transaction = useStore((state) => state.campaignDetail.transaction);
  const firstRewards = useStore((state) => state.campaignDetail.firstRewards);
  const bonusRewards = useStore((state) => !!state.extraRewardsCampaign.bonusCampaign);
  if (!isOnTop || isOfPhoto) return null;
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
  // Its veil slides with it.
  screen: { ...(isAndroid ? { height: getAndroidScreenHeight() } : { flex: 1 }), overflow: 'hidden' },
});
