import { Image, Pressable, StyleSheet, View } from 'react-native';
import { BaseText } from '@/kit/BaseText';
import * as colours from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { regular, semiBold, theme } from '@/kit/look/theme';
import type { TextKey } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';
import { itemIsExist, itemOnPress, type Option } from '@/onboarding/records/options';
import type { Answers } from '@/onboarding/records/profile';

/** Each question receives all answers, and passes a copy with its own answer changed to `setProgressive`. */
export type StepPageProps = { progressive?: Answers; setProgressive?: (answers: Answers) => void };

type SubtitleProps = { title: TextKey; hasHelperText?: boolean };

export function Subtitle({ title, hasHelperText = false }: SubtitleProps) {
  const t = useText();
  return (
    <View style={styles.question}>
      <BaseText role="heading" style={styles.title}>
        {t(title)}
      </BaseText>
      {hasHelperText && <BaseText style={styles.hint}>{t('progressive.You may select more than 1 answer')}</BaseText>}
    </View>
  );
}

type ChoiceProps = StepPageProps & {
  options: Option[];
  field: 'surveyParticipants' | TextField;
  allowsSeveralAnswers?: boolean;
};
type TextField = { [K in keyof Answers]: Answers[K] extends string | null ? K : never }[keyof Answers];

const choicesOf = ({ progressive, setProgressive, options, field, allowsSeveralAnswers }: ChoiceProps) =>
  options.map((option) => {
    const { name, backendName: stored = name } = option;
    const answer = progressive?.[field];
    const isText = typeof stored === 'string' && typeof answer !== 'boolean';
    return {
      ...option,
      isChosen: isText ? itemIsExist(answer, stored) : answer === stored,
      choose: () => {
        const next = isText && allowsSeveralAnswers ? itemOnPress(answer, stored) : stored;
        setProgressive?.({ ...progressive, [field]: next } as Answers);
      },
    };
  });

/** A tile shows its picture beside the text. A tall tile shows it above the text. */
type TilesProps = ChoiceProps & { shape?: 'tall' | 'wide' };

export function Tiles({ shape, ...props }: TilesProps) {
  const t = useText();
  const role = props.allowsSeveralAnswers ? 'checkbox' : 'radio';
  return (
    <View style={styles.tiles}>
      {choicesOf(props).map(({ name, accent = 'TEAL', image, isChosen, choose }) => (
        <Pressable
          key={name}
          role={role}
          aria-checked={isChosen}
          onPress={choose}
          style={[
            styles.tile,
            shape && styles[shape],
            { backgroundColor: colours[`${accent}_5`], borderColor: isChosen ? colours[accent] : 'transparent' },
          ]}
        >
          {image && <Image source={image} style={shape === 'tall' ? styles.largePicture : styles.picture} />}
          <BaseText style={[styles.label, shape === 'tall' ? styles.centred : styles.beside]}>
            {t(`progressive.${name}`)}
          </BaseText>
        </Pressable>
      ))}
    </View>
  );
}

export function Rows(props: ChoiceProps) {
  const t = useText();
  return choicesOf(props).map(({ name, isChosen, choose }) => (
    <Pressable key={name} role="radio" aria-checked={isChosen} onPress={choose} style={styles.row}>
      <Image
        source={
          isChosen ? require('@assets/images/progressive/check.png') : require('@assets/images/progressive/unCheck.png')
        }
        style={styles.mark}
      />
      <BaseText style={[styles.label, styles.beside]}>{t(`progressive.${name}`)}</BaseText>
    </Pressable>
  ));
}

const square = (size: number) => ({ width: scaleSize(size), height: scaleSize(size) });

const styles = StyleSheet.create({
  question: { gap: scaleSize(4), marginBottom: theme.spacing[16] },
  title: { ...semiBold(16), lineHeight: scaleSize(21), color: colours.FOREST },
  hint: { ...regular(14), color: colours.DESCRIPTION_GREY },

  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: theme.spacing[16] },
  tile: {
    width: scaleSize(146),
    height: scaleSize(64),
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing[8],
    paddingHorizontal: theme.spacing[8],
    borderWidth: scaleSize(4),
    borderRadius: scaleSize(12),
  },
  tall: { height: scaleSize(132), flexDirection: 'column', justifyContent: 'center', paddingHorizontal: scaleSize(6) },
  wide: { width: scaleSize(318) },
  picture: square(28),
  largePicture: square(48),
  label: { ...semiBold(14), lineHeight: scaleSize(18), color: theme.secondaryFontColor },
  beside: { flex: 1 },
  centred: { textAlign: 'center' },

  row: { height: scaleSize(50), flexDirection: 'row', alignItems: 'center', gap: theme.spacing[12] },
  mark: square(24),
});
