import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import type { SubmitType } from '@/barcode/records/products';
import { logScreen } from '@/core/analytics';
import { createAction, dispatch, useStore } from '@/core/store';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { BasePopup, type PopupContent } from '@/kit/Popup';

type ScannerPromptPopupProps = {
  newBarcodeWithoutRewardPopup: boolean;
  setNewBarcodeWithoutRewardPopup: (isShown: boolean) => void;
  setNewBarcodePopup: (isShown: boolean) => void;
  setSubmitType: (type: SubmitType | null) => void;
  setNewBarcodePreDetail: (isShown: boolean) => void;
  barcodeCheckLocation: () => void;
  /** Switches to the photo mode. */
  scanTypeOnPress: () => void;
};

type Kind = 'duplicated' | 'underReview' | 'new' | 'withoutReward';

const picture = require('@assets/images/barcode/scanner_popup.png');

const prompts: Record<Kind, PopupContent & { screens?: string[] }> = {
  duplicated: {
    image: picture,
    title: 'scan_barcode_duplicated_title',
    content: 'scan_barcode_duplicated_content',
    firstButtonText: 'scan_barcode_got_it',
    screens: ['camera/scanned_twice_prompt', 'barcode/duplicated_scan_prompt'],
  },
  underReview: {
    image: require('@assets/images/barcode/scanning_duplicated_v2.png'),
    title: 'scan_barcode_another_scanned_title',
    content: 'scan_barcode_another_scanned_content',
    firstButtonText: 'scan_barcode_another_scanned_first_button',
    secondButtonText: 'scan_barcode_another_scanned_second_button',
    screens: ['camera/new_barcode/duplicated_new_barcode'],
  },
  new: {
    image: picture,
    title: 'scan_barcode_new_title',
    content: 'scan_barcode_new_content',
    firstButtonText: 'scan_barcode_got_it',
    screens: ['camera/scan_new_barcode_prompt', 'barcode/scan_new_barcode_prompt'],
  },
  withoutReward: {
    image: picture,
    title: 'barcode_submit_without_reward_popup_title',
    content: 'barcode_submit_without_reward_popup_content',
    firstButtonText: 'barcode_submit_without_reward_popup_continue',
    secondButtonText: 'barcode_submit_without_reward_popup_no',
  },
};

/** Explains why a barcode is not accepted, or asks whether to submit it without a reward. */
export function ScannerPromptPopup(props: ScannerPromptPopupProps) {
  const { newBarcodeWithoutRewardPopup, setNewBarcodeWithoutRewardPopup } = props;
  const code = useStore((state) => state.barcode.latestCode);
  const refusal = useStore(({ barcode }): Kind | false => {
    if (barcode.duplicatedBarcode) return 'duplicated';
    return barcode.anotherUserScannedBarcode ? 'underReview' : barcode.addNewBarcode && 'new';
  });
  const kind = refusal || (newBarcodeWithoutRewardPopup && 'withoutReward');

  useEffect(() => {
    if (!kind) return;
    const fields = kind === 'underReview' ? { duplicated_barcode_id: code } : {};
    prompts[kind].screens?.forEach((screen) => logScreen(screen, fields));
    dispatch(createAction('barcode/updateState')({ stopScanning: true }));
  }, [kind, code]);

  const close = () => {
    setNewBarcodeWithoutRewardPopup(false);
    dispatch(createAction('barcode/resetStatus')());
    // Changes the status of a record for extra rewards from 'barcode' to 'photoTaking'. The app treats both alike.
    dispatch(createAction('extraRewardsCampaign/updateBarcodeStatusToPhotoTaking')());
  };
  // The back key returns to the choice of how to submit, and enables it again.
  const goBack = () => {
    close();
    if (kind === 'withoutReward') props.setSubmitType(null);
  };
  const goOnWithoutReward = () => {
    props.setNewBarcodePreDetail(true);
    props.setNewBarcodePopup(false);
    close();
  };
  const goOnWithReward = () => {
    props.setSubmitType('reward');
    props.barcodeCheckLocation();
    close();
  };
  const goOnWithPhoto = () => {
    close();
    props.scanTypeOnPress();
  };
  return (
    <BasePopup
      visible={!!kind}
      onRequestClose={goBack}
      {...(kind && prompts[kind])}
      firstButtonOnPress={kind === 'withoutReward' ? goOnWithoutReward : close}
      secondButtonOnPress={kind === 'withoutReward' ? goOnWithReward : goOnWithPhoto}
      extraImageStyle={styles.picture}
      firstButtonTextStyle={theme.P1}
    />
  );
}

const styles = StyleSheet.create({ picture: { width: scaleSize(180), height: scaleSize(130) } });
