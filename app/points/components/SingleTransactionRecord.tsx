import { memo, useState } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { logContentItem } from '@/core/analytics';
import { getFormattedCarbon } from '@/core/carbon';
import { navigate } from '@/core/navigation';
import { enLocaleNumberFormatter } from '@/core/numbers';
import { BaseText } from '@/kit/BaseText';
import { ExpandArrow } from '@/kit/ExpandArrow';
import { BACKGROUND_GREY, GREY_FOR_LINE, WHITE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { bold, regular, semiBold, theme } from '@/kit/look/theme';
import type { TextKey } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';
import { getLogTitleAndIcon, getRecordStatusText, getStatusColor } from '@/points/records/recordRow';
import type { TransactionRecord } from '@/points/records/transactions';
import { RECORD_STATUS } from '@/points/records/transactionTypes';

/** A record of the member's history. A press shows its details. */
export const SingleTransactionRecord = memo(function SingleTransactionRecord({
  record,
}: {
  record: TransactionRecord;
}) {
  const t = useText();
  const [isOpen, setIsOpen] = useState(false);
  const { title, icon } = getLogTitleAndIcon(record);
  const toggle = () => {
    logContentItem('user_click', 'my_lf_points_transaction_expand');
    setIsOpen(!isOpen);
  };
  return (
    <View style={styles.record}>
      <TouchableOpacity
        activeOpacity={0.8}
        disabled={!record.dropDown}
        {...(record.dropDown && { accessibilityRole: 'button', 'aria-expanded': isOpen })}
        onPress={toggle}
        style={[styles.card, isOpen && styles.openCard]}
      >
        <View style={[styles.bar, { backgroundColor: getStatusColor(record.status) }]} />
        <View style={styles.content}>
          <View style={styles.row}>
            {icon !== undefined && <Image source={icon} style={styles.icon} />}
            <View style={styles.names}>
              <BaseText style={styles.title}>{title && t(title as TextKey)}</BaseText>
              <BaseText style={styles.time}>{record.time}</BaseText>
            </View>
            <View>
              <Amounts {...record} />
              <StatusChip record={record} />
            </View>
          </View>
          {record.dropDown && <ExpandArrow isOpen={isOpen} style={styles.arrow} />}
        </View>
      </TouchableOpacity>
      {isOpen && <Details record={record} />}
    </View>
  );
});

const signOf = (value: number) => (value > 0 ? '+' : '-');

function Amounts({ points, carbon, coupon }: Pick<TransactionRecord, 'points' | 'carbon' | 'coupon'>) {
  const t = useText();
  const saved = carbon ? getFormattedCarbon(Math.abs(carbon)) : undefined;
  return (
    <View style={styles.amounts}>
      {!!points && (
        <View style={styles.amount}>
          <BaseText style={styles.figure}>{signOf(points)}</BaseText>
          <Image source={require('@assets/images/carbonCouponPointIcon.png')} style={styles.unitIcon} />
          <BaseText style={styles.figure}>{enLocaleNumberFormatter(Math.abs(points))}</BaseText>
        </View>
      )}
      {!!carbon && saved && (
        <View style={styles.amount}>
          <BaseText style={[styles.figure, styles.carbon]}>{signOf(carbon)}</BaseText>
          <Image source={require('@assets/images/carbonSavingIcon.png')} style={styles.unitIcon} />
          <BaseText style={[styles.figure, styles.carbon]}>{`${saved.value}${saved.unit}`}</BaseText>
        </View>
      )}
      {!!coupon && (
        <BaseText style={styles.figure}>
          {`${signOf(coupon)} ${enLocaleNumberFormatter(Math.abs(coupon))} ${t('lf_points_coupons')}`}
        </BaseText>
      )}
    </View>
  );
}

/**
 * The status of a record. An approved record shows it only if it has no amounts, which does not happen in the history:
 * there `points` is always set, to `NaN` if the server sends none.
 */
function StatusChip({ record }: { record: TransactionRecord }) {
  const { status, points, carbon, coupon } = record;
  const hasAmounts = [points, carbon, coupon].some((amount) => amount != null);
  if (!status || (status === RECORD_STATUS.approved && hasAmounts)) return null;
  return (
    <View style={styles.chip}>
      {status !== RECORD_STATUS.approved && <View style={[styles.dot, { backgroundColor: getStatusColor(status) }]} />}
      <BaseText style={styles.status}>{getRecordStatusText(record)}</BaseText>
    </View>
  );
}

function Details({ record }: { record: TransactionRecord }) {
  const t = useText();
  const { belowLine, image, rejectedReason, recalledReason, status } = record;
  const viewImage = (recordImage: string) => {
    logContentItem('user_click', 'my_lf_points_view_image_button');
    navigate('TransactionRecordViewImage', { recordImage });
  };
  return (
    <View style={styles.details}>
      {belowLine.map(({ title, content }, index) => (
        <BaseText key={index} style={styles.line}>
          {`${t(title as TextKey)} ${content}`}
        </BaseText>
      ))}
      {!!image && (
        <BaseText style={styles.line}>
          {`${t('lf_points_submission')} `}
          <BaseText accessibilityRole="link" onPress={() => viewImage(image)} style={styles.link}>
            {t('lf_points_view_image')}
          </BaseText>
        </BaseText>
      )}
      {!!rejectedReason && (
        <Reason
          text={`${t('lf_points_rejection_reason')} ${rejectedReason}`}
          note={t('lf_points_rejection_reason_content')}
        />
      )}
      {!!recalledReason && status !== RECORD_STATUS.approved && (
        <Reason
          text={`${t('lf_points_recalled_reason')} ${recalledReason}`}
          note={t('lf_points_recalled_reason_content')}
        />
      )}
    </View>
  );
}

function Reason({ text, note }: { text: string; note: string }) {
  return (
    <>
      <View style={styles.rule} />
      <BaseText style={styles.line}>{text}</BaseText>
      <BaseText style={styles.note}>{note}</BaseText>
    </>
  );
}

const radius = scaleSize(12);

const styles = StyleSheet.create({
  record: { paddingHorizontal: theme.spacing[16], paddingBottom: theme.spacing[12], backgroundColor: WHITE },
  card: {
    zIndex: 1,
    flexDirection: 'row',
    borderRadius: radius,
    overflow: 'hidden',
    backgroundColor: WHITE,
    boxShadow: theme.shadow.card,
  },
  openCard: { boxShadow: theme.shadow.floating },
  bar: { width: theme.spacing[4] },
  content: { flex: 1, padding: theme.spacing[12] },
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[8] },
  icon: { width: scaleSize(24), height: scaleSize(24) },
  names: { flex: 1, gap: theme.spacing[4] },
  title: { ...theme.P2, color: theme.secondaryFontColor },
  time: { ...regular(11), color: theme.description },
  arrow: { alignSelf: 'center', marginBottom: scaleSize(-6) },

  amounts: { alignItems: 'flex-end', gap: theme.spacing[4] },
  amount: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[4] },
  unitIcon: { width: scaleSize(16), height: scaleSize(16) },
  figure: { ...bold(14), color: theme.pointsColor },
  carbon: { color: theme.carbonColor },
  chip: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: theme.spacing[4] },
  dot: { width: scaleSize(6), height: scaleSize(6), borderRadius: scaleSize(3) },
  status: { ...semiBold(12), color: theme.secondaryFontColor },

  // The top of the details lies behind the card, whose rounded corners would otherwise leave gaps.
  details: {
    gap: theme.spacing[8],
    marginTop: -radius,
    paddingTop: radius + theme.spacing[12],
    paddingBottom: theme.spacing[12],
    paddingHorizontal: theme.spacing[16],
    borderBottomLeftRadius: radius,
    borderBottomRightRadius: radius,
    backgroundColor: BACKGROUND_GREY,
  },
  line: { ...regular(12), lineHeight: scaleSize(17), color: theme.recordBelowContent },
  link: { ...semiBold(12), textDecorationLine: 'underline', color: theme.buttonWithoutBorderColor },
  rule: { height: 1, backgroundColor: GREY_FOR_LINE },
  note: { ...regular(11), lineHeight: scaleSize(15), color: theme.description },
});
