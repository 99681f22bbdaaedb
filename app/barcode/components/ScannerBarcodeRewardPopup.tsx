import { useEffect } from 'react';
import type { BarcodeCoupon } from '@/barcode/records/submission';
import { logScreen } from '@/core/analytics';
import { isRouteFocused, navigate, navigationReset } from '@/core/navigation';
import { createAction, dispatch, readState, useStore } from '@/core/store';
import { CelebrationCard } from '@/kit/CelebrationCard';
import { CouponBox } from '@/kit/CouponBox';
import { useText } from '@/localisation/useText';

const update = createAction('barcode/updateState');

const collect = ({ barcodeRecordId, couponSetId, quantity, shouldUseInStore }: BarcodeCoupon): void => {
  if (!shouldUseInStore) {
    dispatch(createAction('barcode/redeemCoupon')({ barcodeRecordId, couponSetId }));
    return;
  }
  // If another page has opened over the camera in the meantime, it stays on top. The member can press again later.
  const afterAction = () => {
    if (isRouteFocused('Scanner')) navigate('ScannerBarcodeSelectStore', { barcodeRecordId, couponSetId, quantity });
  };
  dispatch(createAction('barcode/getApplicableStores')({ couponSetId, quantity, afterAction }));
};

/**
 * The coupon is offered again when the camera next opens. The camera closes if a list has just been submitted;
 * otherwise the member can go on scanning.
 */
const collectLater = (): void => {
  if (readState().barcode.barcodeList.length > 0) navigationReset();
  else dispatch(update({ barcodeRewardPopup: false, stopScanning: false }));
};

/** The rewards of a submitted list: its coupons one by one, then a message about its points. */
export function ScannerBarcodeRewardPopup() {
  const t = useText();
  const isShown = useStore((state) => state.barcode.barcodeRewardPopup);
  const coupons = useStore((state) => state.barcode.barcodeCoupons);
  const isCollecting = useStore((state) => state.barcode.isCollecting);
  const canCollectLater = useStore((state) => state.barcode.canCollectLater);
  const type = useStore((state) => state.barcode.transactionOfflineEventType);
  const hasBonus = useStore((state) => !!state.extraRewardsCampaign.bonusCampaign);

  useEffect(() => {
    if (!isShown) return;
    logScreen('barcode/coupon_prompt');
    if (type === 'APPROVED') logScreen('barcode/auto_approve_congrats_prompt');
    dispatch(update({ stopScanning: true }));
  }, [isShown, type]);

  if (!isShown) return null;
  const [coupon] = coupons;
  if (coupon) {
    const { barcodeRecordId, image, name, quantity } = coupon;
    return (
      <CelebrationCard
        // A new key for each coupon, so that a double tap on one does not also collect the next.
        key={barcodeRecordId}
        title={t('barcode_coupon_well_done')}
        text={t('barcode_coupon_content')}
        button={{
          text: t('barcode_coupon_collect_now', { number: coupons.length }),
          disabled: isCollecting,
          onPress: () => collect(coupon),
        }}
        secondButton={
          canCollectLater
            ? { text: t('mission.collectLater'), disabled: isCollecting, onPress: collectLater }
            : undefined
        }
      >
        {quantity > 0 && <CouponBox image={image} name={name} amount={t('barcode_coupons', { number: quantity })} />}
      </CelebrationCard>
    );
  }
  const openBrandPopup = () => {
    if (hasBonus) dispatch(createAction('extraRewardsCampaign/clearState')());
    dispatch(update({ barcodeRewardPopup: false, barcodeBrandPopup: true }));
  };
  const outcome = type === 'WAITING_FOR_APPROVAL' ? 'waiting' : 'approved';
  return (
    <CelebrationCard
      title={t('barcode_reward_title')}
      text={t(`barcode_reward_content_${outcome}${hasBonus ? '_bonus' : ''}`)}
      button={{ text: t('scan_barcode_got_it'), onPress: openBrandPopup }}
    />
  );
}
