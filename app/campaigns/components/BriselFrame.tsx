import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MarkDownWithTitleV2 } from '@/campaigns/components/MarkDownWithTitleV2';
import { openSponsorApp } from '@/campaigns/flows';
import { logContentItem, logScreen } from '@/core/analytics';
import { navGoBack, navigate } from '@/core/navigation';
import { useStore } from '@/core/store';
import { ThemedButton } from '@/kit/Buttons';
import { Dialog } from '@/kit/Dialog';
import { scaleSize, stickyFooterInsetsStyle } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';

/** Asks a guest to sign up, and a member to bind their account. */
export function BriselActionBar() {
  const isLogin = useStore((state) => state.users.isLogin);
  const { bottomPadding, ...toScreenEdge } = stickyFooterInsetsStyle(useSafeAreaInsets(), 16);
  const press = () => {
    logContentItem('user_click', isLogin ? 'brisel_bind_account' : 'brisel_sign_up');
    if (isLogin) openSponsorApp();
    else navigate('Login');
  };
  return (
    <View style={[styles.bar, toScreenEdge]}>
      <ThemedButton
        buttonType="briselSecondary"
        isFullWidth
        text={isLogin ? 'brisel.bind_button' : 'brisel.sign_up_button'}
        onPress={press}
      />
    </View>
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
    paddingHorizontal: theme.spacing[16],
    backgroundColor: theme.pageBackgroundColor,
    boxShadow: '0px -2px 10px rgba(2, 67, 44, 0.12)',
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
