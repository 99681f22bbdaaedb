import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { BrandBadge } from '@/barcode/components/BrandBadge';
import { getRegisteredDetails } from '@/barcode/records/newBarcode';
import { logScreen } from '@/core/analytics';
import { useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { CustomButton } from '@/kit/Buttons';
import { scaleSize } from '@/kit/look/sizes';
import { regular, theme } from '@/kit/look/theme';
import { Sheet } from '@/kit/Sheet';
import { useText } from '@/localisation/useText';

type ScannerNewBarcodePreDetailProps = {
  show: boolean;
  setShow: (isShown: boolean) => void;
  setNewBarcodeDetail: (isShown: boolean) => void;
};

/** Shows what the product database knows of a new product, before the member adds the rest. */
export function ScannerNewBarcodePreDetail({ show, setShow, setNewBarcodeDetail }: ScannerNewBarcodePreDetailProps) {
  const t = useText();
  const product = useStore((state) => state.barcode.gs1hkBarcodeDetail);
  const isEnglish = useStore((state) => state.settings.language === 'en');
  const { brand, productName, volume } = getRegisteredDetails(product, isEnglish);
  const rows = [
    { title: 'barcode_brand_name', text: brand },
    { title: 'barcode_product_name', text: productName },
    { title: 'barcode_volume', text: volume && [volume, product.volumeConversionDisplay].filter(Boolean).join(' ') },
  ] as const;
  const isEmpty = !rows.some(({ text }) => text);

  const goToDetail = () => {
    setShow(false);
    setNewBarcodeDetail(true);
  };
  const begin = useEffectEvent(() => {
    if (isEmpty) goToDetail();
    else logScreen('barcode/new_barcode/gs1_product_detail_page');
  });
  useEffect(() => {
    if (show) begin();
  }, [show]);

  if (!show || isEmpty) return null;
  return (
    <Sheet veil="transparent" badge={<BrandBadge />} onClose={() => setShow(false)}>
      <BaseText style={styles.note}>{t('barcode_pre_detail_information')}</BaseText>
      {rows.map(
        ({ title, text }) =>
          !!text && (
            <View key={title} style={styles.card}>
              <BaseText style={styles.title}>{t(title)}</BaseText>
              <BaseText numberOfLines={2} style={styles.text}>
                {text}
              </BaseText>
            </View>
          ),
      )}
      <CustomButton text="barcode_next" onPress={goToDetail} extraContainer={styles.button} />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  note: {
    marginTop: scaleSize(48),
    marginBottom: theme.spacing[4],
    ...regular(12),
    lineHeight: scaleSize(16),
    textAlign: 'center',
    color: theme.description,
  },
  card: {
    gap: theme.spacing[4],
    marginTop: theme.spacing[12],
    padding: theme.spacing[12],
    borderRadius: scaleSize(12),
    backgroundColor: theme.secondaryBackgroundColor,
  },
  title: { ...theme.S3, color: theme.description },
  text: { ...theme.P1, color: theme.secondaryFontColor },
  button: { marginTop: theme.spacing[24] },
});
