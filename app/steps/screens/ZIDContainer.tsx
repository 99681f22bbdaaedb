import { useRoute } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { logScreen } from '@/core/analytics';
import { navGoBack, removeRoute, type ScreenProps } from '@/core/navigation';
import { enLocaleNumberFormatter } from '@/core/numbers';
import { createAction, dispatch } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { Dialog } from '@/kit/Dialog';
import { LoadingAnimation } from '@/kit/LoadingPage';
import { GREY_FOR_LINE, WHITE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { regular, theme } from '@/kit/look/theme';
import { useBackHandler } from '@/kit/useBackHandler';
import { useText } from '@/localisation/useText';

/** Asks for confirmation before a partner's code is turned into points, because each code works only once. */
export function ZIDContainer({ route: { params } }: ScreenProps<'ZIDContainer'>) {
  const t = useText();
  const { key } = useRoute();
  const [isBusy, setIsBusy] = useState(false);
  const isOrdinary = !params?.campaignID || !params.points;

  const hasOpened = useRef(false);
  useEffect(() => {
    if (hasOpened.current) return;
    hasOpened.current = true;
    if (isOrdinary) {
      // A code without points counts for its campaign, like any other code.
      if (params) dispatch(createAction('campaignDetail/verifyQrCode')(params));
      navGoBack();
    } else logScreen('zid/redemption_confirmation_prompt');
  }, [isOrdinary, params]);
  useBackHandler();
  if (isOrdinary) return null;

  const confirm = () => {
    if (isBusy) return;
    setIsBusy(true);
    dispatch(createAction('campaignDetail/verifyZID')({ ...params, afterAction: () => removeRoute(key) }));
  };
  return (
    <>
      <Dialog
        title={t('campaignDetail.zid_redemption_confirmation_title')}
        text={t('campaignDetail.zid_redemption_confirmation_description')}
        button={{ text: t('campaignDetail.zid_redemption_confirmation_confirm'), onPress: confirm }}
        secondButton={{ text: t('campaignDetail.zid_redemption_confirmation_cancel'), onPress: navGoBack }}
        look={{ card: styles.card }}
      >
        <CustomFastImage
          source={{ uri: params.brand }}
          defaultSource={null}
          contentFit="contain"
          containerStyle={styles.logoPlace}
          imageStyle={styles.logo}
        />
        <View style={styles.points}>
          <BaseText style={styles.number}>
            {t('campaignDetail.zid_redemption_confirmation_points', {
              points: enLocaleNumberFormatter(params.points),
            })}
          </BaseText>
          <BaseText style={styles.tips}>{t('campaignDetail.zid_redemption_confirmation_tips')}</BaseText>
        </View>
      </Dialog>
      {isBusy && (
        <View style={styles.busy}>
          <LoadingAnimation />
        </View>
      )}
    </>
  );
}

const logoSize = scaleSize(108);

const styles = StyleSheet.create({
  card: { paddingTop: logoSize / 2 + theme.spacing[16], backgroundColor: theme.popupBackgroundColor },
  logoPlace: { position: 'absolute', top: -logoSize / 2 },
  logo: {
    width: logoSize,
    height: logoSize,
    borderWidth: 1,
    borderColor: GREY_FOR_LINE,
    borderRadius: logoSize / 2,
    backgroundColor: WHITE,
  },
  points: {
    width: '100%',
    alignItems: 'center',
    gap: theme.spacing[4],
    marginTop: theme.spacing[16],
    padding: theme.spacing[16],
    borderRadius: scaleSize(12),
    backgroundColor: WHITE,
  },
  number: { ...theme.H3, color: theme.primaryFontColor },
  tips: { ...regular(12), color: theme.description },
  busy: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
});
