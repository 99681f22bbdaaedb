import { StyleSheet } from 'react-native';
import { logContentItem } from '@/core/analytics';
import { TouchableImage } from '@/kit/Buttons';
import { scaleSize } from '@/kit/look/sizes';
import { useText } from '@/localisation/useText';

export type FlashMode = 'off' | 'on';

type ScannerFlashModeButtonProps = {
  show: boolean;
  /** The distance from the lower edge of the screen, already scaled. */
  bottom: number;
  flashMode: FlashMode;
  setFlashMode?: (mode: FlashMode) => void;
};

export function ScannerFlashModeButton({ show, bottom, flashMode, setFlashMode }: ScannerFlashModeButtonProps) {
  const t = useText();
  if (!show) return null;
  const isOn = flashMode === 'on';
  const change = () => {
    if (!isOn) logContentItem('user_click', 'flashlight_on');
    setFlashMode?.(isOn ? 'off' : 'on');
  };
  return (
    <TouchableImage
      imageResource={
        isOn ? require('@assets/images/barcode/torchOn.png') : require('@assets/images/barcode/torchOff.png')
      }
      imageStyle={styles.picture}
      accessibilityLabel={t('scanner_flashlight')}
      aria-pressed={isOn}
      onPress={change}
      style={[styles.button, { bottom }]}
    />
  );
}

const styles = StyleSheet.create({
  button: { position: 'absolute', right: scaleSize(16) },
  picture: { width: scaleSize(48), height: scaleSize(48) },
});
