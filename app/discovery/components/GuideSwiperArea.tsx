import { useEffect, useRef, useState, type ComponentRef } from 'react';
import { ActivityIndicator, Image, ScrollView, StyleSheet, View } from 'react-native';
import { logScreen } from '@/core/analytics';
import { productTypes } from '@/core/recyclables';
import { useStore } from '@/core/store';
import { BrandArea, BrandSeeDetailButton, brandStripWidth } from '@/discovery/components/GuideBrands';
import { TabLabel } from '@/discovery/components/TabLabel';
import { loadMissingGuides } from '@/discovery/flows';
import {
  PARTNER_CAMPAIGN,
  PARTNER_TYPE,
  type GuideEntry,
  type GuideImage,
  type GuideTab,
  type GuideType,
} from '@/discovery/records/guides';
import { BARCODE_SUBCATEGORY, RECYCLEABLE_SUBCATEGORY } from '@/discovery/records/materials';
import { BaseText } from '@/kit/BaseText';
import { TramexNoNetworkPage } from '@/kit/BlankPages';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { scaleSize } from '@/kit/look/sizes';
import { regular, theme } from '@/kit/look/theme';
import { MarkedTitle } from '@/kit/MarkedTitle';
import { useText } from '@/localisation/useText';
import { isBrowser } from '@/platform/phone';
import { scrolledByApp } from '@/platform/touch';

/** One page of a scan guide: its partners or recyclable items, then the instructions. */
export function GuideSwiperArea({ selectedGuideType, ...tab }: GuideTab & { selectedGuideType: GuideType }) {
  const { type } = tab;
  const isSelected = selectedGuideType === type;
  useEffect(() => {
    if (isSelected) logScreen(`guide/${type}/OCL_merchants`);
  }, [isSelected, type]);

  const entry = useStore(({ guidePreview: { guidesList } }) =>
    Array.isArray(guidesList) ? undefined : guidesList[type],
  );
  const isLoading = useStore((state) => state.guidePreview.isGuidesListLoading);
  const isMissing = useStore((state) => state.guidePreview.hasGuidesListFailed) && !entry;
  const areBrandsMissing = useStore(
    ({ guidePreview }) => guidePreview.hasGuidesBrandsFailed && !guidePreview.guideBrands.length,
  );
  const isBarcodeGuide = type === 'barcode';
  return (
    <View style={styles.page}>
      {isBarcodeGuide && !areBrandsMissing && <BarcodePartners {...tab} />}
      {isBarcodeGuide && <RecyclableItems ids={BARCODE_SUBCATEGORY} />}
      {type === 'photo_taking' && <RecyclableItems ids={RECYCLEABLE_SUBCATEGORY} />}
      {!isBarcodeGuide && type !== 'photo_taking' && <Partners {...tab} entry={entry} />}
      {isLoading && <ActivityIndicator color={theme.secondaryIconColor} style={styles.loading} />}
      {(isMissing || (isBarcodeGuide && areBrandsMissing)) && <TramexNoNetworkPage onPress={loadMissingGuides} />}
      {!isLoading && entry && (
        <>
          <Instruction title={entry.firstTitle} image={entry.firstImage} />
          <Instruction title={entry.secondTitle} image={entry.secondImage} />
        </>
      )}
    </View>
  );
}

function BarcodePartners({ type, partnerTitle, backgroundColor }: GuideTab) {
  const t = useText();
  const brands = useStore((state) => state.guidePreview.guideBrands);
  return (
    <View style={styles.card}>
      <BaseText style={styles.cardTitle}>{partnerTitle && t(partnerTitle)}</BaseText>
      <View style={{ backgroundColor }}>
        <BrandArea type={type} list={brands} />
      </View>
      <BrandSeeDetailButton campaignId={PARTNER_CAMPAIGN.barcode.partner} backgroundColor={backgroundColor} />
    </View>
  );
}

function RecyclableItems({ ids }: { ids: readonly number[] }) {
  const t = useText();
  return (
    <View style={styles.card}>
      <BaseText style={styles.cardTitle}>{t('recyclable_items')}</BaseText>
      <View style={styles.tiles}>
        {ids.map((id) => {
          const { image, title, guideTitle = title } = productTypes[id]!;
          return (
            <View key={id} style={styles.tile}>
              <View style={styles.tileBox}>
                <Image source={image} resizeMode="contain" style={styles.tilePicture} />
              </View>
              <BaseText style={styles.tileName}>{t(guideTitle)}</BaseText>
            </View>
          );
        })}
      </View>
    </View>
  );
}

/** The partners of a receipt guide, with a tab for each of `PARTNER_TYPE`. */
function Partners({ type, partnerTitle, backgroundColor, entry }: GuideTab & { entry?: GuideEntry }) {
  const t = useText();
  const [selected, setSelected] = useState(PARTNER_TYPE[0]);
  const pager = useRef<ComponentRef<typeof ScrollView>>(null);
  useEffect(() => pager.current?.scrollTo({ x: selected.id * brandStripWidth }), [selected]);
  return (
    <View style={styles.card}>
      <BaseText style={styles.cardTitle}>{partnerTitle && t(partnerTitle)}</BaseText>
      <View role="tablist" style={styles.partnerTabs}>
        {PARTNER_TYPE.map((partner) => (
          <TabLabel
            key={partner.type}
            text={t(partner.name)}
            isSelected={partner === selected}
            onPress={() => setSelected(partner)}
          />
        ))}
      </View>
      <ScrollView
        ref={pager}
        horizontal
        scrollEnabled={isBrowser}
        showsHorizontalScrollIndicator={false}
        style={[{ backgroundColor }, scrolledByApp]}
      >
        <BrandArea type={type} list={entry?.receiptPartner} />
        <BrandArea type={type} list={entry?.oclPartner} />
      </ScrollView>
      <BrandSeeDetailButton campaignId={PARTNER_CAMPAIGN[type][selected.type]} backgroundColor={backgroundColor} />
    </View>
  );
}

function Instruction({ title, image: { uri, width, height } }: { title?: string; image: GuideImage }) {
  const [ownRatio, setOwnRatio] = useState<number>();
  const ratio = width && height ? width / height : (ownRatio ?? defaultRatio);
  return (
    <>
      {!!title && <MarkedTitle text={title} style={styles.instructionTitle} />}
      {!!uri && (
        <CustomFastImage
          source={{ uri }}
          contentFit="contain"
          onLoad={(size) => setOwnRatio(size.width / size.height)}
          imageStyle={[styles.instruction, { aspectRatio: ratio }]}
        />
      )}
    </>
  );
}

/** The aspect ratio of a picture while its size is unknown. */
const defaultRatio = 16 / 9;

const corner = scaleSize(12);
const tileSize = scaleSize(90);

const styles = StyleSheet.create({
  page: { paddingHorizontal: theme.spacing[16], paddingBottom: theme.spacing[24] },
  card: {
    marginTop: theme.spacing[16],
    paddingTop: theme.spacing[16],
    borderRadius: corner,
    overflow: 'hidden',
    backgroundColor: theme.pageBackgroundColor,
  },
  cardTitle: {
    ...theme.P1,
    marginHorizontal: theme.spacing[16],
    marginBottom: theme.spacing[12],
    color: theme.primaryFontColor,
  },
  partnerTabs: { flexDirection: 'row' },
  tiles: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-start',
    gap: scaleSize(14),
    paddingHorizontal: theme.spacing[20],
    paddingBottom: theme.spacing[16],
  },
  tile: { width: tileSize, alignItems: 'center', gap: theme.spacing[4] },
  tileBox: {
    width: tileSize,
    height: tileSize,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: corner,
    borderColor: theme.greyBorder,
  },
  tilePicture: { width: scaleSize(84), height: scaleSize(65) },
  tileName: { ...regular(11), textAlign: 'center', color: theme.secondaryFontColor },
  loading: { marginTop: scaleSize(36) },
  instructionTitle: { marginTop: scaleSize(36), marginBottom: theme.spacing[16] },
  instruction: { width: '100%', marginBottom: theme.spacing[20], borderRadius: corner },
});
