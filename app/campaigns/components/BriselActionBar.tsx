import { StyleSheet } from 'react-native';
import { openSponsorApp } from '@/campaigns/flows';
import { logContentItem } from '@/core/analytics';
import { navigate } from '@/core/navigation';
import { useStore } from '@/core/store';
import { BottomActionBar } from '@/kit/BottomActionBar';
import { ThemedButton } from '@/kit/Buttons';
import { theme } from '@/kit/look/theme';

/** Asks a guest to sign up, and a member to bind their account. */
export function BriselActionBar() {
  const isLogin = useStore((state) => state.users.isLogin);
  const press = () => {
    logContentItem('user_click', isLogin ? 'brisel_bind_account' : 'brisel_sign_up');
    if (isLogin) openSponsorApp();
    else navigate('Login');
  };
  return (
    <BottomActionBar style={styles.bar}>
      <ThemedButton
        buttonType="briselSecondary"
        isFullWidth
        text={isLogin ? 'brisel.bind_button' : 'brisel.sign_up_button'}
        onPress={press}
      />
    </BottomActionBar>
  );
}

const styles = StyleSheet.create({
  bar: {
    paddingTop: theme.spacing[12],
    paddingBottom: theme.spacing[16],
    paddingHorizontal: theme.spacing[16],
  },
});
