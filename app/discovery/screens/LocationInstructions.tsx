import { useEffect, useState } from 'react';
import { Image, ImageBackground, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import type { ScreenProps } from '@/core/navigation';
import { CommonRecycledPicker } from '@/discovery/components/CommonRecycledPicker';
import { InstructionConfig, type InstructionItem, type StepPicture } from '@/discovery/records/instructions';
import {
  getInstructionSubCategories,
  materialName,
  RECYCLING_TIPS_ALL_SUBCATEGORIES,
  type SubcategoryOption,
} from '@/discovery/records/materials';
import { BaseText } from '@/kit/BaseText';
import { scaleSize } from '@/kit/look/sizes';
import { regular, semiBold, theme } from '@/kit/look/theme';
import { Page } from '@/kit/Page';
import { i18n } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';

const everyMaterial = () =>
  RECYCLING_TIPS_ALL_SUBCATEGORIES.map((row) => ({ ...row, name: materialName(row.id, i18n.locale) }));

/** An id from a link is a string. */
const getDefaultSelectedValue = (items: SubcategoryOption[], category?: number | string | null) =>
  (items.find(({ value }) => String(value) === String(category)) ?? items[0])?.value;

/** The recycling tips: how to recycle a material, and which items belong to it. */
export function LocationInstructions({ route }: ScreenProps<'LocationInstructions'>) {
  const { subCategories, category } = route.params ?? {};
  const t = useText();
  const items = getInstructionSubCategories(subCategories ?? everyMaterial());
  const [selected, setSelected] = useState(() => getDefaultSelectedValue(items, category));
  const entry = selected === undefined ? undefined : InstructionConfig[selected];
  return (
    <Page title={t('discover.discover_recycle_tips')} hasBottomInset={false}>
      <ScrollView contentContainerStyle={styles.content}>
        <BaseText role="heading" style={styles.heading}>
          {t('discover.discover_common_recycle_material')}
        </BaseText>
        <CommonRecycledPicker items={items} selected={selected} onValueChange={setSelected} />
        {entry && (
          // The key resets both lists to open when another material is selected.
          <View key={selected}>
            <BaseText role="heading" style={styles.heading}>
              {t('discover.discover_recycle_instruction')}
            </BaseText>
            <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.steps}>
              {entry.recycleInstructions.map((icon, index) => (
                <StepCard key={index} icon={icon} />
              ))}
            </ScrollView>
            <Recycled title={t('discover.discover_can_be_recycle')} items={entry.canBeRecycled} />
            {entry.canBeRecycled.some(({ hasStar }) => hasStar) && (
              <BaseText style={styles.remark}>{`*${t('discover.un_recycling_remark')}`}</BaseText>
            )}
            {entry.cantBeRecycled && (
              <Recycled title={t('discover.discover_can_not_be_recycle')} items={entry.cantBeRecycled} />
            )}
          </View>
        )}
      </ScrollView>
    </Page>
  );
}

/** The instructions exist only in English and in Traditional Chinese. */
const instructionLanguage = () => (i18n.locale === 'en' ? 'en' : 'zh-hk');

function StepCard({ icon }: { icon: StepPicture }) {
  return (
    <ImageBackground source={require('@assets/images/StepBackground.png')} style={styles.step}>
      <Image source={icon[instructionLanguage()]} style={styles.stepPicture} />
    </ImageBackground>
  );
}

const rotationTiming = { duration: 300, easing: Easing.linear };

function Recycled({ title, items }: { title: string; items: InstructionItem[] }) {
  const [isOpen, setIsOpen] = useState(true);
  const degrees = useSharedValue(90);
  useEffect(() => degrees.set(withTiming(isOpen ? 90 : 0, rotationTiming)), [isOpen, degrees]);
  const rotationStyle = useAnimatedStyle(() => ({ transform: [{ rotate: `${degrees.get()}deg` }] }));
  return (
    <>
      <Pressable role="button" aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={styles.sectionHeader}>
        <BaseText style={styles.sectionTitle}>{title}</BaseText>
        <Animated.Image source={require('@assets/images/arrow_next.png')} style={[styles.arrow, rotationStyle]} />
      </Pressable>
      {isOpen && (
        <View style={styles.card}>
          {items.map((item, index) => (
            <RecycledRow key={item.title.en} {...item} index={index} />
          ))}
        </View>
      )}
    </>
  );
}

function RecycledRow({ icon, title, desc, hasStar, index }: InstructionItem & { index: number }) {
  const language = instructionLanguage();
  return (
    <View style={[styles.row, index > 0 && styles.separated]}>
      {icon && <Image source={icon} style={styles.item} />}
      <View style={styles.texts}>
        <BaseText style={styles.name}>{title[language] + (hasStar ? '*' : '')}</BaseText>
        {!!desc[language] && <BaseText style={styles.description}>{desc[language]}</BaseText>}
      </View>
    </View>
  );
}

const side = theme.spacing[16];

const styles = StyleSheet.create({
  content: { paddingBottom: theme.navBarHeight },
  heading: { ...theme.H3, margin: side, marginTop: theme.spacing[24], color: theme.primaryFontColor },
  steps: { gap: theme.spacing[12], paddingHorizontal: scaleSize(30) },
  step: { width: scaleSize(296), height: scaleSize(258), alignItems: 'center', justifyContent: 'center' },
  stepPicture: { width: scaleSize(244), height: scaleSize(205) },
  sectionHeader: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: theme.spacing[20],
    marginHorizontal: side,
  },
  sectionTitle: { ...theme.H3, color: theme.primaryFontColor },
  arrow: { width: scaleSize(24), height: scaleSize(24) },
  card: {
    marginTop: scaleSize(15),
    marginHorizontal: side,
    paddingHorizontal: side,
    borderRadius: scaleSize(12),
    backgroundColor: theme.pageBackgroundColor,
    boxShadow: theme.shadow.card,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[12], paddingVertical: theme.spacing[12] },
  separated: { borderTopWidth: 1, borderColor: theme.greyBorder },
  item: { width: scaleSize(54), height: scaleSize(54) },
  texts: { flex: 1, gap: theme.spacing[4] },
  name: { ...semiBold(14), color: theme.secondaryFontColor },
  description: { ...regular(12), color: theme.description },
  remark: {
    ...regular(12),
    marginHorizontal: scaleSize(24),
    marginTop: theme.spacing[12],
    paddingBottom: theme.spacing[16],
    borderBottomWidth: 1,
    borderColor: theme.greyBorder,
    color: theme.description,
  },
});
