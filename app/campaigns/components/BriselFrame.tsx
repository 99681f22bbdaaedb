import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { MarkDownWithTitleV2 } from '@/campaigns/components/MarkDownWithTitleV2';
import { openSponsorApp } from '@/campaigns/flows';
import { logContentItem, logScreen } from '@/core/analytics';
import { navGoBack, navigate } from '@/core/navigation';
import { useStore } from '@/core/store';
import { ThemedButton } from '@/kit/Buttons';
import { Dialog } from '@/kit/Dialog';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { LowerBar } from '@/kit/LowerBar';
import { useText } from '@/localisation/useText';

/** Asks a guest to sign up, and a member to bind their account. */
export function BriselActionBar() {
  const isLogin = useStore((state) => state.users.isLogin);
  const press = () => {
    logContentItem('user_click', isLogin ? 'brisel_bind_account' : 'brisel_sign_up');
    if (isLogin) openSponsorApp();
    else navigate('Login');
  };
  return (
    <LowerBar style={styles.bar}>
      <ThemedButton
        buttonType="briselSecondary"
        isFullWidth
        text={isLogin ? 'brisel.bind_button' : 'brisel.sign_up_button'}
        onPress={press}
      />
    </LowerBar>
  );
}

/** Stands in place of the campaign for a member who has left it for good. */
export function UnboundPopUp() {
  const t = useText();
  useEffect(() => logScreen('brisel/unbind'), []);
  return (
    <Dialog
      picture={require('@assets/images/brisel/brand.png')}
      pictureStyle={styles.brand}
      isPictureRaised
      title={t('brisel.unbound_title')}
      text={t('brisel.unbound_content')}
      button={{ text: t('brisel.unbound_button'), onPress: navGoBack }}
    />
  );
}

/** Both sections are closed until a tap. */
export function BriselTnC() {
  const t = useText();
  return (
    <View style={styles.terms}>
      {(['tnc', 'faq'] as const).map((name) => (
        <MarkDownWithTitleV2
          key={name}
          shown
          defaultClose
          titleDecoration={false}
          title={t(`brisel.${name}_title`)}
          content={t(`brisel.${name}_content`)}
          openIcon={require('@assets/images/brisel/chevron_up.png')}
          closeIcon={require('@assets/images/brisel/chevron_down.png')}
          footer={name === 'tnc'}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    paddingTop: theme.spacing[12],
    paddingBottom: theme.spacing[16],
    paddingHorizontal: theme.spacing[16],
  },
  brand: { width: scaleSize(108), height: scaleSize(108) },
  terms: {
    margin: theme.spacing[16],
    paddingVertical: theme.spacing[8],
    borderWidth: 1,
    borderRadius: scaleSize(12),
    borderColor: theme.greyBorder,
    backgroundColor: theme.pageBackgroundColor,
  },
});
