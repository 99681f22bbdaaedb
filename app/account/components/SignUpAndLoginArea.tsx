import { Image, ImageBackground, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { createAction, dispatch } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { CustomButton } from '@/kit/Buttons';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';

/** The header of a guest's profile tab, with the button to sign up or log in. */
export function SignUpAndLoginArea() {
  const t = useText();
  const { top } = useSafeAreaInsets();
  return (
    <ImageBackground
      source={require('@assets/images/profileHeader.png')}
      style={[styles.header, { height: headerHeight + top, paddingTop: top + scaleSize(24) }]}
    >
      <View style={styles.texts}>
        <BaseText accessibilityRole="header" style={styles.title}>
          {t('home_welcome')}
        </BaseText>
        <BaseText style={styles.remark}>{t('home_remark')}</BaseText>
      </View>
      <Image source={require('@assets/images/profileBear.png')} resizeMode="contain" style={styles.bear} />
      <Image source={require('@assets/images/profilePenguin.png')} resizeMode="contain" style={styles.penguin} />
      <View style={styles.entrance}>
        <CustomButton
          text="profile_get_started_sign_up_or_log_in"
          onPress={() => dispatch(createAction('users/startLogin')())}
        />
        <View pointerEvents="none" style={styles.handPlace}>
          <Image source={require('@assets/images/profilePenguinHand.png')} resizeMode="contain" style={styles.hand} />
        </View>
      </View>
    </ImageBackground>
  );
}

const headerHeight = scaleSize(228);
const buttonBottom = scaleSize(20);

const styles = StyleSheet.create({
  header: { width: '100%', overflow: 'hidden' },
  texts: { width: scaleSize(190), marginLeft: scaleSize(24), gap: scaleSize(6) },
  title: { ...theme.H2, color: theme.primaryFontColor },
  remark: { ...theme.P3, color: theme.primaryFontColor },
  // The mascots stand behind the button, and the penguin's hand lies on its edge.
  bear: {
    position: 'absolute',
    right: scaleSize(96),
    bottom: buttonBottom + scaleSize(32),
    width: scaleSize(86),
    height: scaleSize(103),
  },
  penguin: {
    position: 'absolute',
    right: scaleSize(20),
    bottom: buttonBottom + scaleSize(32),
    width: scaleSize(80),
    height: scaleSize(98),
  },
  entrance: { position: 'absolute', left: 0, right: 0, bottom: buttonBottom },
  handPlace: { position: 'absolute', right: scaleSize(80), top: scaleSize(-12) },
  hand: { width: scaleSize(27), height: scaleSize(21) },
});
