import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BrandBadge } from '@/barcode/components/BrandBadge';
import { finish, learnMore } from '@/barcode/flows';
import { logEvent, logScreen } from '@/core/analytics';
import { createAction, dispatch, useStore, type RootState } from '@/core/store';
import { withoutMarkdown } from '@/core/text';
import { BaseText } from '@/kit/BaseText';
import { ButtonText, ButtonTouchable, CustomButton } from '@/kit/Buttons';
import { Carousel } from '@/kit/Carousel';
import { CelebrationCard } from '@/kit/CelebrationCard';
import { scaleSize } from '@/kit/look/sizes';
import { regular, theme } from '@/kit/look/theme';
import { PageDots } from '@/kit/PageDots';
import { useText } from '@/localisation/useText';

/** `onlyBarcode`: the member has submitted a new barcode alone, without a record of recycled products. */
type ScannerBarcodeBrandPopupProps = { onlyBarcode: boolean };

type Brand = RootState['barcode']['relatedBrands'][number];

const getScreenName = (brand: Brand | undefined, index: number) =>
  `barcode/${brand?.isPartner ? 'partner' : 'non-partner'}/thank_you_page/page_${index + 1}`;

/** The thank-you popup at the end of a record, with the brands of the recycled products. */
export function ScannerBarcodeBrandPopup({ onlyBarcode }: ScannerBarcodeBrandPopupProps) {
  const t = useText();
  const isShown = useStore((state) => state.barcode.barcodeBrandPopup);
  const brands = useStore((state) => state.barcode.relatedBrands);
  const count = useStore((state) => state.barcode.submitProductCount);
  const isNew = useStore((state) => !state.barcode.barcodeList[0]?.id);
  const [page, setPage] = useState(0);

  useEffect(() => {
    if (!isShown) return;
    if (!count) logScreen('barcode/new_barcode/without_reward_prompt');
    logScreen(isNew ? 'barcode/new_barcode/thank_you_page' : getScreenName(brands[0], 0));
    dispatch(createAction('barcode/updateState')({ stopScanning: true }));
  }, [isShown, count, isNew, brands]);

  if (!isShown) return null;
  const handlePageChange = (index: number) => {
    logEvent('alert_content', { content_type: 'user_scroll', item_id: 'barcode_thank_you_prompt_brand_scroll' });
    logScreen(getScreenName(brands[index], index));
    setPage(index);
  };
  const { id, isPartner } = brands[page] ?? {};
  return (
    <CelebrationCard
      kind="thanks"
      title={t('barcode_brand_title')}
      text={
        onlyBarcode && !count
          ? t('barcode_brand_content_without_reward')
          : t('barcode_brand_content', { number: count || 1 })
      }
      button={{ text: t('scan_barcode_got_it'), onPress: finish }}
    >
      {brands.length > 0 && (
        <Carousel
          data={brands}
          width={pageWidth}
          page={page}
          onSettle={handlePageChange}
          canOverscroll={false}
          renderPage={(brand) => <BrandPage brand={brand} isCounted={!!count} />}
          style={styles.pages}
        />
      )}
      {brands.length > 1 && <PageDots count={brands.length} page={page} onPress={setPage} style={styles.dots} />}
      {!!count && isPartner && id && (
        <CustomButton
          text="barcode_brand_read_more"
          onPress={() => learnMore(id)}
          extraContainer={styles.button}
          extraButtonTouchable={ButtonTouchable.secondary}
          extraButtonText={[ButtonText.secondary, styles.buttonText]}
        />
      )}
    </CelebrationCard>
  );
}

/**
 * Shows a partner with its description, and any other brand under "Others". After a barcode alone it shows the
 * product's name.
 */
function BrandPage({ brand, isCounted }: { brand: Brand; isCounted: boolean }) {
  const t = useText();
  const { name, description, iconUrl, isPartner, productName } = brand;
  const isOther = isCounted && !isPartner;
  const about = isCounted ? withoutMarkdown(description ?? '') : productName;
  const text = isOther ? name : about;
  return (
    <View style={styles.page}>
      <BrandBadge size={72} icon={isPartner ? iconUrl : undefined} />
      <View style={styles.texts}>
        <BaseText numberOfLines={2} style={styles.name}>
          {isOther ? t('barcode_others') : name}
        </BaseText>
        {!!text && (
          <BaseText numberOfLines={isOther ? 2 : 3} style={isOther ? styles.name : styles.text}>
            {text}
          </BaseText>
        )}
      </View>
    </View>
  );
}

const pageWidth = scaleSize(295);

const styles = StyleSheet.create({
  pages: { width: pageWidth, height: scaleSize(124), marginTop: theme.spacing[16] },
  page: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing[12],
    padding: theme.spacing[16],
    borderRadius: scaleSize(12),
    backgroundColor: theme.primaryBackgroundColor,
  },
  texts: { flex: 1, gap: theme.spacing[4] },
  name: { ...theme.P1, color: theme.secondaryFontColor },
  text: { ...regular(12), lineHeight: scaleSize(16), color: theme.description },
  dots: { marginTop: theme.spacing[12] },
  button: { width: 'auto', marginTop: theme.spacing[20], marginBottom: -theme.spacing[8] },
  buttonText: { paddingHorizontal: scaleSize(50) },
});
