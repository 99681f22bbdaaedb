import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import picture from '@assets/images/stayInformed.png';
import { logContentItem, logScreen } from '@/core/analytics';
import { isRouteFocused, navGoBack, type ScreenProps } from '@/core/navigation';
import { refreshPushToken, requestPushPermission } from '@/core/push';
import { Storage, STORAGE_KEY } from '@/core/storage';
import { BaseText } from '@/kit/BaseText';
import { Dialog } from '@/kit/Dialog';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';

const screenViews = {
  recycling: 'camera/2nd_prompt_notification',
  rides: 'rides/2nd_prompt_notification',
  steps: 'steps/2nd_prompt_notification',
};

const afterActionPauseMs = 1000;

/**
 * Asks the member again to allow push messages, after they have recorded recycling, linked an Octopus card or turned on
 * step tracking.
 */
export function StayInformedPopup({ route: { params } }: ScreenProps<'StayInformedPopup'>) {
  const { type, afterAction } = params;
  const t = useText();
  const isClosed = useRef(false);

  useEffect(() => {
    Storage.set(STORAGE_KEY.stayInformed, 'true');
    logScreen(screenViews[type]);
  }, [type]);

  const close = () => {
    if (isClosed.current) return;
    isClosed.current = true;
    // Another screen may have opened on top in the meantime, for example by a link.
    if (isRouteFocused('StayInformedPopup')) navGoBack();
    setTimeout(() => afterAction?.(), afterActionPauseMs);
  };
  const allow = async () => {
    logContentItem('user_click', `2nd_prompt_notification_${type}_allow`);
    if ((await refreshPushToken()) || (await requestPushPermission()) !== undefined) close();
  };
  const leave = () => {
    logContentItem('user_click', `2nd_prompt_notification_${type}_maybe_later`);
    close();
  };

  return (
    <Dialog
      picture={picture}
      title={t('stay_informed_title')}
      text={t(`stay_informed_content_${type}`)}
      button={{ text: t('stay_informed_button_allow'), onPress: allow }}
      secondButton={{ text: t('stay_informed_button_later'), onPress: leave }}
    >
      <View style={styles.box}>
        <BaseText style={styles.boxTitle}>{t('stay_informed_instruction_title')}</BaseText>
        <BaseText style={styles.boxLine}>{t('stay_informed_instruction_description_1')}</BaseText>
        <BaseText style={styles.boxLine}>{t('stay_informed_instruction_description_2')}</BaseText>
      </View>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  box: {
    alignSelf: 'stretch',
    gap: scaleSize(4),
    marginTop: scaleSize(16),
    padding: scaleSize(12),
    borderRadius: scaleSize(8),
    backgroundColor: theme.seventhBackgroundColor,
  },
  boxTitle: { ...theme.P2, color: theme.primaryFontColor },
  boxLine: { ...theme.P3, color: theme.secondaryFontColor },
});
