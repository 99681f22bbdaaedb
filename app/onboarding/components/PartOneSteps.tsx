import { Image, Pressable, StyleSheet, View } from 'react-native';
import { useStore } from '@/core/store';
import { BaseText, BaseTextInput } from '@/kit/BaseText';
import { CommonDistrictPicker, noDistrict } from '@/kit/CommonDistrictPicker';
import { DARK_GREY_1, FOREST, LIGHT_GREY_BF } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { regular, semiBold, theme } from '@/kit/look/theme';
import type { ProfileChoiceFieldProps } from '@/kit/ProfileFields';
import { useText } from '@/localisation/useText';
import { Rows, Subtitle, Tiles, type StepPageProps } from '@/onboarding/components/StepParts';
import { partOneStepOneEnum, partOneStepThreeEnum, partOneStepTwoEnum } from '@/onboarding/records/options';
import type { Answers } from '@/onboarding/records/profile';

export function PartOneStepOne(props: StepPageProps) {
  const t = useText();
  return (
    <>
      <Subtitle title="progressive.Green actions you're taking" hasHelperText />
      <Tiles {...props} options={partOneStepOneEnum} field="greenActions" allowsSeveralAnswers />
      <BaseText style={styles.note}>{t('progressive.Green Dining remarks')}</BaseText>
    </>
  );
}

export function PartOneStepTwo(props: StepPageProps) {
  return (
    <>
      <Subtitle title="progressive.Feature(s) that interest you the most" hasHelperText />
      <Tiles {...props} options={partOneStepTwoEnum} field="interestFeatures" allowsSeveralAnswers shape="tall" />
    </>
  );
}

export function PartOneStepThree(props: StepPageProps) {
  return (
    <>
      <Subtitle title="progressive.Where did you hear about Leafora?" />
      <Rows {...props} options={partOneStepThreeEnum} field="whereHearLf" />
      {props.progressive?.whereHearLf === 'OTHERS' && <OthersField {...props} />}
    </>
  );
}

function OthersField({ progressive, setProgressive }: StepPageProps) {
  const t = useText();
  const limit = useStore((state) => (state.settings.language === 'en' ? 36 : 18));
  const text = progressive?.othersSpecify ?? '';
  return (
    <BaseTextInput
      value={text}
      onChangeText={(othersSpecify) => setProgressive?.({ ...progressive, othersSpecify } as Answers)}
      // The limit depends on the language. A longer text that was typed in the other language is not cut.
      maxLength={Math.max(limit, text.length)}
      placeholder={t('progressive.Please specify')}
      placeholderTextColor={LIGHT_GREY_BF}
      autoCapitalize="none"
      style={styles.others}
    />
  );
}

export function PartOneStepFour({ progressive, setProgressive }: StepPageProps) {
  const t = useText();
  const districts = useStore((state) => state.stores.districts);
  const picker = (field: 'homeDistrict' | 'workDistrict', title: string) => (
    <CommonDistrictPicker
      Field={DistrictField}
      title={title}
      placeholder={t('progressive.District')}
      items={districts.map(({ id, name }) => ({ value: id, label: name }))}
      defaultValue={Number(progressive?.[field] ?? noDistrict)}
      onValueChange={(value) => setProgressive?.({ ...progressive, [field]: value } as Answers)}
    />
  );
  return (
    <View style={styles.districts}>
      {picker('homeDistrict', t('progressive.Home district'))}
      {picker('workDistrict', t('progressive.Work district'))}
    </View>
  );
}

function DistrictField({ title, text, onPress }: ProfileChoiceFieldProps) {
  return (
    <Pressable role="button" onPress={onPress}>
      <BaseText style={styles.districtTitle}>{title}</BaseText>
      <View style={styles.district}>
        <BaseText numberOfLines={1} style={styles.districtName}>
          {text}
        </BaseText>
        <Image source={require('@assets/images/arrow_down.png')} style={styles.arrow} />
      </View>
    </Pressable>
  );
}

const line = { borderBottomWidth: 1, borderColor: LIGHT_GREY_BF };

const styles = StyleSheet.create({
  note: { marginTop: theme.spacing[16], ...regular(14), lineHeight: scaleSize(19), color: DARK_GREY_1 },
  others: { ...line, height: scaleSize(40), padding: 0, ...regular(16), color: theme.secondaryFontColor },
  districts: { gap: theme.spacing[32] },
  districtTitle: { ...semiBold(16), color: FOREST },
  district: { ...line, height: scaleSize(48), flexDirection: 'row', alignItems: 'center' },
  districtName: { flex: 1, ...semiBold(16), color: theme.secondaryFontColor },
  arrow: { width: scaleSize(24), height: scaleSize(24) },
});
