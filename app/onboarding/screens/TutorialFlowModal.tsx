import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { navGoBack, navReplace } from '@/core/navigation';
import { useStore } from '@/core/store';
import { TouchableImage } from '@/kit/Buttons';
import { scaleHeight, scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { Overlay } from '@/kit/Overlay';
import { useText } from '@/localisation/useText';

const english = {
  notice: require('@assets/images/welcome/tutorialToast_en.png'),
  earn: require('@assets/images/welcome/tutorailEarnPointBtn_en.png'),
  recycle: require('@assets/images/welcome/tutorailRecyclingBtn_en.png'),
};
const chinese = {
  notice: require('@assets/images/welcome/tutorialToast_tc.png'),
  earn: require('@assets/images/welcome/tutorailEarnPointBtn_tc.png'),
  recycle: require('@assets/images/welcome/tutorailRecyclingBtn_tc.png'),
};

const openHome = () => navReplace('MainNavigator', { screen: 'TramexHomeContainer' });

/** Shows a new member two ways to earn points. Both pictures open the home tab. */
export function TutorialFlowModal() {
  const t = useText();
  const { top } = useSafeAreaInsets();
  const pictures = useStore((state) => state.settings.language) === 'en' ? english : chinese;
  return (
    <Overlay style={[styles.screen, { paddingTop: top }]}>
      <TouchableImage
        imageResource={require('@assets/images/button_close.png')}
        accessibilityLabel={t('message_close')}
        onPress={navGoBack}
        style={styles.close}
        imageStyle={styles.closeIcon}
      />
      <Image source={pictures.notice} style={styles.notice} />
      <View style={styles.choices}>
        <TouchableImage
          imageResource={pictures.earn}
          accessibilityLabel={t('onBoarding.goToMission')}
          onPress={openHome}
          imageStyle={styles.choice}
        />
        <TouchableImage
          imageResource={pictures.recycle}
          accessibilityLabel={t('progressive.Recycling')}
          onPress={openHome}
          imageStyle={styles.choice}
        />
      </View>
    </Overlay>
  );
}

const closeSize = scaleHeight(40);

const styles = StyleSheet.create({
  screen: { justifyContent: 'flex-start' },
  close: { alignSelf: 'flex-end', width: closeSize, height: closeSize, alignItems: 'center', justifyContent: 'center' },
  closeIcon: { width: scaleSize(24), height: scaleSize(24), tintColor: theme.headerText },
  notice: { alignSelf: 'center', width: scaleSize(343), height: scaleSize(165), marginTop: scaleHeight(80) },
  choices: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginTop: theme.spacing[12],
    marginHorizontal: theme.spacing[32],
  },
  choice: { width: scaleSize(145), height: scaleSize(145) },
});
