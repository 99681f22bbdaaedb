import { StyleSheet } from 'react-native';
import { navGoBack, type ScreenProps } from '@/core/navigation';
import { Dialog } from '@/kit/Dialog';
import { scaleSize } from '@/kit/look/sizes';
import { useBackHandler } from '@/kit/useBackHandler';
import { useText } from '@/localisation/useText';

/** Explains why a partner's code brings no points. */
export function ZIDErrorPage({ route: { params } }: ScreenProps<'ZIDErrorPage'>) {
  const t = useText();
  useBackHandler();
  return (
    <Dialog
      picture={require('@assets/images/steps/refused.png')}
      pictureStyle={styles.picture}
      title={t(`campaignDetail.${params.title}`)}
      text={t(`campaignDetail.${params.description}`)}
      button={{ text: t(`campaignDetail.${params.buttonText}`), onPress: navGoBack }}
    />
  );
}

const styles = StyleSheet.create({ picture: { width: scaleSize(140), height: scaleSize(140) } });
