import { StyleSheet } from 'react-native';
import { CustomButton } from '@/kit/Buttons';
import { scaleFontSize, scaleSize } from '@/kit/look/sizes';

/** Sends what stands in the fields above it. */
export function UpdateButton(props: { disabled: boolean; onPress: () => void }) {
  return <CustomButton {...props} text="account_update" extraContainer={styles.button} extraButtonText={styles.text} />;
}

const styles = StyleSheet.create({
  button: { marginTop: scaleSize(24) },
  text: { fontSize: scaleFontSize(14) },
});
