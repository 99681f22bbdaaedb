import { Image, StyleSheet, View } from 'react-native';
import { BaseText } from '@/kit/BaseText';
import { HeaderLeftBack, HeaderRightClose, MainNavBar } from '@/kit/Headers';
import { FOREST, DOT_GREY, PRIMARY_GREEN, WHITE } from '@/kit/look/colours';
import { FONT_BOLD } from '@/kit/look/fonts';
import { scaleFontSize, scaleSize } from '@/kit/look/sizes';

/** The current step of a registration. Undefined while the member signs in. */
export type Step = 1 | 2 | 3 | 4 | undefined;
const steps = [1, 2, 3, 4] as const;

/** Without `onClose`, the close button closes the page at once. */
type Props = { step: Step; onBack: () => void; onClose?: () => void };

export function LoginHeader({ step, onBack, onClose }: Props) {
  return (
    <View>
      <MainNavBar
        headerLeft={step && step > 1 && <HeaderLeftBack onPress={onBack} />}
        headerRight={<HeaderRightClose onPress={onClose} />}
      />
      {step ? (
        <RegisterHeader step={step} />
      ) : (
        <Image source={require('@assets/images/register/sign_in.png')} resizeMode="contain" style={styles.picture} />
      )}
    </View>
  );
}

function RegisterHeader({ step }: { step: NonNullable<Step> }) {
  return (
    <View
      accessible
      style={styles.register}
      role="progressbar"
      aria-valuenow={step}
      aria-valuemin={1}
      aria-valuemax={4}
    >
      <Image source={require('@assets/images/register/circle.png')} resizeMode="contain" style={styles.circle} />
      <View style={styles.marks}>
        <View style={styles.line} />
        {steps.map((mark) => (
          <View key={mark} style={styles.place}>
            {mark < step && <Image source={require('@assets/images/register/complete.png')} style={styles.mark} />}
            {mark === step && (
              <View style={[styles.mark, styles.ring]}>
                <BaseText style={styles.number}>{mark}</BaseText>
              </View>
            )}
            {mark > step && <View style={styles.dot} />}
          </View>
        ))}
      </View>
    </View>
  );
}

const markSize = scaleSize(28);

const styles = StyleSheet.create({
  picture: { alignSelf: 'center', width: scaleSize(280), height: scaleSize(120) },
  register: { alignItems: 'center', gap: scaleSize(12), paddingBottom: scaleSize(12) },
  circle: { width: scaleSize(72), height: scaleSize(72) },
  marks: { width: scaleSize(264), flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  line: { position: 'absolute', left: markSize / 2, right: markSize / 2, height: 2, backgroundColor: DOT_GREY },
  place: { width: markSize, height: markSize, alignItems: 'center', justifyContent: 'center' },
  mark: { width: markSize, height: markSize, borderRadius: markSize / 2 },
  ring: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: PRIMARY_GREEN,
    backgroundColor: WHITE,
  },
  number: { fontFamily: FONT_BOLD, fontSize: scaleFontSize(14), color: FOREST },
  dot: { width: scaleSize(12), height: scaleSize(12), borderRadius: scaleSize(6), backgroundColor: DOT_GREY },
});
