import { useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { openSponsorApp } from '@/campaigns/flows';
import { logContentItem } from '@/core/analytics';
import { navReplace, removeRoute } from '@/core/navigation';
import { useStore } from '@/core/store';
import { Dialog } from '@/kit/Dialog';
import { scaleSize } from '@/kit/look/sizes';
import { useText } from '@/localisation/useText';

const log = (answer: 'sign_up' | 'bind' | 'later') =>
  logContentItem('user_click', `brisel_relay_challenge_prompt_${answer}`);

/** The popup closes only after the sponsor's app has come to the front. */
const beforeCloseMs = 1100;

/** Asks the member to bind their account to the sponsor's app, which is a condition for the rewards. */
export function BindPopup() {
  const t = useText();
  const { key } = useRoute();
  const isLogin = useStore((state) => state.users.isLogin);
  const isLeaving = useRef(false);

  const bind = () => {
    if (isLeaving.current) return;
    isLeaving.current = true;
    log(isLogin ? 'bind' : 'sign_up');
    if (!isLogin) {
      navReplace('Login', { fromBrisel: true });
      return;
    }
    openSponsorApp();
    setTimeout(() => removeRoute(key), beforeCloseMs);
  };
  const leave = () => {
    log('later');
    removeRoute(key);
  };
  return (
    <Dialog
      picture={require('@assets/images/brisel/brand.png')}
      pictureStyle={styles.brand}
      isPictureRaised
      title={t('brisel.bind_title')}
      text={t('brisel.bind_content')}
      button={{ text: t('brisel.button_bind'), onPress: bind }}
      secondButton={{ text: t('brisel.button_later'), onPress: leave }}
    />
  );
}

const styles = StyleSheet.create({ brand: { width: scaleSize(108), height: scaleSize(108) } });
