import { useRef, useState, type ComponentRef, type ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { ClickableText, CustomButtonWithDebounce } from '@/kit/Buttons';
import { CheckboxInput } from '@/kit/CheckboxInput';
import { LiveText } from '@/kit/LiveText';
import { ACTIVITIES_TRAMEX_RIDES } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { regular, theme } from '@/kit/look/theme';
import { CustomMarkDown } from '@/kit/Markdown';
import { UnderlinedField } from '@/kit/UnderlinedField';
import { usePendingPromises } from '@/kit/usePendingPromises';
import { useText } from '@/localisation/useText';
import { linkCard, openPrivacyStatement, openTNC, unlink } from '@/steps/flows/octopus';
import { isOctopusCard } from '@/steps/records/octopus';

// The white cards of the Octopus page.

export const WhiteCard = ({ children }: { children: ReactNode }) => <View style={styles.card}>{children}</View>;

/** The linked Octopus card. Its last digit is the check digit. */
export function LinkedCard({ octopusID }: { octopusID: string }) {
  const t = useText();
  const [isUnlinking, track] = usePendingPromises();
  return (
    <WhiteCard>
      <BaseText style={styles.title}>{t('ocl.linked_octopus')}</BaseText>
      <BaseText style={styles.number}>{`${octopusID.slice(0, -1)} (${octopusID.slice(-1)})`}</BaseText>
      <ClickableText
        clickable
        text={t('ocl.unlink_my_octopus')}
        isWaiting={isUnlinking}
        onPress={() => unlink(track)}
        backgroundStyle={styles.textButtonArea}
        hitSlop={theme.spacing[12]}
        textStyle={styles.textButton}
      />
    </WhiteCard>
  );
}

/** Explains what a linked card earns. */
export function OctopusInformation() {
  const t = useText();
  const isLinked = useStore((state) => !!state.users.userInfo.octopusID);
  return (
    <WhiteCard>
      <BaseText style={styles.title}>{t('ocl.new_link_title')}</BaseText>
      <CustomMarkDown extraFontSize={14}>{t('ocl.new_link_content')}</CustomMarkDown>
      <View style={styles.tile}>
        <Image source={require('@assets/images/steps/rides.png')} style={styles.rides} />
        <View style={styles.tileTexts}>
          <BaseText style={styles.tileTitle}>{t('ocl.tramex_rides_title')}</BaseText>
          <View style={styles.badge}>
            <Image
              source={
                isLinked ? require('@assets/images/steps/active.png') : require('@assets/images/steps/inactive.png')
              }
              style={styles.mark}
            />
            <BaseText style={styles.badgeText}>
              {t(isLinked ? 'ocl.tramex_rides_description_linked' : 'ocl.tramex_rides_description_unlinked')}
            </BaseText>
          </View>
        </View>
      </View>
    </WhiteCard>
  );
}

const numberLength = 9;

/** The form for linking a card, with its number, its check digit and the consent to the terms. */
export function CardForm({ fromSelectPage }: { fromSelectPage?: boolean }) {
  const t = useText();
  const [number, setNumber] = useState('');
  const [checkDigit, setCheckDigit] = useState('');
  const [hasAgreed, setHasAgreed] = useState(false);
  const [isValid, setIsValid] = useState(true);
  const [isLinking, track] = usePendingPromises();
  const numberField = useRef<ComponentRef<typeof UnderlinedField>>(null);
  const checkField = useRef<ComponentRef<typeof UnderlinedField>>(null);

  const typeNumber = (text: string) => {
    setNumber(text);
    if (text.length === numberLength) checkField.current?.focus();
  };
  const typeCheckDigit = (text: string) => {
    setCheckDigit(text);
    if (!text) numberField.current?.focus();
  };
  const checkAndSubmit = () => {
    const isCard = isOctopusCard(number, checkDigit);
    setIsValid(isCard);
    if (isCard) track(linkCard(number + checkDigit, fromSelectPage));
  };
  return (
    <WhiteCard>
      <BaseText style={styles.title}>{t('ocl.input_your_octopus_number')}</BaseText>
      <Consent hasAgreed={hasAgreed} onPress={() => setHasAgreed(!hasAgreed)} />
      <View style={styles.fields}>
        <UnderlinedField
          ref={numberField}
          aria-label={t('ocl.input_your_octopus_number')}
          value={number}
          onChangeText={typeNumber}
          keyboardType="number-pad"
          maxLength={numberLength}
          style={styles.numberField}
        />
        <BaseText style={styles.bracket}>(</BaseText>
        <UnderlinedField
          ref={checkField}
          aria-label={`${t('ocl.input_your_octopus_number')} ( )`}
          value={checkDigit}
          onChangeText={typeCheckDigit}
          keyboardType="number-pad"
          maxLength={1}
          style={styles.checkField}
        />
        <BaseText style={styles.bracket}>)</BaseText>
      </View>
      <LiveText numberOfLines={1} style={styles.error}>
        {!isValid && t('rideCampaign.Invalid octopus number')}
      </LiveText>
      <CustomButtonWithDebounce
        text="ocl.link_now"
        disabled={!hasAgreed || !(number || checkDigit)}
        isWaiting={isLinking}
        onPress={checkAndSubmit}
        extraContainer={styles.button}
      />
    </WhiteCard>
  );
}

const consentTexts = [
  'ocl.confirm_terms_and_conditions',
  'ocl.terms_and_conditions',
  'ocl.and',
  'ocl.personal_information_collection_statement',
  'ocl.end',
] as const;

function Consent({ hasAgreed, onPress }: { hasAgreed: boolean; onPress: () => void }) {
  const t = useText();
  const [agree, terms, and, statement, end] = consentTexts.map((text) => t(text));
  const link = (text: string, open: () => void) => (
    <BaseText accessibilityRole="link" onPress={open} style={styles.link}>
      {text}
    </BaseText>
  );
  return (
    <View style={styles.consent}>
      <CheckboxInput text="" label={agree + terms + and + statement + end} isChecked={hasAgreed} onPress={onPress} />
      <BaseText style={styles.consentText}>
        {agree}
        {link(terms, openTNC)}
        {and}
        {link(statement, openPrivacyStatement)}
        {end}
      </BaseText>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: theme.spacing[12],
    padding: theme.spacing[16],
    borderRadius: scaleSize(12),
    backgroundColor: theme.primaryBackgroundColor,
    boxShadow: theme.shadow.card,
  },
  title: { ...theme.H4, color: theme.primaryFontColor },
  number: { ...theme.H2, color: theme.secondaryFontColor },
  textButtonArea: { alignSelf: 'flex-start' },
  textButton: { ...theme.P1, color: theme.buttonWithoutBorderColor },

  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing[12],
    padding: theme.spacing[12],
    borderRadius: scaleSize(12),
    backgroundColor: ACTIVITIES_TRAMEX_RIDES,
  },
  rides: { width: scaleSize(72), height: scaleSize(48) },
  tileTexts: { flex: 1, gap: scaleSize(6) },
  tileTitle: { ...theme.P1, color: theme.primaryFontColor },
  badge: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[4] },
  mark: { width: scaleSize(16), height: scaleSize(16) },
  badgeText: { ...regular(12), color: theme.secondaryFontColor },

  consent: { flexDirection: 'row', gap: theme.spacing[4] },
  consentText: { flex: 1, ...theme.P3, color: theme.secondaryFontColor },
  link: { color: theme.buttonWithoutBorderColor, textDecorationLine: 'underline' },
  fields: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[8] },
  numberField: { flex: 1 },
  checkField: { width: scaleSize(36), textAlign: 'center' },
  bracket: { ...regular(20), color: theme.secondaryFontColor },
  error: { ...regular(12), height: scaleSize(16), color: theme.formErrorColor },
  button: { width: '100%' },
});
