import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { logScreen } from '@/core/analytics';
import { createAction, dispatch, useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { Dialog } from '@/kit/Dialog';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { useBackHandler } from '@/kit/useBackHandler';
import { useText } from '@/localisation/useText';
import { ScannerReceiptDetail } from '@/scanner/components/ScannerReceiptDetail';
import { giveUpReceipt, tryReceiptAgain } from '@/scanner/flows/receipts';

/** Shown after the photo of a receipt: the form with its details, or the reason why it was refused. */
export function Receipts() {
  const isRead = useStore((state) => state.receiptModel.scanningStatus === 'SUCCESS');
  const hasReachedLimit = useStore((state) => state.receiptModel.exceedDailyLimit);
  const isInvalid = useStore((state) => state.receiptModel.invalidReceipt);
  useEffect(() => {
    dispatch(createAction('receiptModel/getMerchantNameList')());
    return () => dispatch(createAction('receiptModel/clearStateExceptOctopus')());
  }, []);
  return (
    <>
      {isRead && <ScannerReceiptDetail />}
      {hasReachedLimit ? <LimitPrompt /> : isInvalid && <InvalidPrompt />}
    </>
  );
}

function LimitPrompt() {
  const t = useText();
  useEffect(() => logScreen('camera/receipt_capture/exceed_daily_limit_prompt'), []);
  useBackHandler(tryReceiptAgain);
  return (
    <Dialog
      veil={theme.greyVeil}
      picture={require('@assets/images/scanner/receiptLimit.png')}
      pictureStyle={styles.picture}
      title={t('receipt_reach_the_limit_title')}
      text={t('receipt_reach_the_limit_content')}
      button={{ text: t('receipt_got_it'), onPress: giveUpReceipt }}
    />
  );
}

function InvalidPrompt() {
  const t = useText();
  useEffect(() => logScreen('camera/receipt_capture/invalid_receipt_prompt'), []);
  useBackHandler(tryReceiptAgain);
  return (
    <Dialog
      veil={theme.greyVeil}
      picture={require('@assets/images/scanner/receiptInvalid.png')}
      pictureStyle={styles.picture}
      title={t('receipt_invalid_title')}
      text={
        <>
          {t('receipt_invalid_content_first')}
          <BaseText style={styles.bold}>{t('receipt_invalid_content_second')}</BaseText>
          {t('receipt_invalid_content_third')}
        </>
      }
      button={{ text: t('receipt_retry'), onPress: tryReceiptAgain }}
      secondButton={{ text: t('reeipt_cancel'), onPress: giveUpReceipt }}
    />
  );
}

const styles = StyleSheet.create({
  picture: { width: scaleSize(140), height: scaleSize(120) },
  bold: { fontFamily: theme.fontBold },
});
