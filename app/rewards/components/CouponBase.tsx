import { StyleSheet, View } from 'react-native';
import { BaseText } from '@/kit/BaseText';
import { CustomButton } from '@/kit/Buttons';
import { Dash } from '@/kit/Dash';
import { ImageSwiper } from '@/kit/ImageSwiper';
import { GREY_IS_BROWN_TWO, PRIMARY_GREEN, WHITE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { bold, medium, regular, semiBold, theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';
import { openUrl } from '@/platform/links';
import { CodeClock, LiveQrCode } from '@/rewards/components/LiveCode';
import { QrCode } from '@/rewards/components/QrCode';
import {
  COUPON_FORMAT_COUPON_CODE,
  COUPON_FORMAT_COUPON_QR_CODE,
  COUPON_FORMAT_STORE_CODE,
  type CouponDetailData,
} from '@/rewards/records';

type Base = CouponDetailData['base'];

/** The coupon, drawn as a ticket. Some formats show the code for the shop only after the coupon was used. */
export function CouponBase(coupon: Base) {
  return (
    <View style={styles.ticket}>
      <CouponImageSwiper images={coupon.images} />
      <View style={styles.titleBlock}>
        <BaseText role="heading" numberOfLines={3} style={styles.name}>
          {coupon.name}
        </BaseText>
        <StateLine {...coupon} />
      </View>
      <CodeArea {...coupon} />
    </View>
  );
}

export function CouponImageSwiper({ images }: { images: string[] }) {
  return (
    <ImageSwiper
      images={images}
      specialWidth={pictureSize.width}
      disabled
      wrapperStyle={styles.pictures}
      imageStyle={pictureSize}
    />
  );
}

function StateLine({ isUsed, isExpired, displayDate }: Base) {
  const t = useText();
  if (isUsed || isExpired) {
    return (
      <BaseText style={[styles.tag, { backgroundColor: isUsed ? 'rgb(254,141,141)' : 'rgb(252,141,87)' }]}>
        {t(isUsed ? 'coupon.used' : 'coupon.expired')}
      </BaseText>
    );
  }
  return displayDate ? <BaseText style={styles.date}>{displayDate}</BaseText> : null;
}

function CodeArea(coupon: Base) {
  const { format, usedAt, isUsed, code, serialNumber } = coupon;
  if (!isUsed && format === COUPON_FORMAT_STORE_CODE) return <CodeRow code={serialNumber} />;
  if (!isUsed && usedAt && format === COUPON_FORMAT_COUPON_CODE) return <CodeRow code={code ?? ''} />;
  if (!isUsed && usedAt && format === COUPON_FORMAT_COUPON_QR_CODE) return <QrBlock {...coupon} />;
  return <View style={styles.end} />;
}

/** If the code is a link, shows a button that opens the page where the coupon is redeemed. */
function CodeRow({ code }: { code: string }) {
  const isLink = code.includes('://');
  return (
    <>
      <Perforation />
      <View style={[styles.codeRow, isLink && styles.linkRow]}>
        {isLink ? (
          <CustomButton
            text="campaignDetail.coupon_redeem"
            onPress={() => void openUrl(code).catch(() => undefined)}
            extraContainer={styles.redeem}
            extraButtonTouchable={styles.redeemArea}
            extraButtonText={styles.redeemText}
          />
        ) : (
          <BaseText selectable style={styles.code}>
            {code}
          </BaseText>
        )}
      </View>
    </>
  );
}

function QrBlock({ code, serialNumber }: Base) {
  return (
    <>
      <Perforation />
      <View style={styles.qrBlock}>
        <CodeClock style={styles.clock} dateStyle={styles.clockDate} timeStyle={styles.clockTime} />
        {code ? (
          <QrCode value={code} size={codeSize} />
        ) : (
          <LiveQrCode payload={{ couponSerialNumber: serialNumber }} size={codeSize} />
        )}
        <BaseText selectable style={styles.qrText}>
          {code}
        </BaseText>
      </View>
    </>
  );
}

/** The tear line of the ticket: a dashed line between two notches. */
function Perforation() {
  return (
    <View style={styles.perforation}>
      <View style={[styles.notch, styles.leftNotch]} />
      <Dash dashContainerStyle={styles.dash} />
      <View style={[styles.notch, styles.rightNotch]} />
    </View>
  );
}

const pictureSize = { width: scaleSize(351), height: scaleSize(234) };
const codeSize = scaleSize(181);
const radius = scaleSize(12);
const notchSize = scaleSize(18);

const styles = StyleSheet.create({
  ticket: {
    width: pictureSize.width,
    alignSelf: 'center',
    marginTop: theme.spacing[12],
    borderRadius: radius,
    backgroundColor: WHITE,
    boxShadow: '0px 2px 10px rgba(2, 67, 44, 0.16)',
  },
  pictures: { ...pictureSize, borderTopLeftRadius: radius, borderTopRightRadius: radius, overflow: 'hidden' },
  titleBlock: {
    alignItems: 'center',
    gap: scaleSize(6),
    paddingTop: scaleSize(14),
    paddingBottom: theme.spacing[20],
    paddingHorizontal: theme.spacing[20],
  },
  name: { ...theme.H3, textAlign: 'center', color: theme.primaryFontColor },
  date: { ...theme.P3, color: theme.description },
  tag: {
    ...semiBold(12),
    paddingVertical: scaleSize(3),
    paddingHorizontal: theme.spacing[8],
    borderRadius: scaleSize(4),
    overflow: 'hidden',
    color: WHITE,
  },
  end: { height: scaleSize(17) },

  perforation: { height: notchSize, justifyContent: 'center', marginVertical: -notchSize / 2, overflow: 'hidden' },
  dash: { marginHorizontal: theme.spacing[16] },
  notch: {
    position: 'absolute',
    width: notchSize,
    height: notchSize,
    borderRadius: notchSize / 2,
    backgroundColor: theme.pageBackgroundColor,
    boxShadow: 'inset 0px 1px 4px rgba(2, 67, 44, 0.2)',
  },
  leftNotch: { left: -notchSize / 2 },
  rightNotch: { right: -notchSize / 2 },

  codeRow: { height: scaleSize(92), alignItems: 'center', justifyContent: 'center', padding: theme.spacing[20] },
  linkRow: { height: scaleSize(105) },
  code: { ...bold(20), textAlign: 'center', color: GREY_IS_BROWN_TWO },
  redeem: { width: scaleSize(311) },
  redeemArea: { height: scaleSize(48), paddingVertical: 0, backgroundColor: PRIMARY_GREEN },
  redeemText: { ...semiBold(16), textAlign: 'center', color: WHITE },

  qrBlock: { height: scaleSize(335), alignItems: 'center', justifyContent: 'space-evenly' },
  clock: { flexDirection: 'row', gap: scaleSize(15) },
  clockDate: { ...regular(20), color: theme.secondaryFontColor },
  clockTime: { ...bold(20), color: theme.primaryFontColor },
  qrText: { ...medium(14), letterSpacing: 1.5, color: theme.secondaryFontColor },
});
