import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { logScreen } from '@/core/analytics';
import { navGoBack } from '@/core/navigation';
import { Dialog } from '@/kit/Dialog';
import { scaleSize } from '@/kit/look/sizes';
import { useText } from '@/localisation/useText';

/** Shown instead of the campaign to members who have unbound their account. They cannot bind it again. */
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

const styles = StyleSheet.create({ brand: { width: scaleSize(108), height: scaleSize(108) } });
