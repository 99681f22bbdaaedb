import { Image, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { productTypes } from '@/core/recyclables';
import { BARCODE_SUBCATEGORY, materialName } from '@/discovery/records/materials';
import { BaseText } from '@/kit/BaseText';
import { CustomButtonWithDebounce } from '@/kit/Buttons';
import { FOREST, GREY_FOR_LINE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { i18n, type TextKey } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';

type KindStepProps = {
  chosen?: number;
  onChoose: (productType: number) => void;
  buttonText: TextKey;
  onNext: () => void;
};

/** The first step for a new product. It asks for the kind of product. */
export function KindStep({ chosen, onChoose, buttonText, onNext }: KindStepProps) {
  const t = useText();
  return (
    <View style={styles.step}>
      <ScrollView bounces={false} showsVerticalScrollIndicator={false}>
        <BaseText style={styles.text}>{t('barcode_select_the_product_type')}</BaseText>
        <View role="radiogroup" style={styles.tiles}>
          {BARCODE_SUBCATEGORY.map((id) => (
            <TouchableOpacity
              key={id}
              accessibilityRole="radio"
              aria-checked={id === chosen}
              activeOpacity={0.8}
              onPress={() => onChoose(id)}
              style={styles.tile}
            >
              <View style={[styles.square, id === chosen && styles.chosen]}>
                <Image source={productTypes[id]?.image} resizeMode="contain" style={styles.picture} />
              </View>
              <BaseText style={styles.name}>{materialName(id, i18n.locale)}</BaseText>
            </TouchableOpacity>
          ))}
        </View>
      </ScrollView>
      <CustomButtonWithDebounce text={buttonText} disabled={!chosen} onPress={onNext} />
    </View>
  );
}

const styles = StyleSheet.create({
  step: { flex: 1, justifyContent: 'space-between' },
  text: { ...theme.P3, marginBottom: theme.spacing[16], color: theme.description },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.spacing[16] },
  tile: { width: scaleSize(98), alignItems: 'center', gap: theme.spacing[8] },
  square: {
    width: scaleSize(98),
    height: scaleSize(98),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: scaleSize(1),
    borderRadius: scaleSize(12),
    borderColor: GREY_FOR_LINE,
  },
  chosen: { borderWidth: scaleSize(3), borderColor: FOREST },
  picture: { width: scaleSize(78), height: scaleSize(60) },
  name: { ...theme.S3, textAlign: 'center', color: theme.secondaryFontColor },
});
