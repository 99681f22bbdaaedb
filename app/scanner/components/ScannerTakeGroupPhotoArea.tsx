import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scannerBottomStickyBottom } from '@/kit/look/sizes';
import { Shutter } from '@/scanner/components/CameraBars';

type ScannerTakeGroupPhotoAreaProps = { show: boolean; onPress?: () => void };

/** The shutter for the group photo. */
export function ScannerTakeGroupPhotoArea({ show, onPress = nothing }: ScannerTakeGroupPhotoAreaProps) {
  const bottom = scannerBottomStickyBottom(useSafeAreaInsets(), 20);
  if (!show) return null;
  return (
    <View pointerEvents="box-none" style={[styles.area, { bottom }]}>
      <Shutter onPress={onPress} />
    </View>
  );
}

const nothing = () => undefined;

const styles = StyleSheet.create({ area: { position: 'absolute', alignSelf: 'center' } });
