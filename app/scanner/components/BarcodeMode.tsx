import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ScannerBarcodeBrandPopup } from '@/barcode/components/ScannerBarcodeBrandPopup';
import { ScannerBarcodeDetail } from '@/barcode/components/ScannerBarcodeDetail';
import { ScannerBarcodeList } from '@/barcode/components/ScannerBarcodeList';
import { ScannerBarcodeRewardPopup } from '@/barcode/components/ScannerBarcodeRewardPopup';
import { ScannerFlashModeButton } from '@/barcode/components/ScannerFlashModeButton';
import { ScannerNewBarcodeDetail } from '@/barcode/components/ScannerNewBarcodeDetail';
import { ScannerNewBarcodePopup } from '@/barcode/components/ScannerNewBarcodePopup';
import { ScannerNewBarcodePreDetail } from '@/barcode/components/ScannerNewBarcodePreDetail';
import { ScannerPromptPopup } from '@/barcode/components/ScannerPromptPopup';
import { ScannerTakeGroupPhotoPopup } from '@/barcode/components/ScannerTakeGroupPhotoPopup';
import { dispatch, useStore, type RootState } from '@/core/store';
import { getBottomInset, scaleSize } from '@/kit/look/sizes';
import { i18n } from '@/localisation/i18n';
import { BarcodeTip } from '@/scanner/components/BarcodeTip';
import { TopBar } from '@/scanner/components/CameraBars';
import { ScannerBarcodeMask } from '@/scanner/components/ScannerBarcodeMask';
import { ScannerTakeGroupPhotoArea } from '@/scanner/components/ScannerTakeGroupPhotoArea';
import { scanTypeOnPress } from '@/scanner/flows/modes';
import {
  barcodeCheckLocation,
  openGroupPhoto,
  setBarcodeListModalPosition,
  takeGroupPhoto,
} from '@/scanner/flows/recording';
import { update } from '@/scanner/flows/steps';
import { isListFull } from '@/scanner/models/scanner';

type Fields = RootState['scanner'];

const setter =
  <N extends keyof Fields>(name: N) =>
  (value: Fields[N]) =>
    dispatch(update({ [name]: value }));

// The panels take one setter for each field, like those of `useState`.
const setNewBarcodePopup = setter('newBarcodePopup');
const setSubmitType = setter('submitType');
const setNewBarcodeWithoutRewardPopup = setter('newBarcodeWithoutRewardPopup');
const setNewBarcodePreDetail = setter('newBarcodePreDetail');
const setNewBarcodeDetail = setter('newBarcodeDetail');
const setFlashMode = setter('flashMode');
const openGroupPhotoPopup = () => dispatch(update({ takeGroupPhotoPopup: true, takeGroupPhotoFlow: false }));
const closeGroupPhotoPopup = () => dispatch(update({ takeGroupPhotoPopup: false }));
const takePhotoOfAll = () => openGroupPhoto();
const goOnWithPhoto = () => scanTypeOnPress('RECYCLING');

/** The controls over the preview while the member scans products into a list. */
export function BarcodeMode() {
  const isGroupPhoto = useStore((state) => state.scanner.takeGroupPhotoFlow);
  return (
    <>
      {isGroupPhoto ? <GroupPhoto /> : <Scanning />}
      <NewProduct />
      {!isGroupPhoto && <ListAndPrompts />}
    </>
  );
}

/** The controls for the group photo: one photo of all products in the list. */
function GroupPhoto() {
  const flashMode = useStore((state) => state.scanner.flashMode);
  const { bottom } = useSafeAreaInsets();
  return (
    <>
      <ScannerTakeGroupPhotoArea show onPress={takeGroupPhoto} />
      <ScannerFlashModeButton show bottom={bottom + scaleSize(28)} flashMode={flashMode} setFlashMode={setFlashMode} />
    </>
  );
}

function Scanning() {
  const scanner = useStore((state) => state.scanner);
  const { flashMode, newBarcodePopup, newBarcodePreDetail, submitType, takeGroupPhotoPopup } = scanner;
  const isListEmpty = useStore((state) => state.barcode.barcodeList.length === 0);
  const hasDetail = useStore((state) => !!state.barcode.barcodeDetail.id);
  const reachLimit = useStore(isListFull);
  const { bottom } = useSafeAreaInsets();
  const isCovered = takeGroupPhotoPopup || newBarcodePopup;
  return (
    <>
      <ScannerBarcodeMask hide={isCovered || newBarcodePreDetail} reachLimit={reachLimit} />
      <TopBar />
      {isListEmpty && !hasDetail && <BarcodeTip />}
      <ScannerFlashModeButton
        show={!isCovered}
        bottom={isListEmpty ? bottom + aboveTip() : getBottomInset({ bottom }) + scaleSize(64)}
        flashMode={flashMode}
        setFlashMode={setFlashMode}
      />
      <ScannerNewBarcodePopup
        newBarcodePopup={newBarcodePopup}
        setNewBarcodePopup={setNewBarcodePopup}
        submitType={submitType}
        setSubmitType={setSubmitType}
        setNewBarcodeWithoutRewardPopup={setNewBarcodeWithoutRewardPopup}
        barcodeCheckLocation={barcodeCheckLocation}
      />
    </>
  );
}

/** The panels for a new product. They stay mounted during the group photo, to keep what was typed. */
function NewProduct() {
  const { newBarcodePreDetail, newBarcodeDetail, takeGroupPhotoFlow, submitType } = useStore((state) => state.scanner);
  return (
    <>
      <ScannerNewBarcodePreDetail
        show={newBarcodePreDetail}
        setShow={setNewBarcodePreDetail}
        setNewBarcodeDetail={setNewBarcodeDetail}
      />
      <ScannerNewBarcodeDetail
        show={newBarcodeDetail && !takeGroupPhotoFlow}
        setShow={setNewBarcodeDetail}
        haveReward={submitType === 'reward'}
        setModalPosition={setBarcodeListModalPosition}
      />
    </>
  );
}

function ListAndPrompts() {
  const { submitType, newBarcodeWithoutRewardPopup, takeGroupPhotoPopup, barcodeListModalPosition } = useStore(
    (state) => state.scanner,
  );
  const [first] = useStore((state) => state.barcode.barcodeList);
  // The list of a new product only shows in full screen, never as a bar at the lower edge.
  const isListShown = !takeGroupPhotoPopup && !!first && (!!first.id || barcodeListModalPosition === 1);
  return (
    <>
      {isListShown && (
        <ScannerBarcodeList
          modalPosition={barcodeListModalPosition}
          setModalPosition={setBarcodeListModalPosition}
          takePhotoOnPress={openGroupPhoto}
        />
      )}
      <ScannerBarcodeDetail showTakeGroupPhotoPopup={openGroupPhotoPopup} />
      <ScannerTakeGroupPhotoPopup
        show={takeGroupPhotoPopup}
        onClose={closeGroupPhotoPopup}
        takePhotoOnPress={takePhotoOfAll}
      />
      <ScannerBarcodeRewardPopup />
      <ScannerBarcodeBrandPopup onlyBarcode={submitType === 'noReward'} />
      <ScannerPromptPopup
        newBarcodeWithoutRewardPopup={newBarcodeWithoutRewardPopup}
        setNewBarcodeWithoutRewardPopup={setNewBarcodeWithoutRewardPopup}
        setNewBarcodePopup={setNewBarcodePopup}
        setSubmitType={setSubmitType}
        setNewBarcodePreDetail={setNewBarcodePreDetail}
        barcodeCheckLocation={barcodeCheckLocation}
        scanTypeOnPress={goOnWithPhoto}
      />
    </>
  );
}

/** Places the torch button above the tip, which is one line shorter in Chinese. */
const aboveTip = () => scaleSize(32 + (i18n.locale === 'en' ? 96 : 62));
