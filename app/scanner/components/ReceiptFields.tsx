import type { ReactNode } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { createAction, dispatch, useStore } from '@/core/store';
import { BaseText, BaseTextInput } from '@/kit/BaseText';
import { DropDownPicker } from '@/kit/DropDownPicker';
import { FOREST, LIGHT_GREY_BF } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { regular, theme } from '@/kit/look/theme';
import type { TextKey } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';
import { filterAmount, paymentMethodList, type PaymentMethod } from '@/scanner/records/receipt';

export function Field({ label, children }: { label: TextKey; children: ReactNode }) {
  const t = useText();
  return (
    <View style={styles.field}>
      <BaseText style={styles.label}>{t(label)}</BaseText>
      {children}
    </View>
  );
}

export const PlainField = ({ label, text }: { label: TextKey; text?: string }) => (
  <Field label={label}>
    <BaseText style={[styles.value, styles.lined]}>{text}</BaseText>
  </Field>
);

type PaymentFieldProps = { value?: PaymentMethod; onChange: (method: PaymentMethod) => void };

export function PaymentField({ value: chosen, onChange }: PaymentFieldProps) {
  const t = useText();
  return (
    <Field label="receipt_payment_method">
      <View role="radiogroup" style={styles.methods}>
        {paymentMethodList.map(({ name, value, image }) => (
          <TouchableOpacity
            key={value}
            accessibilityRole="radio"
            aria-checked={value === chosen}
            activeOpacity={0.8}
            onPress={() => onChange(value)}
            style={[styles.method, value === chosen && styles.chosenMethod]}
          >
            <Image source={image} style={styles.methodPicture} />
            <BaseText style={styles.methodName}>{t(name)}</BaseText>
          </TouchableOpacity>
        ))}
      </View>
    </Field>
  );
}

type MerchantFieldProps = {
  isOpen: boolean;
  setIsOpen: (isOpen: boolean) => void;
  value?: string | null;
  onChange: (name: string) => void;
  /** The fields below. The open list covers them. */
  children: ReactNode;
};

const listGap = 4;

export function MerchantField({ isOpen, setIsOpen, value, onChange, children }: MerchantFieldProps) {
  const t = useText();
  const merchants = useStore((state) => state.receiptModel.merchantNameList);
  const listHeight = scaleSize(Math.min(240, 60 * merchants.length));
  const openOrClose = (willOpen: boolean) => {
    setIsOpen(willOpen);
    // The names are missing if the first request has failed.
    if (willOpen && merchants.length === 0) dispatch(createAction('receiptModel/getMerchantNameList')());
  };
  return (
    <>
      <Field label="receipt_merchant_name">
        <DropDownPicker
          open={isOpen}
          setOpen={openOrClose}
          items={merchants}
          value={value}
          setValue={onChange}
          placeholder={t('receipt_placeholder')}
          defaultDropDownHeight={listHeight}
        />
      </Field>
      <View style={isOpen && { zIndex: -1, marginTop: -listHeight - scaleSize(listGap) }}>
        <BaseText style={styles.hint}>
          {t('receipt_merchant_name_description')}
          {t('receipt_merchant_name_description_first')}
          <BaseText style={styles.boldHint}>{t('receipt_merchant_name_description_second')}</BaseText>
          {t('receipt_merchant_name_description_third')}
        </BaseText>
        {children}
      </View>
    </>
  );
}

type AmountFieldProps = { value: string; onChange: (amount: string) => void; onFocus: () => void };

export function AmountField({ value, onChange, onFocus }: AmountFieldProps) {
  const t = useText();
  return (
    <Field label="receipt_amount">
      <View style={[styles.amount, styles.lined]}>
        <BaseText style={styles.value}>HK$</BaseText>
        <BaseTextInput
          value={value}
          aria-label={t('receipt_amount')}
          keyboardType="decimal-pad"
          onFocus={onFocus}
          onChangeText={(text) => onChange(filterAmount(text))}
          style={[styles.value, styles.amountInput]}
        />
      </View>
    </Field>
  );
}

const styles = StyleSheet.create({
  field: { marginTop: theme.spacing[24] },
  label: { ...theme.P1, marginBottom: theme.spacing[8], color: theme.primaryFontColor },
  value: { ...regular(16), lineHeight: scaleSize(22), color: theme.secondaryFontColor },
  lined: { paddingBottom: theme.spacing[8], borderBottomWidth: 1, borderColor: LIGHT_GREY_BF },
  methods: { flexDirection: 'row', gap: theme.spacing[12] },
  method: {
    flex: 1,
    alignItems: 'center',
    gap: theme.spacing[4],
    // The selected card has a thicker border in place of this margin, so its size does not change.
    margin: scaleSize(2),
    paddingVertical: theme.spacing[12],
    borderWidth: scaleSize(1),
    borderRadius: scaleSize(12),
    borderColor: LIGHT_GREY_BF,
  },
  chosenMethod: { margin: 0, borderWidth: scaleSize(3), borderColor: FOREST },
  methodPicture: { width: scaleSize(64), height: scaleSize(44) },
  methodName: { ...theme.S3, textAlign: 'center', color: theme.secondaryFontColor },
  hint: { ...regular(12), lineHeight: scaleSize(16), marginTop: theme.spacing[8], color: theme.description },
  boldHint: { fontFamily: theme.fontBold },
  amount: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[8] },
  amountInput: { flex: 1, padding: 0 },
});
