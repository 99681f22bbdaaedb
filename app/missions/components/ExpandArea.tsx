import { Image, StyleSheet, View } from 'react-native';
import { GENERAL, PHOTO_TAKING } from '@/campaigns/records/campaign';
import { isPlural, numberWithCommas } from '@/core/numbers';
import { useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { GREY_FOR_LINE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { regular, semiBold, theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';
import { groupMissionType, type CountedItem } from '@/missions/records/earningTypes';

/** The rows of the breakdown. A recycling mission may count only one material. */
export const getItemList = (type?: string | null, onlyKind?: number | null): readonly CountedItem[] => {
  const items = groupMissionType[type ?? '']?.items ?? [];
  return type === PHOTO_TAKING && onlyKind ? items.filter(({ id }) => id === onlyKind) : items;
};

type ExpandAreaProps = { type?: string | null; totalItems: number; itemList: readonly CountedItem[] };

/** The breakdown of what the group has done so far. */
export function ExpandArea({ type, totalItems, itemList }: ExpandAreaProps) {
  const t = useText();
  const language = useStore((state) => state.settings.language);
  const composition = useStore((state) => state.missionList.groupTransactionComposition);
  const appearance = groupMissionType[type ?? GENERAL];
  const isRecycling = type === PHOTO_TAKING;
  const countOf = ({ id }: CountedItem) =>
    isRecycling ? composition.find((material) => material.id === id)?.value || 0 : totalItems;
  return (
    <View style={styles.area}>
      <View style={styles.summary}>
        <Image source={appearance?.icon} style={styles.typeIcon} />
        <View>
          <BaseText style={styles.title}>{appearance?.title && t(appearance.title)}</BaseText>
          <BaseText style={styles.total}>
            {`${numberWithCommas(totalItems)} ${t(isRecycling ? 'mission.item(s)' : 'mission.time(s)')}`}
          </BaseText>
        </View>
      </View>
      <View style={styles.line} />
      {itemList.map((item) => {
        const count = countOf(item);
        return (
          <View key={item.title} style={styles.item}>
            <View>
              <BaseText style={styles.name}>{t(item.title) + isPlural(language, !item.uncountable, count)}</BaseText>
              <BaseText style={styles.figure}>{count ? numberWithCommas(count) : '-'}</BaseText>
            </View>
            <Image source={item.image} resizeMode="contain" style={styles.itemPicture} />
          </View>
        );
      })}
    </View>
  );
}

const square = (size: number) => ({ width: scaleSize(size), height: scaleSize(size) });

const styles = StyleSheet.create({
  area: { alignSelf: 'stretch' },
  summary: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[12] },
  typeIcon: square(32),
  title: { ...regular(12), color: theme.description },
  total: { ...semiBold(16), color: theme.secondaryFontColor },
  line: { height: 1, marginTop: theme.spacing[12], backgroundColor: GREY_FOR_LINE },
  item: {
    height: scaleSize(56),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  name: { ...regular(12), color: theme.description },
  figure: { ...semiBold(14), color: theme.secondaryFontColor },
  itemPicture: square(36),
});
