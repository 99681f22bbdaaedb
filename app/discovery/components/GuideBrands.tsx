import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { logContentItem } from '@/core/analytics';
import { push } from '@/core/navigation';
import { openBrand } from '@/discovery/flows';
import type { GuideBrand, GuideType } from '@/discovery/records/guides';
import { BaseText } from '@/kit/BaseText';
import { CustomButton } from '@/kit/Buttons';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { FOREST } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { regular, theme } from '@/kit/look/theme';

const scrolledItems: Partial<Record<GuideType, string>> = {
  green_dining: 'green_dining_merchants_scoll',
  green_shopping: 'green_shopping_merchants_scoll',
  plant_milk: 'plant_milk_merchants_scoll',
};
const onScrollBeginDrag = (type: GuideType) =>
  logContentItem('user_scroll', scrolledItems[type] ?? 'barcode_scanning_merchants_scoll');

/** A horizontal list of partners in two rows. */
export function BrandArea({ type, list = [] }: { type: GuideType; list?: GuideBrand[][] }) {
  return (
    <ScrollView
      horizontal
      nestedScrollEnabled
      bounces={false}
      overScrollMode="never"
      showsHorizontalScrollIndicator={false}
      onScrollBeginDrag={() => onScrollBeginDrag(type)}
      style={styles.strip}
      contentContainerStyle={styles.columns}
    >
      {list.map((pair) => (
        <View key={pair[0].id} style={styles.column}>
          {pair.map((brand) => (
            <SingleBrand key={brand.id} brand={brand} />
          ))}
        </View>
      ))}
    </ScrollView>
  );
}

function SingleBrand({ brand: { id, name, image } }: { brand: GuideBrand }) {
  return (
    <TouchableOpacity accessibilityRole="button" activeOpacity={0.8} onPress={() => openBrand(id)} style={styles.brand}>
      <CustomFastImage source={{ uri: image }} containerStyle={styles.disc} imageStyle={styles.picture} />
      <BaseText numberOfLines={2} style={styles.name}>
        {name}
      </BaseText>
    </TouchableOpacity>
  );
}

/** A button to the campaign that lists all partners. No button shows if the build does not configure the campaign. */
export function BrandSeeDetailButton(props: { campaignId?: number; backgroundColor?: string }) {
  const { campaignId, backgroundColor } = props;
  return (
    <View style={[styles.foot, { backgroundColor }]}>
      {campaignId !== undefined && (
        <CustomButton
          text="scan_see_details"
          onPress={() => push('CampaignDetail', { campaignID: campaignId })}
          extraContainer={styles.button}
          extraButtonTouchable={styles.buttonArea}
          extraButtonText={styles.buttonText}
        />
      )}
    </View>
  );
}

export const brandStripWidth = scaleSize(343);
const discSize = scaleSize(54);

const styles = StyleSheet.create({
  strip: { width: brandStripWidth, height: scaleSize(200) },
  columns: { gap: theme.spacing[8], paddingLeft: theme.spacing[12], paddingRight: theme.spacing[4] },
  column: { width: scaleSize(68) },
  brand: { height: scaleSize(84), alignItems: 'center', marginTop: theme.spacing[16] },
  disc: {
    borderWidth: 1,
    borderRadius: discSize / 2,
    borderColor: theme.greyBorder,
    overflow: 'hidden',
    backgroundColor: theme.pageBackgroundColor,
  },
  picture: { width: discSize, height: discSize },
  name: { ...regular(10), marginTop: theme.spacing[4], textAlign: 'center', color: theme.secondaryFontColor },
  foot: { paddingTop: theme.spacing[20], paddingBottom: theme.spacing[24] },
  button: { width: scaleSize(310) },
  buttonArea: {
    height: scaleSize(30),
    paddingVertical: 0,
    borderWidth: 1,
    borderColor: FOREST,
    backgroundColor: 'transparent',
  },
  buttonText: { color: theme.secondaryButtonFontColor },
});
