import { useState } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { formatRecyclableItems } from '@/core/carbon';
import { navigate } from '@/core/navigation';
import { isPlural } from '@/core/numbers';
import { productTypeList } from '@/core/recyclables';
import { useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { ExpandArrow } from '@/kit/ExpandArrow';
import { DARK_GREY_1 } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { regular, theme } from '@/kit/look/theme';
import type { TextKey } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';
import { EnvironmentImpacts, ImpactsTitle, TotalCarbonSaved } from '@/points/components/CarbonImpacts';

const greenMealTitles: TextKey[] = ['community_overview_vegetarian_meal', 'community_overview_plant_milk'];

/** The totals of all members of the community: carbon savings, recycled items and green meals. */
export function CommunityTotalCarbonSavings() {
  const t = useText();
  const language = useStore((state) => state.settings.language);
  const totals = useStore((state) => state.community);
  const [isOpen, setIsOpen] = useState(true);
  return (
    <View>
      <View style={styles.card}>
        <BaseText style={styles.title}>{t('total_carbon_savings')}</BaseText>
        <TotalCarbonSaved allowLargeNumber totalCarbonSaved={totals.totalCarbonSaved ?? undefined} />
        <ImpactsTitle onPress={() => navigate('TramexOnBoarding')} />
        <EnvironmentImpacts totalCarbonSaved={totals.totalCarbonSaved ?? undefined} language={language} />
        {isOpen && (
          <View style={styles.breakdown}>
            <TotalRecyclables
              image={require('@assets/images/community/recycling.png')}
              title="community_total_recyclables"
              count={totals.totalRecyclables}
              unit="community_items"
            />
            {productTypeList.map(({ title }, index) => (
              <RecyclableItem
                key={title}
                title={title}
                titlePlural
                count={totals.recyclableItems[index].value}
                unit="community_items"
              />
            ))}
            <TotalRecyclables
              image={require('@assets/images/community/greenMeals.png')}
              title="community_total_green_meals"
              count={totals.totalGreenMeals}
              unit="community_times"
            />
            {greenMealTitles.map((title, index) => (
              <RecyclableItem key={title} title={title} count={totals.greenMeals[index].value} unit="community_times" />
            ))}
          </View>
        )}
      </View>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={t('community_total_recyclables')}
        aria-expanded={isOpen}
        onPress={() => setIsOpen(!isOpen)}
        style={styles.toggle}
      >
        <ExpandArrow isOpen={isOpen} size={20} />
      </TouchableOpacity>
    </View>
  );
}

type CountProps = { title: TextKey; count: number | null; unit: TextKey };

/** For example "12k items". A dash stands for no items. */
function useCount({ count, unit }: CountProps) {
  const t = useText();
  const language = useStore((state) => state.settings.language);
  return `${formatRecyclableItems(count) || '-'} ${t(unit)}${isPlural(language, true, count ?? 0)}`;
}

function TotalRecyclables({ image, ...props }: CountProps & { image: number }) {
  const t = useText();
  return (
    <View style={styles.total}>
      <Image source={image} style={styles.picture} />
      <BaseText style={styles.totalTitle}>{t(props.title)}</BaseText>
      <BaseText style={styles.totalCount}>{useCount(props)}</BaseText>
    </View>
  );
}

function RecyclableItem({ titlePlural = false, ...props }: CountProps & { titlePlural?: boolean }) {
  const t = useText();
  const language = useStore((state) => state.settings.language);
  return (
    <View style={styles.item}>
      <BaseText style={styles.itemTitle}>
        {`- ${t(props.title)}${isPlural(language, titlePlural, props.count ?? 0)}`}
      </BaseText>
      <BaseText style={styles.itemCount}>{useCount(props)}</BaseText>
    </View>
  );
}

const itemText = { ...regular(12), lineHeight: scaleSize(16), color: DARK_GREY_1 };

const styles = StyleSheet.create({
  card: {
    gap: theme.spacing[8],
    marginHorizontal: theme.spacing[16],
    padding: theme.spacing[16],
    borderRadius: scaleSize(12),
    backgroundColor: theme.primaryBackgroundColor,
    boxShadow: theme.shadow.card,
  },
  title: { ...theme.P2, textAlign: 'center', color: theme.secondaryFontColor },
  breakdown: { gap: theme.spacing[8], borderTopWidth: 1, borderColor: theme.greyBorder },
  total: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[8], marginTop: theme.spacing[8] },
  picture: { width: scaleSize(24), height: scaleSize(24) },
  totalTitle: { flex: 1, ...theme.P1, color: theme.primaryFontColor },
  totalCount: { ...theme.P1, color: theme.primaryFontColor },
  item: { flexDirection: 'row', justifyContent: 'space-between', paddingLeft: scaleSize(32) },
  itemTitle: { flex: 1, ...itemText },
  itemCount: itemText,
  toggle: { alignSelf: 'center', padding: theme.spacing[8] },
});
