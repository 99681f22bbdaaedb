import { StyleSheet } from 'react-native';
import { CustomButton } from '@/kit/Buttons';
import { scaleSize } from '@/kit/look/sizes';

/** Saves the form above it. */
export function UpdateButton(props: { disabled: boolean; isWaiting: boolean; onPress: () => void }) {
  return <CustomButton {...props} text="account_update" extraContainer={styles.button} />;
}

const styles = StyleSheet.create({ button: { marginTop: scaleSize(24) } });
