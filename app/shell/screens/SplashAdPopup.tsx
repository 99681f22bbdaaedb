import { useEffect, useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import closeIcon from '@assets/images/splashAdClose.png';
import placeholder from '@assets/images/splashAdPlaceholder.png';
import { logContentItem, logEvent, logScreen } from '@/core/analytics';
import { home, navGoBack, navigationReset } from '@/core/navigation';
import { createAction, dispatch, readState, useStore } from '@/core/store';
import { CustomButton, TouchableImage } from '@/kit/Buttons';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { deviceHeight, deviceWidth, scaleSize } from '@/kit/look/sizes';
import { Overlay } from '@/kit/Overlay';
import { useText } from '@/localisation/useText';
import { canOpenUrl, openUrl } from '@/platform/links';
import { SplashAdRedirectType, SplashAdTypes, type SplashAd } from '@/shell/records';

const layouts: Record<string, { screen: string; shift: number }> = {
  [SplashAdTypes.IMAGE]: { screen: 'splash_ad/type_1', shift: -40 },
  [SplashAdTypes.IMAGE_WITH_SEE_MORE_BUTTON]: { screen: 'splash_ad/type_2', shift: -10 },
  [SplashAdTypes.IMAGE_WITH_GOT_IT_BUTTON]: { screen: 'splash_ad/type_3', shift: 10 },
};

const leave = (): void => {
  const { showOpenProfilingPopup, isPartTwo } = readState().progressive;
  if (showOpenProfilingPopup) {
    navigationReset({ index: 1, routes: [home, { name: 'OpenProfilingPopup', params: { isPartTwo } }] });
  } else navGoBack();
};

const openOutside = async (link: string): Promise<void> => {
  try {
    if (!(await canOpenUrl(link))) return;
    dispatch(createAction('splashAd/updateState')({ haveOpenUrl: true }));
    await openUrl(link);
  } catch {} // The advertisement is already closed, so no error is shown.
};

/** Returns a function that opens the target of the advertisement. Undefined if it has none. */
const getTargetOpener = ({ redirectType, redirectUrl, campaign }: SplashAd): (() => void) | undefined => {
  if (redirectType === SplashAdRedirectType.EXTERNAL_URL && redirectUrl) {
    return () => {
      openOutside(redirectUrl);
      navGoBack();
    };
  }
  if (redirectType === SplashAdRedirectType.IN_APP_CAMPAIGN && campaign) {
    return () => {
      navigationReset({ index: 1, routes: [home, { name: 'CampaignDetail', params: { campaignID: campaign } }] });
      dispatch(createAction('splashAd/updateState')({ haveViewCampaign: true }));
    };
  }
  return undefined;
};

/** The splash advertisement: a picture that covers the home tab. */
export function SplashAdPopup() {
  const t = useText();
  const ad = useStore((state) => state.splashAd.splashAdDetail);
  const isEnglish = useStore((state) => state.settings.language === 'en');
  const { id, type = '' } = ad;
  const layout = layouts[type] ?? { screen: 'splash_ad/type_1', shift: 0 };
  const openTarget = getTargetOpener(ad);
  const isGotIt = type === SplashAdTypes.IMAGE_WITH_GOT_IT_BUTTON;

  useEffect(() => logScreen(layout.screen), [layout.screen]);

  // The buttons can still be pressed while the popup slides away, so only the first press counts.
  const isPressed = useRef(false);
  const once = (press: () => void) => () => {
    if (!isPressed.current) press();
    isPressed.current = true;
  };
  const close = once(() => {
    logContentItem('user_click', 'splash_ad_close_button');
    leave();
  });
  const pressPicture = once(() => {
    logEvent('splash_ad_image_click', { id });
    logContentItem('user_click', 'splash_ad_type_1_image_click');
    openTarget?.();
  });
  const pressButton = once(() => {
    logEvent('splash_ad_cta_click', { id });
    logContentItem('user_click', isGotIt ? 'splash_ad_type_3_got_it' : 'splash_ad_type_2_see_more');
    if (isGotIt || !openTarget) leave();
    else openTarget();
  });

  const picture = (
    <CustomFastImage
      source={{ uri: isEnglish ? ad.coverPhotoEn : ad.coverPhotoZh }}
      defaultSource={placeholder as number}
      contentFit="contain"
      imageStyle={styles.picture}
    />
  );
  return (
    <Overlay veil="rgba(0, 0, 0, 0.75)" style={styles.screen}>
      <View style={[styles.column, { transform: [{ translateY: scaleSize(layout.shift) }] }]}>
        {!isGotIt && (
          <TouchableImage
            accessibilityLabel={t('message_close')}
            imageResource={closeIcon}
            onPress={close}
            style={styles.closeArea}
            imageStyle={styles.close}
          />
        )}
        {type === SplashAdTypes.IMAGE && openTarget ? (
          <Pressable role="button" aria-label={t('splash_ad_see_more')} onPress={pressPicture}>
            {picture}
          </Pressable>
        ) : (
          picture
        )}
        {type !== SplashAdTypes.IMAGE && (
          <CustomButton
            text={isGotIt ? 'splash_ad_got_it' : 'splash_ad_see_more'}
            onPress={pressButton}
            extraContainer={styles.button}
            extraButtonTouchable={styles.buttonArea}
          />
        )}
      </View>
    </Overlay>
  );
}

const isLongWindow = deviceHeight / deviceWidth > 1.8;

const styles = StyleSheet.create({
  screen: { alignItems: 'center' },
  column: { alignItems: 'center' },
  closeArea: {
    alignSelf: 'flex-end',
    width: scaleSize(60),
    height: scaleSize(60),
    alignItems: 'center',
    justifyContent: 'center',
  },
  close: { width: scaleSize(36), height: scaleSize(36) },
  picture: {
    width: scaleSize(isLongWindow ? 304 : 248),
    height: scaleSize(isLongWindow ? 540 : 440),
    borderRadius: scaleSize(12),
  },
  button: { width: scaleSize(256), marginTop: scaleSize(20) },
  buttonArea: { height: scaleSize(44), paddingVertical: 0 },
});
