import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { logContentItem, logScreen } from '@/core/analytics';
import { navigate, navReplace } from '@/core/navigation';
import { requestPushPermission } from '@/core/push';
import { createAction, dispatch, readState, useStore } from '@/core/store';
import { CustomButtonWithDebounce } from '@/kit/Buttons';
import { Carousel } from '@/kit/Carousel';
import { WHITE } from '@/kit/look/colours';
import { deviceHeight, deviceWidth, scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { PageDots } from '@/kit/PageDots';
import { slideShape, getSlides } from '@/onboarding/pictures';

const slideMs = 5000;

/** Stores the version of the app. From then on, the app starts on the home tab and not with the onboarding. */
const endFirstRun = (item: string) => {
  logContentItem('user_click', item);
  dispatch(createAction('settings/storeAppVersionToLocal')());
};
const openHome = () => navReplace('MainNavigator', { screen: 'TramexHomeContainer' });

const openNextScreen = () => {
  endFirstRun('onboarding_sign_up');
  const { isLogin, userSignUp } = readState().users;
  if (!isLogin) {
    navigate('Login', { backToHome: true });
    return;
  }
  openHome();
  if (!userSignUp) return;
  dispatch(createAction('rewardCode/checkRegistrationCodeCoupon')());
  dispatch(createAction('users/updateState')({ userSignUp: false }));
};

const goOnAsGuest = () => {
  endFirstRun('onboarding_browse_as_guest');
  openHome();
};

/** The onboarding, which opens on the first run of the app. */
export function OnBoardingV3() {
  const isLogin = useStore((state) => state.users.isLogin);
  const slides = getSlides(useStore((state) => state.settings.language));
  const [page, setPage] = useState(0);
  const { bottom } = useSafeAreaInsets();

  useEffect(() => void requestPushPermission(), []);
  useEffect(() => logScreen(`onboarding/page_${page + 1}`), [page]);

  return (
    <View style={styles.page}>
      <Carousel
        data={slides}
        width={deviceWidth}
        page={page}
        onSettle={setPage}
        loop
        autoplayMs={slideMs}
        // Absolute, because a slide that is taller than the screen would push the buttons out of it.
        style={StyleSheet.absoluteFill}
        renderPage={(slide) => <Image source={slide} style={styles.slide} />}
      />
      <View pointerEvents="box-none" style={[styles.panel, { paddingBottom: bottom + scaleSize(20) }]}>
        <PageDots count={slides.length} page={page} dotStyle={styles.dot} />
        <CustomButtonWithDebounce
          text={isLogin ? 'onBoarding.toHomepage' : 'onBoarding.signUp'}
          onPress={openNextScreen}
        />
        {!isLogin && (
          <CustomButtonWithDebounce
            text="onBoarding.guest"
            onPress={goOnAsGuest}
            extraContainer={styles.guest}
            extraButtonTouchable={styles.guestArea}
            extraButtonText={styles.guestText}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: WHITE },
  // At least as high as the screen, so that there is no empty strip below the slide.
  slide: { width: deviceWidth, height: Math.max(deviceWidth / slideShape, deviceHeight) },
  panel: { position: 'absolute', left: 0, right: 0, bottom: 0, gap: scaleSize(10) },
  dot: { backgroundColor: 'rgba(2, 67, 44, 0.3)' },
  guest: { width: scaleSize(200) },
  guestArea: { backgroundColor: theme.secondaryButtonColor, paddingVertical: scaleSize(8) },
  guestText: { color: theme.secondaryButtonFontColor },
});
