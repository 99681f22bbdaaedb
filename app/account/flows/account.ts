import { logContentItem } from '@/core/analytics';
import { CUSTOMER_SUPPORT_EMAIL, FACEBOOK_ID, FAQ_LINK, WEB_DOMAIN } from '@/core/configuration';
import { navigate, navReplace } from '@/core/navigation';
import { facebookAction, inAppLanguage, openIfPossible } from '@/core/programmePages';
import { createAction, dispatch } from '@/core/store';
import { showCustomToast } from '@/core/toasts';
import { t } from '@/localisation/i18n';
import { showAlert } from '@/platform/alert';
import { copyText } from '@/platform/clipboard';

export const messengerAction = async (): Promise<void> => {
  if (!(await openIfPossible(`fb-messenger://user-thread/${FACEBOOK_ID}`))) await facebookAction();
};

export const openProgrammePage = (page: 'terms-and-conditions' | 'privacy-policy'): void =>
  navigate('CustomWebView', inAppLanguage(`${WEB_DOMAIN}/${page}`));

const copiedToastMs = 4000;

const copyAddress = async () => {
  if (!(await copyText(CUSTOMER_SUPPORT_EMAIL))) return;
  const picture = require('@assets/images/email_copied_icon.png');
  showCustomToast(picture, t('customer_support_email_copied'), copiedToastMs);
};

/** Opens a new e-mail to the support team. On a phone without a mail app, an alert shows the address instead. */
export const writeEmail = async (subject = ''): Promise<void> => {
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

export const confirmLogOut = (onConfirm: () => void): void => {
  logContentItem('alert_prompt', 'my_account_logout');
  showAlert({
    title: t('account_confirm_log_out'),
    buttons: [
      { text: t('account_cancel'), style: 'cancel' },
      {
        text: t('account_log_out'),
        onPress: () => {
          onConfirm();
          dispatch(createAction('users/logout')());
        },
      },
    ],
  });
};

/** Opens the support page, because the support team deletes accounts at the member's written request. */
export const requestDeletion = (memberShipID: string): void =>
  navReplace('CustomerSupport', {
    customerSupportReminder: 'account_delete_account_customer_support_reminder',
    emailTitle: `${t('account_delete_account_email_title')} ${memberShipID}`,
    deleteAccount: true,
  });

/** Asks the member to confirm their birth date, because it cannot be changed later. */
export const confirmBirthday = (send: () => void): void =>
  showAlert({
    title: t('account_submit_birth_month_year'),
    message: t('account_birth_month_year_cannot_be_edited'),
    buttons: [
      { text: t('personal_info_cancel'), style: 'cancel' },
      { text: t('campaign_confirm'), onPress: send },
    ],
    cancelable: false,
  });

export const openFaq = (): void =>
  navigate('ProfileWebView', { link: FAQ_LINK, title: t('settings_customer_service_support') });
