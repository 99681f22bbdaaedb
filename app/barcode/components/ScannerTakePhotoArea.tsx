import { ActivityIndicator, Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { BaseText } from '@/kit/BaseText';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';

type ScannerTakePhotoAreaProps = {
  /** The photo, if one was taken. The button then takes a new one. */
  photoUri?: string | null;
  /** The photo is being uploaded. */
  isBusy?: boolean;
  takePhotoOnPress?: () => void;
};

/** Asks for the group photo: one photo of all products in the list. */
export function ScannerTakePhotoArea({ photoUri, isBusy, takePhotoOnPress }: ScannerTakePhotoAreaProps) {
  const t = useText();
  const takePhoto = (
    <TouchableOpacity
      accessibilityRole="button"
      aria-label={t('select_page_take_photo')}
      activeOpacity={0.8}
      onPress={takePhotoOnPress}
      style={photoUri ? styles.again : styles.tile}
    >
      <Image source={require('@assets/images/barcode/camera.png')} style={photoUri ? styles.smallIcon : styles.icon} />
    </TouchableOpacity>
  );
  return (
    <View style={styles.row}>
      {photoUri ? (
        <View>
          <CustomFastImage
            key={photoUri}
            source={{ uri: photoUri }}
            contentFit="contain"
            imageStyle={[styles.photo, isBusy && styles.busyPhoto]}
          />
          {isBusy ? <ActivityIndicator color={theme.primaryIconColor} style={StyleSheet.absoluteFill} /> : takePhoto}
        </View>
      ) : (
        takePhoto
      )}
      <View style={styles.texts}>
        <BaseText style={styles.title}>{t('barcode_take_group_photo')}</BaseText>
        <BaseText style={styles.text}>{t('barcode_take_group_photo_description')}</BaseText>
      </View>
    </View>
  );
}

const square = { width: scaleSize(96), height: scaleSize(96), borderRadius: scaleSize(8) };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: theme.spacing[16] },
  tile: { ...square, alignItems: 'center', justifyContent: 'center', backgroundColor: theme.iconBackground },
  icon: { width: scaleSize(32), height: scaleSize(32) },
  photo: { ...square, backgroundColor: theme.secondaryBackgroundColor },
  busyPhoto: { opacity: 0.4 },
  again: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: scaleSize(40),
    height: scaleSize(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleSize(20),
    backgroundColor: theme.primaryBackgroundColor,
    boxShadow: theme.shadow.floating,
  },
  smallIcon: { width: scaleSize(20), height: scaleSize(20) },
  texts: { flex: 1, gap: theme.spacing[4] },
  title: { ...theme.H4, color: theme.primaryFontColor },
  text: { ...theme.P3, color: theme.description },
});
