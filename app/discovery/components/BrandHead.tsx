import { Image, StyleSheet, View } from 'react-native';
import { logContentItem } from '@/core/analytics';
import { openOutside } from '@/core/links';
import { useStore } from '@/core/store';
import { OutlinedIconButton } from '@/discovery/components/OutlinedIconButton';
import { searchBrand } from '@/discovery/flows';
import type { DiscoverBrand } from '@/discovery/records/storeItems';
import { Activities, BrandActivityType } from '@/discovery/records/stores';
import { BaseText } from '@/kit/BaseText';
import { CollapsibleContent } from '@/kit/CollapsibleContent';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { WHITE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { regular, theme } from '@/kit/look/theme';
import { CustomMarkDown } from '@/kit/Markdown';
import { useText } from '@/localisation/useText';

/** A partner's pictures, description, tags and activities. Without `brand`, empty pictures reserve the space. */
export function BrandHead({ brand }: { brand?: DiscoverBrand }) {
  return (
    <>
      <CustomFastImage source={{ uri: brand?.coverPhoto }} contentFit="contain" imageStyle={styles.cover} />
      <View
        // The logo is the only place where the page shows the partner's name.
        accessible={!!brand?.name}
        accessibilityRole={brand?.name ? 'header' : undefined}
        accessibilityLabel={brand?.name ?? undefined}
        style={styles.logoCard}
      >
        <CustomFastImage source={{ uri: brand?.image }} contentFit="contain" imageStyle={styles.logo} />
      </View>
      <View style={styles.texts}>
        {!!brand?.description && <Description text={brand.description} />}
        {!!brand?.tag.length && (
          <View style={styles.tags}>
            {brand.tag.map((tag, index) => (
              <BaseText key={index} style={styles.tag}>
                {tag}
              </BaseText>
            ))}
          </View>
        )}
        {!!brand?.activityType.length && <BrandType types={brand.activityType} />}
        {brand && <BrandVisit brand={brand} />}
      </View>
    </>
  );
}

/** A long description starts collapsed. */
function Description({ text }: { text: string }) {
  const t = useText();
  return (
    <View>
      <CollapsibleContent
        canCollapseAgain
        minHeightToCollapse={scaleSize(80)}
        fadeHeight={scaleSize(50)}
        moreText={t('campaignDetail.readMore')}
        onExpand={() => logContentItem('user_click', 'brand_detail_page_description_expand')}
      >
        <CustomMarkDown>{text}</CustomMarkDown>
      </CollapsibleContent>
    </View>
  );
}

function BrandType({ types }: { types: BrandActivityType[] }) {
  const t = useText();
  return (
    <View style={styles.activities}>
      <View style={styles.activityRows}>
        {types.map((type) => (
          <View key={type} style={styles.activity}>
            <View style={styles.divider} />
            <Image source={Activities[BrandActivityType[type]].image} style={styles.activityIcon} />
            <BaseText style={styles.activityText}>{t(`discoverV2.${BrandActivityType[type]}`)}</BaseText>
          </View>
        ))}
      </View>
    </View>
  );
}

/** Buttons to the partner's own website and to its stores, if it has them. */
function BrandVisit({ brand }: { brand: DiscoverBrand }) {
  const { id, pageLink } = brand;
  const hasStores = useStore(({ discover }) => discover.brandRelatedId === id && discover.brandHasRelatedStores);
  const visit = () => {
    logContentItem('user_click', 'brand_detail_page_visit');
    if (pageLink) openOutside(pageLink);
  };
  return (
    <View style={styles.buttons}>
      {!!pageLink && (
        <OutlinedIconButton
          text="discoverV2.visit"
          image={require('@assets/images/discoverStore/visit.png')}
          onPress={visit}
        />
      )}
      {hasStores && (
        <OutlinedIconButton
          text="discoverV2.findStoreLocation"
          image={require('@assets/images/findLocation.png')}
          onPress={() => searchBrand(brand)}
        />
      )}
    </View>
  );
}

const logoSize = { width: scaleSize(106), height: scaleSize(102) };

const styles = StyleSheet.create({
  cover: { width: scaleSize(375), height: scaleSize(250) },
  logoCard: {
    alignSelf: 'center',
    marginTop: scaleSize(-63),
    borderRadius: scaleSize(5),
    overflow: 'hidden',
    backgroundColor: WHITE,
    boxShadow: theme.shadow.card,
  },
  logo: logoSize,
  texts: { gap: theme.spacing[20], padding: theme.spacing[20], paddingBottom: 0 },

  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.spacing[8] },
  tag: {
    paddingVertical: theme.spacing[4],
    paddingHorizontal: theme.spacing[8],
    borderWidth: 1,
    borderRadius: scaleSize(4),
    borderColor: theme.separateColor,
    ...regular(12),
    color: theme.descriptionSecondary,
  },
  // Each activity has a divider on its left. The negative margin clips the first one of each row.
  activities: { overflow: 'hidden' },
  activityRows: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: theme.spacing[12],
    marginLeft: -(1 + 2 * theme.spacing[8]),
  },
  activity: { flexDirection: 'row', alignItems: 'center' },
  activityIcon: { width: scaleSize(16), height: scaleSize(16), marginRight: theme.spacing[4] },
  activityText: { ...regular(12), color: theme.secondaryFontColor },
  divider: { width: 1, height: scaleSize(14), marginHorizontal: theme.spacing[8], backgroundColor: theme.dash },

  // Reserves the height of the button to the stores, which may appear later.
  buttons: { flexDirection: 'row', gap: theme.spacing[12], minHeight: scaleSize(34) },
});
