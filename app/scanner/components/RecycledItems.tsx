import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { logContentItem } from '@/core/analytics';
import { useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { ClickableText } from '@/kit/Buttons';
import { WHITE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { bold, theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';
import { RecycledItem, type CountedItem } from '@/scanner/components/RecycledItem';
import { countPieces, getMaxPieces } from '@/scanner/flows/photoPreview';

type RecycledItemsProps = {
  items: CountedItem[];
  onChange: (items: CountedItem[]) => void;
  isOpen: boolean;
  onSubmit: () => void;
};

/** The panel in which the member counts the items on the photo, and submits them. */
export function RecycledItems({ items, onChange, isOpen, onSubmit }: RecycledItemsProps) {
  const t = useText();
  const maxPieces = useStore(getMaxPieces);
  // The server would refuse a record before the collection point of this photo is known.
  const isSearching = useStore((state) => state.photoTakingPreview.getStoreStatus === 'STATUS_LOADING');
  const total = countPieces(items);
  // The button stays enabled after a failed search, because a press repeats the search.
  const isDisabled = total === 0 || isSearching || (maxPieces !== undefined && total > maxPieces);

  const reset = () => {
    logContentItem('user_click', 'recycling_reset');
    onChange(items.map((item) => ({ ...item, itemCount: 0 })));
  };
  return (
    <View style={styles.panel}>
      <View style={styles.handle} />
      <View style={styles.row}>
        <BaseText role="heading" style={styles.title}>
          {t('discover.photo_preview_title')}
        </BaseText>
        {isOpen && (
          <ClickableText
            clickable
            text={t('discover.photo_preview_reset')}
            textStyle={styles.reset}
            hitSlop={theme.spacing[12]}
            onPress={reset}
          />
        )}
      </View>
      <BaseText style={styles.text}>{t('discover.photo_preview_subtitle')}</BaseText>
      <View style={styles.tiles}>
        {items.map((item) => (
          <RecycledItem
            key={item.value}
            item={item}
            onChange={(itemCount) =>
              onChange(items.map((other) => (other.value === item.value ? { ...item, itemCount } : other)))
            }
          />
        ))}
      </View>
      <BaseText style={styles.limit}>
        {maxPieces !== undefined && t('discover.photo_preview_max_number', { count: maxPieces })}
      </BaseText>
      <TouchableOpacity
        accessibilityRole="button"
        activeOpacity={0.8}
        disabled={isDisabled}
        onPress={onSubmit}
        style={[styles.submit, isDisabled && styles.disabled]}
      >
        <BaseText style={[styles.submitText, isDisabled && styles.disabledText]}>
          {t('discover.photo_preview_submit')}
        </BaseText>
        <View style={styles.total}>
          <BaseText style={styles.totalText}>{total}</BaseText>
        </View>
      </TouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { paddingTop: theme.spacing[20], paddingHorizontal: theme.spacing[16] },
  handle: {
    position: 'absolute',
    top: theme.spacing[8],
    alignSelf: 'center',
    width: scaleSize(39),
    height: scaleSize(5),
    borderRadius: scaleSize(3),
    backgroundColor: theme.separateColor,
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { ...theme.H3, color: theme.primaryFontColor },
  reset: { ...theme.P2, color: theme.buttonWithoutBorderColor },
  text: { ...theme.P3, marginTop: theme.spacing[8], color: theme.description },
  tiles: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: theme.spacing[16],
    marginTop: theme.spacing[16],
  },
  // Keeps the line's height before the limit is known, so that the button does not move.
  limit: {
    ...theme.S3,
    minHeight: theme.S3.lineHeight,
    marginTop: theme.spacing[16],
    textAlign: 'center',
    color: theme.description,
  },
  submit: {
    width: scaleSize(327),
    height: scaleSize(48),
    alignItems: 'center',
    alignSelf: 'center',
    justifyContent: 'center',
    marginTop: theme.spacing[12],
    borderRadius: scaleSize(24),
    backgroundColor: theme.primaryButtonColor,
  },
  disabled: { backgroundColor: theme.primaryButtonColorDisabled },
  submitText: { ...theme.P1, color: theme.primaryButtonFontColor },
  disabledText: { color: theme.primaryButtonFontColorDisabled },
  total: {
    position: 'absolute',
    right: scaleSize(7),
    width: scaleSize(34),
    height: scaleSize(34),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleSize(17),
    backgroundColor: WHITE,
  },
  totalText: { ...bold(14), color: theme.primaryFontColor },
});
