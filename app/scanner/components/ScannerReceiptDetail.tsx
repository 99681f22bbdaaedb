import { useEffect, useState } from 'react';
import { Keyboard, Pressable, ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { ScannerLoading } from '@/barcode/components/ScannerLoading';
import { logScreen } from '@/core/analytics';
import { useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { CustomButtonWithDebounce } from '@/kit/Buttons';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { Sheet } from '@/kit/Sheet';
import { useBackHandler } from '@/kit/useBackHandler';
import { useIsKeyboardShown } from '@/kit/useIsKeyboardShown';
import { usePendingPromises } from '@/kit/usePendingPromises';
import { useText } from '@/localisation/useText';
import { isAndroid } from '@/platform/phone';
import { AmountField, MerchantField, PaymentField, PlainField } from '@/scanner/components/ReceiptFields';
import { closeReceipt, sendReceipt } from '@/scanner/flows/receipts';
import type { PaymentMethod } from '@/scanner/records/receipt';

/** The form with what the server has read from the receipt. The member completes and submits it. */
export function ScannerReceiptDetail() {
  const t = useText();
  const { width, height } = useWindowDimensions();
  const isKeyboardShown = useIsKeyboardShown();
  const receipt = useStore((state) => state.receiptModel.receiptDetail);
  const [paymentMethod, setPaymentMethod] = useState<PaymentMethod>();
  const [merchantName, setMerchantName] = useState(receipt.merchantName);
  const [amount, setAmount] = useState(receipt.amount ?? '');
  const [isListOpen, setIsListOpen] = useState(false);
  const [isSending, track] = usePendingPromises();
  useEffect(() => logScreen('camera/receipt_capture/receipt_details'), []);
  // A member who leaves now would not see the result, and might submit the receipt again.
  useBackHandler(undefined, isSending);

  const closeList = () => setIsListOpen(false);
  const send = () => {
    if (isSending || !paymentMethod || !merchantName) return;
    track(sendReceipt({ paymentMethod, merchantName, amount }));
  };
  // On Android the keyboard shortens the window, and on a short screen the open list needs the room. On iOS the
  // keyboard covers the button, so it can stay.
  const isButtonHidden = (isAndroid && isKeyboardShown) || (isListOpen && height < 2 * width);
  return (
    <>
      <Sheet title={t('submit_receipt_title')} onClose={closeReceipt} bottomSpace={scaleSize(50)} style={styles.sheet}>
        <BaseText style={styles.description}>{t('submit_receipt_description')}</BaseText>
        <ScrollView
          automaticallyAdjustKeyboardInsets
          bounces={false}
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
        >
          <Pressable
            accessible={false}
            onPress={() => {
              Keyboard.dismiss();
              closeList();
            }}
          >
            <PaymentField
              value={paymentMethod}
              onChange={(method) => {
                setPaymentMethod(method);
                closeList();
              }}
            />
            <PlainField label="receipt_date" text={receipt.paymentDate} />
            <MerchantField
              isOpen={isListOpen}
              // A merchant that the server has read from the receipt cannot be changed.
              setIsOpen={(isOpen) => setIsListOpen(isOpen && !receipt.merchantName)}
              value={merchantName}
              onChange={setMerchantName}
            >
              <AmountField value={amount} onChange={setAmount} onFocus={closeList} />
            </MerchantField>
          </Pressable>
        </ScrollView>
        {!isButtonHidden && (
          <CustomButtonWithDebounce
            // A new key resets the debounce, so that the member can press again right after a refusal.
            key={String(isSending)}
            text="receipt_submit"
            disabled={!paymentMethod || !merchantName || !amount}
            onPress={send}
            extraContainer={styles.button}
          />
        )}
      </Sheet>
      <ScannerLoading hide={!isSending} />
    </>
  );
}

const styles = StyleSheet.create({
  sheet: { flex: 1 },
  description: { ...theme.P3, color: theme.description },
  button: { marginTop: theme.spacing[16] },
});
