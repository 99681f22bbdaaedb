import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { goBack, type ScreenProps } from '@/core/navigation';
import { TouchableImage } from '@/kit/Buttons';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { Overlay } from '@/kit/Overlay';
import { useText } from '@/localisation/useText';

/** Shows the photo of a receipt or a product that the member has submitted. */
export function TransactionRecordViewImage({ route }: ScreenProps<'TransactionRecordViewImage'>) {
  const t = useText();
  const { top } = useSafeAreaInsets();
  return (
    <Overlay style={styles.screen}>
      <CustomFastImage source={{ uri: route.params?.recordImage }} contentFit="contain" imageStyle={styles.picture} />
      <TouchableImage
        accessibilityLabel={t('message_close')}
        imageResource={require('@assets/images/btnClose.png')}
        imageStyle={styles.closeIcon}
        onPress={goBack}
        style={[styles.close, { top }]}
      />
    </Overlay>
  );
}

const styles = StyleSheet.create({
  screen: { alignItems: 'center' },
  picture: { width: scaleSize(297), height: scaleSize(455) },
  close: { position: 'absolute', right: theme.spacing[12] },
  closeIcon: { width: scaleSize(40), height: scaleSize(40) },
});
