import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { CAMPAIGN_TYPE_COUPON, type CampaignType } from '@/campaigns/records/campaign';
import type { BrandBlock } from '@/campaigns/records/detail';
import { navigate, push } from '@/core/navigation';
import { createAction, dispatch, readState, useStore } from '@/core/store';
import { BrandTile } from '@/kit/BrandTile';
import { CustomButton } from '@/kit/Buttons';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { FOREST, GREY_FOR_LINE, WHITE, YELLOW_LIGHT } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { bold, theme } from '@/kit/look/theme';
import { MarkedTitle } from '@/kit/MarkedTitle';
import { useText } from '@/localisation/useText';

export type Brand = BrandBlock['allBrands'][number];

/** The logos of a coupon's partners. They overlap the lower edge of its pictures. */
export function BrandImage({ campaignType, allBrands }: { campaignType?: CampaignType; allBrands: Brand[] }) {
  const brands = allBrands.slice(0, 2);
  if (campaignType !== CAMPAIGN_TYPE_COUPON || !brands.length) return null;
  return (
    <View pointerEvents="box-none" style={styles.circles}>
      {brands.map(({ id, name, icon }) => (
        <TouchableOpacity
          key={id}
          accessibilityRole="button"
          accessibilityLabel={name}
          activeOpacity={0.8}
          onPress={() => push('BrandDetail', { id })}
          style={styles.circle}
        >
          <CustomFastImage source={{ uri: icon }} imageStyle={styles.circlePicture} />
        </TouchableOpacity>
      ))}
    </View>
  );
}

/** The partners of an earning campaign or a message. If there is only one, a button opens its stores. */
export function BrandInfoV2({ allBrands }: { allBrands: Brand[] }) {
  const t = useText();
  const singleBrand = allBrands.length === 1 ? allBrands[0] : undefined;
  const onlyId = singleBrand?.id;
  const hasStores = useStore(
    ({ discover }) => !!onlyId && discover.brandInfoRelatedId === onlyId && discover.brandInfoHasRelatedStores,
  );

  useFocusEffect(
    useCallback(() => {
      if (onlyId) dispatch(createAction('discover/getBrandRelatedStores')({ brandId: onlyId, isBrandInfo: true }));
    }, [onlyId]),
  );
  useEffect(
    () => () => {
      // The stored result may belong to another campaign by now.
      if (!onlyId || readState().discover.brandInfoRelatedId !== onlyId) return;
      dispatch(createAction('discover/updateState')({ brandInfoRelatedId: null, brandInfoHasRelatedStores: false }));
    },
    [onlyId],
  );

  const findStores = ({ id, name, description, icon }: Brand) => {
    dispatch(
      createAction('discover/updateState')({
        filterKeys: { brand: [id] },
        filterType: 'Brand',
        brand: { id, name, description: description ?? undefined, image: icon },
      }),
    );
    navigate('LocationFilterResult');
  };

  return (
    <View>
      <MarkedTitle text={t('discoverV2.relatedBrands')} style={styles.titleRow} textStyle={bold(18)} />
      <ScrollView
        horizontal
        nestedScrollEnabled
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.strip}
      >
        {allBrands.map(({ id, name, icon }) => (
          <BrandTile key={id} id={id} name={name} image={icon} size={scaleSize(95)} frameStyle={styles.frame} />
        ))}
      </ScrollView>
      {singleBrand && hasStores && (
        <CustomButton
          text="discoverV2.findStoreLocation"
          image={require('@assets/images/findLocation.png')}
          imageStyle={styles.pin}
          onPress={() => findStores(singleBrand)}
          extraContainer={styles.find}
          extraButtonTouchable={styles.findArea}
          extraButtonText={styles.findText}
        />
      )}
      <View style={styles.line} />
    </View>
  );
}

const circleSize = scaleSize(72);
const edge = scaleSize(3);
const side = theme.spacing[16];

const styles = StyleSheet.create({
  circles: {
    zIndex: 1,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: theme.spacing[12],
    marginTop: -circleSize / 2,
  },
  circle: {
    width: circleSize,
    height: circleSize,
    borderRadius: circleSize / 2,
    overflow: 'hidden',
    backgroundColor: YELLOW_LIGHT,
    borderWidth: edge,
    borderColor: WHITE,
  },
  circlePicture: { width: circleSize - 2 * edge, height: circleSize - 2 * edge },

  titleRow: { marginHorizontal: side, paddingVertical: theme.spacing[20] },
  strip: { gap: theme.spacing[12], paddingHorizontal: side },
  frame: { borderRadius: scaleSize(12), borderWidth: 1, borderColor: theme.greyBorder },
  find: { width: 'auto', marginTop: theme.spacing[16] },
  findArea: {
    gap: theme.spacing[8],
    paddingVertical: scaleSize(10),
    paddingHorizontal: theme.spacing[24],
    borderWidth: 1,
    borderColor: FOREST,
    backgroundColor: WHITE,
  },
  findText: { color: FOREST },
  pin: { width: scaleSize(18), height: scaleSize(18) },
  line: { height: 1, marginTop: theme.spacing[20], marginHorizontal: side, backgroundColor: GREY_FOR_LINE },
});
