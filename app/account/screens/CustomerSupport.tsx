import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { messengerAction, writeEmail } from '@/account/flows/account';
import { logScreen } from '@/core/analytics';
import type { ScreenProps } from '@/core/navigation';
import { createAction, dispatch } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { ButtonText, ButtonTouchable, CustomButton } from '@/kit/Buttons';
import { HeaderRightClose, MainNavBar } from '@/kit/Headers';
import { scaleSize } from '@/kit/look/sizes';
import { bold, theme } from '@/kit/look/theme';
import { Page } from '@/kit/Page';
import { useText } from '@/localisation/useText';

/** The ways to contact the support team. A request to delete the account also signs the member out. */
export function CustomerSupport({ route: { params = {} } }: ScreenProps<'CustomerSupport'>) {
  const { customerSupportReminder, emailTitle, deleteAccount = false } = params;
  const t = useText();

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
        <BaseText style={styles.reminder}>{t(customerSupportReminder || 'customer_support_reminder')}</BaseText>
        <CustomButton text="customer_support_facebook_contact" onPress={() => contact(messengerAction)} />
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
