import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { BasePopup } from '@/components/base/Popup';
import { scaleFontSize, scaleSize } from '@/components/base/sizes';
import { theme } from '@/components/base/theme';
import { navGoBack, type Routes } from '@/core/navigation';

/** A dialog for any code that can navigate. Its callbacks also leave the route. */
export function CustomPopupView({ route: { params } }: { route: { params?: Routes['CustomPopupView'] } }) {
  const [pressed, setPressed] = useState<{ action?: () => void }>();
  // Once the card has gone: what a callback opens never stands beside it.
  useEffect(() => {
    pressed?.action?.();
  }, [pressed]);
  return (
    <BasePopup
      {...params}
      visible={!pressed}
      onRequestClose={navGoBack}
      firstButtonOnPress={() => setPressed({ action: params?.firstButtonOnPress })}
      firstButtonTextStyle={styles.buttonText}
      secondButtonOnPress={() => setPressed({ action: params?.secondButtonOnPress })}
      secondButtonTextStyle={styles.buttonText}
    />
  );
}

const styles = StyleSheet.create({
  buttonText: { fontFamily: theme.fontBold, fontSize: scaleFontSize(14), lineHeight: scaleSize(18) },
});
