import { useEffect } from 'react';
import type { BarcodeCoupon } from '@/barcode/records/submission';
import { logScreen } from '@/core/analytics';
import { isShown, navigate, navigationReset } from '@/core/navigation';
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
  // A page that has come over the camera meanwhile stays on top: the button is there for another press.
  const afterAction = () => {
    if (isShown('Scanner')) navigate('ScannerBarcodeSelectStore', { barcodeRecordId, couponSetId, quantity });
  };
  dispatch(createAction('barcode/getApplicableStores')({ couponSetId, quantity, afterAction }));
};

/** The next visit of the camera offers it again. This one goes on, unless a list that was sent has ended it. */
const collectLater = (): void => {
  if (readState().barcode.barcodeList.length > 0) navigationReset();
  else dispatch(update({ barcodeRewardPopup: false, stopScanning: false }));
};

/** What the sent list has won: its coupons one by one, then the word on its points. */
export function ScannerBarcodeRewardPopup() {
  const t = useText();
  const isShown = useStore((state) => state.barcode.barcodeRewardPopup);
  const coupons = useStore((state) => state.barcode.barcodeCoupons);
  const isCollecting = useStore((state) => state.barcode.isCollecting);
  const isHeldBack = useStore((state) => state.barcode.isHeldBack);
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
        // A second tap on the last coupon's button is not meant for this one.
        key={barcodeRecordId}
        title={t('barcode_coupon_well_done')}
        text={t('barcode_coupon_content')}
        button={{
          text: t('barcode_coupon_collect_now', { number: coupons.length }),
          disabled: isCollecting,
          onPress: () => collect(coupon),
        }}
        secondButton={
          isHeldBack ? { text: t('mission.collectLater'), disabled: isCollecting, onPress: collectLater } : undefined
        }
      >
        {quantity > 0 && <CouponBox image={image} name={name} amount={t('barcode_coupons', { number: quantity })} />}
      </CelebrationCard>
    );
  }
  const goOn = () => {
    if (hasBonus) dispatch(createAction('extraRewardsCampaign/clearState')());
    dispatch(update({ barcodeRewardPopup: false, barcodeBrandPopup: true }));
  };
  const outcome = type === 'WAITING_FOR_APPROVAL' ? 'waiting' : 'approved';
  return (
    <CelebrationCard
      title={t('barcode_reward_title')}
      text={t(`barcode_reward_content_${outcome}${hasBonus ? '_bonus' : ''}`)}
      button={{ text: t('scan_barcode_got_it'), onPress: goOn }}
    />
  );
}
