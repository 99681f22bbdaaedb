import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, useWindowDimensions } from 'react-native';
import { DetailStep } from '@/barcode/components/DetailStep';
import { KindStep } from '@/barcode/components/KindStep';
import { completeDraft, getRegisteredDetails, type Draft } from '@/barcode/records/newBarcode';
import { logScreen } from '@/core/analytics';
import { createAction, dispatch, useStore } from '@/core/store';
import { Carousel } from '@/kit/Carousel';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { PageDots } from '@/kit/PageDots';
import { Sheet } from '@/kit/Sheet';
import { useText } from '@/localisation/useText';

type ScannerNewBarcodeDetailProps = {
  show: boolean;
  setShow: (isShown: boolean) => void;
  haveReward: boolean;
  /** Moves the sheet of the scanned list: 0 is a bar at the lower edge, 1 is full screen. */
  setModalPosition: (position: number) => void;
};

const update = createAction('barcode/updateState');

const screens = ['barcode/new_barcode/recyclable_type', 'barcode/new_barcode/barcode_details'];

/** The form for a product that is new to the programme. It keeps what was typed until the member closes it. */
export function ScannerNewBarcodeDetail(props: ScannerNewBarcodeDetailProps) {
  const { show, setShow, haveReward, setModalPosition } = props;
  const t = useText();
  const { width } = useWindowDimensions();
  const product = useStore((state) => state.barcode.gs1hkBarcodeDetail);
  const brands = useStore((state) => state.barcode.brands);
  const code = useStore((state) => state.barcode.latestCode);
  const isEnglish = useStore((state) => state.settings.language === 'en');
  const [draft, setDraft] = useState<Draft>({});
  const [page, setPage] = useState(0);

  const hasBrands = brands.length > 0;
  useEffect(() => {
    if (!hasBrands) dispatch(createAction('barcode/getBrands')());
    // `show` is a dependency so that opening the panel repeats a request that has failed.
  }, [show, hasBrands]);
  useEffect(() => {
    if (show) logScreen(screens[page]);
  }, [show, page]);
  if (!show) return null;

  const change = (fields: Draft) => setDraft({ ...draft, ...fields });
  const close = () => {
    Keyboard.dismiss();
    dispatch(update({ barcodeList: [] }));
    setShow(false);
    setPage(0);
    setDraft({});
  };
  const finish = () => {
    const item = {
      code: code!,
      productType: draft.productType!,
      ...completeDraft(draft, product, { brands, isEnglish }),
    };
    if (haveReward) {
      dispatch(update({ barcodeList: [{ ...item, quantity: 1, productImage: null }] }));
      setModalPosition(1);
    } else dispatch(createAction('barcode/submitNewBarcode')(item));
  };

  const registered = getRegisteredDetails(product, isEnglish);
  const isComplete = !!registered.brand && !!registered.productName && !!registered.volume;
  const finishText = haveReward ? 'barcode_finish_recycling' : 'barcode_detail_step_two_submit';
  const steps = [
    <KindStep
      key="kind"
      chosen={draft.productType}
      onChoose={(productType) => change({ productType })}
      buttonText={isComplete ? finishText : 'barcode_next'}
      onNext={isComplete ? finish : () => setPage(1)}
    />,
    <DetailStep
      key="detail"
      draft={draft}
      registered={registered}
      brands={brands}
      isEnglish={isEnglish}
      haveReward={haveReward}
      finishText={finishText}
      onChange={change}
      onFinish={finish}
    />,
  ];
  return (
    <Sheet title={t('barcode_add_new_material')} onClose={close} style={styles.sheet}>
      {!isComplete && <PageDots count={2} page={page} style={styles.dots} />}
      <Carousel
        data={isComplete ? steps.slice(0, 1) : steps}
        width={width - 2 * theme.spacing[16]}
        page={page}
        onSettle={setPage}
        canSwipe={!!draft.productType}
        canOverscroll={false}
        renderPage={(step) => step}
        style={styles.pages}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  sheet: { flex: 1 },
  pages: { flex: 1 },
  dots: { position: 'absolute', alignSelf: 'center', bottom: scaleSize(128) },
});
