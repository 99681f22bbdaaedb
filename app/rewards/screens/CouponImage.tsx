import type BottomSheet from '@gorhom/bottom-sheet';
import { useCallback, useEffect, useRef, useState } from 'react';
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { goBack, type ScreenProps } from '@/core/navigation';
import { createAction, dispatchAndWait, useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { TramexNoNetworkPage } from '@/kit/BlankPages';
import { TouchableImage } from '@/kit/Buttons';
import { BACKGROUND_WHITE, FOREST, PRIMARY_BLACK, WHITE } from '@/kit/look/colours';
import { deviceHeight, deviceWidth, scaleSize } from '@/kit/look/sizes';
import { bold, semiBold, theme } from '@/kit/look/theme';
import { MapModal } from '@/kit/MapModal';
import { i18n } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';
import { allowScreenCapture } from '@/platform/screenCapture';
import { CodeClock } from '@/rewards/components/LiveCode';
import type { CouponId } from '@/rewards/records';

const visibleMs = 60_000;

/** The image of a coupon's code, for the shop's staff. It closes after a minute, and screenshots are blocked. */
export function CouponImage({ route: { params } }: ScreenProps<'CouponImage'>) {
  const { couponID = '', usedImage: initialImage } = params ?? {};
  // The URL may arrive only with the record that is loaded after the coupon was used.
  const usedImage = useStore(({ myCoupon }) => {
    const record = myCoupon.detailDataMap[couponID];
    return (record?.error ? undefined : record?.base.usedImage) ?? initialImage;
  });
  const sheet = useRef<BottomSheet>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const close = useCallback(() => sheet.current?.snapToIndex(0), []);

  useEffect(() => {
    void allowScreenCapture(false);
    return () => {
      clearTimeout(timer.current);
      void allowScreenCapture(true);
    };
  }, []);

  const handleSnap = (index: number) => {
    clearTimeout(timer.current);
    if (index === 0) goBack();
    else timer.current = setTimeout(close, visibleMs);
  };
  const renderHandle = useCallback(() => <RenderHandle onPress={close} />, [close]);
  return (
    <View style={styles.screen}>
      <MapModal<string>
        bottomSheetRef={sheet}
        snapPoints={[1, deviceHeight - 40]}
        initialSnapIndex={1}
        // `onSettle` is not called for the snap point given here. -1 is neither of the two, so it is called for both.
        modalPosition={-1}
        onSettle={handleSnap}
        renderHandle={renderHandle}
        data={[usedImage ?? '']}
        renderItem={({ item }) =>
          item ? <CodeImageView key={item} item={item} /> : <MissingImage couponID={couponID} />
        }
      />
    </View>
  );
}

function RenderHandle({ onPress }: { onPress: () => void }) {
  const t = useText();
  return (
    <View style={styles.handle}>
      <TouchableImage
        accessibilityLabel={t('message_close')}
        imageResource={require('@assets/images/button_close.png')}
        imageStyle={styles.closeIcon}
        onPress={onPress}
        style={styles.close}
      />
    </View>
  );
}

/** Shown while the coupon's record has no image. Loads the record again, and then offers a retry. */
function MissingImage({ couponID }: { couponID: CouponId }) {
  const [isLoading, setIsLoading] = useState(true);
  useEffect(() => {
    if (isLoading)
      dispatchAndWait(createAction('myCoupon/prepareDetailData')({ couponID })).then(() => setIsLoading(false));
  }, [couponID, isLoading]);
  if (isLoading) return <ActivityIndicator color={theme.primaryIconColor} style={styles.waiting} />;
  return <TramexNoNetworkPage onPress={() => setIsLoading(true)} style={styles.waiting} />;
}

/**
 * Shows the image as wide as the sheet, also after a foldable phone was folded: a till cannot read a part of the code. The
 * coupon is already used, so a failed image can be loaded again.
 */
function CodeImageView({ item }: { item: string }) {
  const t = useText();
  const [size, setSize] = useState<{ width: number; height: number } | 'loading' | 'missing'>('loading');
  const isLoading = size === 'loading';
  useEffect(() => {
    let isCurrent = isLoading;
    if (isLoading) {
      Image.getSize(
        item,
        (width, height) => isCurrent && setSize({ width, height }),
        () => isCurrent && setSize('missing'),
      );
    }
    return () => {
      isCurrent = false;
    };
  }, [item, isLoading]);
  if (size === 'missing') return <TramexNoNetworkPage onPress={() => setSize('loading')} style={styles.waiting} />;
  if (size === 'loading') return <ActivityIndicator color={theme.primaryIconColor} style={styles.waiting} />;
  return (
    <View style={styles.content}>
      <CodeClock
        pattern={i18n.locale === 'en' ? 'dd MMM. yyyy' : 'yyyy年MM月dd日'}
        style={styles.clock}
        dateStyle={styles.clockText}
        timeStyle={styles.clockText}
      />
      <Image
        testID="codeImage"
        source={{ uri: item }}
        resizeMode="contain"
        style={[styles.code, { aspectRatio: size.height ? size.width / size.height : 1 }]}
      />
      <View style={styles.request}>
        <BaseText style={styles.requestText}>{t('campaign_show_coupon_to_staff')}</BaseText>
      </View>
    </View>
  );
}

const cornerRadius = scaleSize(13);

const styles = StyleSheet.create({
  screen: StyleSheet.absoluteFill,
  handle: {
    alignItems: 'flex-end',
    borderTopLeftRadius: cornerRadius,
    borderTopRightRadius: cornerRadius,
    backgroundColor: WHITE,
  },
  close: { width: scaleSize(44), height: scaleSize(44), alignItems: 'center', justifyContent: 'center' },
  closeIcon: { width: scaleSize(24), height: scaleSize(24) },
  waiting: { paddingVertical: scaleSize(80) },
  content: { alignItems: 'center', gap: scaleSize(20), paddingTop: scaleSize(20) },
  clock: { flexDirection: 'row', height: scaleSize(25), gap: theme.spacing[8] },
  clockText: { ...bold(18), color: FOREST },
  code: { width: deviceWidth - scaleSize(8), maxWidth: '100%' },
  request: {
    alignSelf: 'stretch',
    marginHorizontal: theme.spacing[12],
    padding: theme.spacing[12],
    borderRadius: theme.spacing[8],
    backgroundColor: BACKGROUND_WHITE,
  },
  requestText: { ...semiBold(14), textAlign: 'center', color: PRIMARY_BLACK },
});
