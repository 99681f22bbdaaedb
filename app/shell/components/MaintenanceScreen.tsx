import { StyleSheet, View } from 'react-native';
import maintenance from '@assets/animation/maintenance.json';
import { useStore } from '@/core/store';
import { Animation } from '@/kit/Animation';
import { BaseText } from '@/kit/BaseText';
import { FONT_MEDIUM, FONT_REGULAR } from '@/kit/look/fonts';
import { deviceHeight, deviceWidth, scaleFontSize, scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';

/**
 * Replaces all screens during server maintenance. The status is checked again when the member returns to the app or the
 * connection comes back.
 */
export function MaintenanceScreen() {
  const t = useText();
  const language = useStore((state) => state.settings.language);
  const message = useStore((state) => state.TramexHome.appMaintenanceMessage?.[language ?? '']);
  return (
    <View style={styles.page}>
      <View style={styles.background}>
        <Animation source={maintenance} loop={false} resizeMode="cover" style={styles.animation} />
      </View>
      <View style={styles.ground} />
      <View style={styles.over}>
        <View style={styles.card}>
          <BaseText style={styles.title}>{message?.title || t('server_maintenance_title')}</BaseText>
          <BaseText style={styles.content}>{message?.content || t('server_maintenance_content')}</BaseText>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: theme.maintenanceBackgroundColor },
  background: {
    ...StyleSheet.absoluteFill,
    marginTop: -0.2 * deviceHeight,
    justifyContent: 'center',
    alignItems: 'center',
    backgroundColor: theme.maintenanceBackgroundColor,
  },
  animation: { width: deviceWidth, height: deviceHeight },
  // The animation is moved up to make room for the card. This continues its green hill down to the lower edge of the
  // screen.
  ground: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 0.1 * deviceHeight + 1,
    backgroundColor: '#2FC98C',
  },
  over: { ...StyleSheet.absoluteFill, justifyContent: 'center', alignItems: 'center' },
  card: {
    marginTop: 0.3 * deviceHeight,
    maxWidth: '90%',
    padding: scaleSize(12),
    borderRadius: scaleSize(8),
    backgroundColor: theme.maintenancePopupBackgroundColor,
    boxShadow: [{ offsetX: 0, offsetY: scaleSize(15), blurRadius: scaleSize(16), color: 'rgba(0, 0, 0, 0.18)' }],
  },
  title: {
    textAlign: 'center',
    fontFamily: FONT_MEDIUM,
    fontSize: scaleFontSize(14),
    lineHeight: scaleSize(21),
    color: theme.maintenanceTitle,
  },
  content: {
    textAlign: 'center',
    fontFamily: FONT_REGULAR,
    fontSize: scaleFontSize(12),
    lineHeight: scaleSize(18),
    color: theme.maintenanceContent,
  },
});
