import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { messengerAction, openIfPossible } from '@/account/flows';
import { logScreen } from '@/core/analytics';
import { CUSTOMER_SUPPORT_EMAIL } from '@/core/configuration';
import type { ScreenProps } from '@/core/navigation';
import { createAction, dispatch } from '@/core/store';
import { showCustomToast } from '@/core/toasts';
import { BaseText } from '@/kit/BaseText';
import { ButtonText, ButtonTouchable, CustomButton } from '@/kit/Buttons';
import { HeaderRightClose, MainNavBar } from '@/kit/Headers';
import { scaleSize } from '@/kit/look/sizes';
import { bold, theme } from '@/kit/look/theme';
import { Page } from '@/kit/Page';
import { t } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';
import { showAlert } from '@/platform/alert';
import { copyText } from '@/platform/clipboard';

const copiedToastMs = 4000;

const copyAddress = async () => {
  if (!(await copyText(CUSTOMER_SUPPORT_EMAIL))) return;
  const picture = require('@assets/images/email_copied_icon.png');
  showCustomToast(picture, t('customer_support_email_copied'), copiedToastMs);
};

/** A phone without a mail app shows the address. */
const writeEmail = async (subject = '') => {
  const address = `mailto:${CUSTOMER_SUPPORT_EMAIL}${subject && `?subject=${subject}`}`;
  if (await openIfPossible(address)) return;
  showAlert({
    title: t('customer_support_email_alert_title'),
    message: CUSTOMER_SUPPORT_EMAIL,
    buttons: [
      { text: t('customer_support_email_alert_title_left') },
      { text: t('customer_support_email_alert_title_right'), onPress: copyAddress },
    ],
  });
};

/** The ways to the support team. They also take requests to delete an account, which sign the member out here. */
export function CustomerSupport({ route: { params = {} } }: ScreenProps<'CustomerSupport'>) {
  const { customerSupportReminder, emailTitle, deleteAccount = false } = params;
  const translate = useText();

  useEffect(() => {
    if (!deleteAccount) logScreen('customer_support_centre/contact');
  }, [deleteAccount]);

  const contact = (open: () => void) => {
    if (deleteAccount) dispatch(createAction('users/logout')());
    open();
  };

  return (
    <Page header={<MainNavBar barExtra={styles.bar} headerRight={<HeaderRightClose />} />}>
      <View style={styles.column}>
        <Image source={require('@assets/images/support_logo.png')} resizeMode="contain" style={styles.picture} />
        <BaseText style={styles.reminder}>{translate(customerSupportReminder || 'customer_support_reminder')}</BaseText>
        <CustomButton
          text="customer_support_facebook_contact"
          extraButtonText={ButtonText.main}
          onPress={() => contact(messengerAction)}
        />
        <CustomButton
          text="customer_support_email_contact"
          extraButtonTouchable={[ButtonTouchable.secondary, ButtonTouchable.large]}
          extraButtonText={[ButtonText.secondary, ButtonText.main]}
          onPress={() => contact(() => writeEmail(emailTitle))}
        />
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  bar: { backgroundColor: theme.pageBackgroundColor },
  column: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: scaleSize(16), paddingBottom: scaleSize(54) },
  picture: { width: scaleSize(240), height: scaleSize(200) },
  reminder: {
    ...bold(16),
    lineHeight: scaleSize(21),
    marginBottom: scaleSize(16),
    marginHorizontal: scaleSize(24),
    textAlign: 'center',
    color: theme.primaryFontColor,
  },
});
