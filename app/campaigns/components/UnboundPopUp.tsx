import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { logScreen } from '@/core/analytics';
import { navGoBack } from '@/core/navigation';
import { Dialog } from '@/kit/Dialog';
import { scaleSize } from '@/kit/look/sizes';
import { useText } from '@/localisation/useText';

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

const styles = StyleSheet.create({ brand: { width: scaleSize(108), height: scaleSize(108) } });
