import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { logContentItem, logScreen } from '@/core/analytics';
import { navGoBack, navReplace } from '@/core/navigation';
import { createAction, dispatch, readState } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { CelebrationCard } from '@/kit/CelebrationCard';
import { Dialog } from '@/kit/Dialog';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';

/** After a payment by Octopus, offers to link the card: a linked card earns points without a receipt. */
const closePopup = () => {
  const { receiptModel, users } = readState();
  const isLinked = !!users.userInfo.octopusID && !!users.userInfo.confirmTerms;
  dispatch(createAction('receiptModel/clearState')());
  if (receiptModel.octopusReceipt && !isLinked) navReplace('ScannerReceiptBindingOctopusPopup');
  else navGoBack();
};

export function ScannerReceiptRewardPopup() {
  const t = useText();
  return (
    <CelebrationCard
      title={t('receipt_success_title')}
      text={
        <>
          {t('receipt_success_content_first')}
          {'\n\n'}
          <BaseText style={styles.bold}>{t('receipt_success_content_second')}</BaseText>
        </>
      }
      button={{ text: t('receipt_got_it'), onPress: closePopup }}
    />
  );
}

export function ScannerReceiptBindingOctopusPopup() {
  const t = useText();
  useEffect(() => logScreen('camera/receipt_capture/thank_you_page/bind_octopus_prompt'), []);
  const leave = () => {
    logContentItem('user_click', 'receipt_bind_octopus_maybe_later');
    navGoBack();
  };
  return (
    <Dialog
      picture={require('@assets/images/scanner/linkOctopus.png')}
      pictureStyle={styles.picture}
      title={t('receipt_link_OCL_title')}
      text={t('receipt_link_OCL_content')}
      button={{ text: t('receipt_link_my_OCL'), onPress: () => navReplace('LinkMyOctopusV2') }}
      secondButton={{ text: t('receipt_maybe_later'), onPress: leave }}
    />
  );
}

const styles = StyleSheet.create({
  bold: { fontFamily: theme.fontBold },
  picture: { width: scaleSize(220), height: scaleSize(130) },
});
