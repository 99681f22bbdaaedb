import { useState, type ComponentProps, type ReactNode } from 'react';
import { Keyboard, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import {
  allowOnlyNumberAndCharacter,
  isVolumeValid,
  otherBrand,
  type Draft,
  type getRegisteredDetails,
} from '@/barcode/records/newBarcode';
import type { BarcodeBrand } from '@/barcode/records/products';
import { allowOnlyNumber } from '@/core/numbers';
import { volumeSuffixList } from '@/core/recyclables';
import { BaseText, BaseTextInput } from '@/kit/BaseText';
import { CustomButtonWithDebounce } from '@/kit/Buttons';
import { DropDownPicker } from '@/kit/DropDownPicker';
import { LIGHT_GREY_BF, SUNSET } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { regular, theme } from '@/kit/look/theme';
import type { TextKey } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';

type DetailStepProps = {
  draft: Draft;
  onChange: (fields: Draft) => void;
  /** The details that the product database has. The form does not ask for them. */
  registered: ReturnType<typeof getRegisteredDetails>;
  brands: BarcodeBrand[];
  isEnglish: boolean;
  haveReward: boolean;
  finishText: TextKey;
  onFinish: () => void;
};

/** The second step for a new product. It asks for the details that the product database does not have. */
export function DetailStep(props: DetailStepProps) {
  const { draft, onChange, registered, brands, isEnglish, haveReward, finishText, onFinish } = props;
  const t = useText();
  const [openList, setOpenList] = useState<'brand' | 'unit'>();
  const [hasVolumeError, setHasVolumeError] = useState(false);

  const closeLists = () => setOpenList(undefined);
  const nameField = isEnglish ? 'productNameEn' : 'productNameZh';
  const hasBrand = !!registered.brand || (draft.brand === otherBrand ? !!draft.brandName : !!draft.brand);
  const hasName = !!registered.productName || !!draft[nameField];
  const hasVolume = !!registered.volume || (!!draft.volume && !!draft.volumeSuffix);
  const finish = () => {
    const isValid = !!registered.volume || isVolumeValid(draft.volume, draft.volumeSuffix);
    setHasVolumeError(!isValid);
    if (isValid) onFinish();
  };
  const input = { onFocus: closeLists, autoCapitalize: 'characters' } as const;
  return (
    <View style={styles.step}>
      <BaseText style={styles.text}>
        {t(`barcode_barcode_add_new_material_description_${haveReward ? 'with' : 'without'}_reward`)}
      </BaseText>
      <ScrollView
        automaticallyAdjustKeyboardInsets
        bounces={false}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
      >
        <Pressable
          accessible={false}
          onPress={() => {
            Keyboard.dismiss();
            closeLists();
          }}
          // Makes room to scroll the whole open list into view.
          style={[styles.fields, !!openList && styles.spaceForList]}
        >
          {!registered.brand && (
            <Section title="barcode_brand_name" isRaised={openList === 'brand'}>
              <DropDownPicker
                filterable
                open={openList === 'brand'}
                setOpen={(isOpen) => setOpenList(isOpen ? 'brand' : undefined)}
                items={brands}
                value={draft.brand}
                setValue={(brand) => onChange({ brand })}
                placeholder={t('barcode_brand_name_placeholder_first')}
                extraDropDownStyle={styles.listBelow}
              />
              {draft.brand === otherBrand && (
                <BrandNameField
                  {...input}
                  value={draft.brandName}
                  onChangeText={(brandName) => onChange({ brandName })}
                  placeholder={t('barcode_brand_name_placeholder_second')}
                />
              )}
            </Section>
          )}
          {!registered.productName && (
            <Section title="barcode_product_name">
              <Field
                {...input}
                value={draft[nameField]}
                onChangeText={(text) => onChange({ [nameField]: text })}
                placeholder={t(isEnglish ? 'barcode_english_product_name' : 'barcode_chinese_product_name')}
              />
              <BaseText style={styles.hint}>{t('barcode_find_the_product_name')}</BaseText>
            </Section>
          )}
          {!registered.volume && (
            <Section title="barcode_volume" isRaised={openList === 'unit'}>
              <Field
                onFocus={closeLists}
                keyboardType="decimal-pad"
                value={draft.volume}
                onChangeText={(text) => onChange({ volume: allowOnlyNumber(text) })}
                placeholder={t('barcode_volume')}
                style={hasVolumeError && styles.wrongLine}
              />
              {hasVolumeError && <BaseText style={styles.error}>{t('setting_account_format_error')}</BaseText>}
              <DropDownPicker
                open={openList === 'unit'}
                setOpen={(isOpen) => setOpenList(isOpen ? 'unit' : undefined)}
                items={volumeSuffixList.map(({ label, value }) => ({ label: label && t(label), value }))}
                value={draft.volumeSuffix}
                setValue={(volumeSuffix) => onChange({ volumeSuffix })}
                placeholder={t('barcode_unit')}
                // If both other sections are above it, the list opens upwards, where it is a little shorter.
                {...(registered.brand || registered.productName
                  ? { extraDropDownStyle: styles.listBelow }
                  : { extraDropDownStyle: styles.listAbove, defaultDropDownHeight: scaleSize(268) })}
              />
            </Section>
          )}
        </Pressable>
      </ScrollView>
      <CustomButtonWithDebounce text={finishText} disabled={!hasBrand || !hasName || !hasVolume} onPress={finish} />
    </View>
  );
}

type SectionProps = { title: TextKey; isRaised?: boolean; children: ReactNode };

/** `isRaised` puts the section's open list in front of the other sections. */
function Section({ title, isRaised, children }: SectionProps) {
  const t = useText();
  return (
    <View style={[styles.section, isRaised && styles.raised]}>
      <BaseText style={styles.title}>{t(title)}</BaseText>
      {children}
    </View>
  );
}

const Field = ({ style, value = '', ...rest }: ComponentProps<typeof BaseTextInput>) => (
  <BaseTextInput
    placeholderTextColor={LIGHT_GREY_BF}
    {...rest}
    value={value}
    aria-label={rest.placeholder}
    style={[styles.line, style]}
  />
);

/**
 * Passes on the name without punctuation, but shows it as typed until the field loses its focus. If the text changed
 * while the keyboard composes a word, "Lay's" would become "LayLays".
 */
function BrandNameField({ value, onChangeText, ...rest }: ComponentProps<typeof Field>) {
  const [typed, setTyped] = useState<string>();
  const change = (text: string) => {
    setTyped(text);
    onChangeText?.(allowOnlyNumberAndCharacter(text));
  };
  return <Field {...rest} value={typed ?? value} onChangeText={change} onBlur={() => setTyped(undefined)} />;
}

const styles = StyleSheet.create({
  step: { flex: 1 },
  text: { ...theme.P3, marginBottom: theme.spacing[8], color: theme.description },
  fields: { paddingBottom: scaleSize(50) },
  spaceForList: { paddingBottom: scaleSize(320) },
  section: { gap: theme.spacing[12], marginTop: theme.spacing[16] },
  raised: { zIndex: 1 },
  title: { ...theme.P1, color: theme.primaryFontColor },
  line: {
    ...regular(16),
    padding: 0,
    paddingBottom: theme.spacing[8],
    borderBottomWidth: 1,
    borderColor: LIGHT_GREY_BF,
    color: theme.secondaryFontColor,
  },
  wrongLine: { borderColor: SUNSET },
  error: { ...regular(12), color: SUNSET },
  hint: { ...regular(12), lineHeight: scaleSize(16), color: theme.description },
  listBelow: { position: 'absolute', top: '100%' },
  listAbove: { position: 'absolute', bottom: '100%' },
});
