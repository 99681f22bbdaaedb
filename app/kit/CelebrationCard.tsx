import type { ReactNode } from 'react';
import { Image, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Animation } from '@/kit/Animation';
import { BaseText } from '@/kit/BaseText';
import { DialogButtons, type DialogButton } from '@/kit/Dialog';
import { scaleSize } from '@/kit/look/sizes';
import { bold, regular, theme } from '@/kit/look/theme';
import { Overlay, OverlayTitle, type OverlayProps } from '@/kit/Overlay';

type CelebrationCardProps = OverlayProps & {
  /** Chooses the header and the animation at the top of the card. `thanks` has no header, only the mascots. */
  kind?: 'reward' | 'levelUp' | 'thanks';
  /** Replaces the animation of the `kind`. */
  animation?: object;
  animationStyle?: StyleProp<ViewStyle>;
  title?: string;
  text?: ReactNode;
  /** Shown between the text and the buttons. */
  children?: ReactNode;
  button: DialogButton;
  /** Shown below `button`, as a text without a background. */
  secondButton?: DialogButton;
};

/** Celebrates something that the member has earned or done. It does not close itself: the caller hides it. */
export function CelebrationCard(props: CelebrationCardProps) {
  const { kind = 'reward', animation, animationStyle, title, text, children, button, secondButton } = props;
  const { overlay, card, animationPlace, animationSize, getAnimation } = kinds[kind];
  return (
    <Overlay {...props} style={overlay}>
      <View style={[styles.card, card]}>
        {kind === 'levelUp' && <View style={styles.levelUpHead} />}
        {kind === 'reward' && (
          <View pointerEvents="none" style={styles.head}>
            <Image source={require('@assets/images/customRewardPopupHeader.png')} style={styles.headPicture} />
          </View>
        )}
        <View pointerEvents="none" style={[styles.animationPlace, animationPlace]}>
          <Animation source={animation ?? getAnimation()} style={[animationSize, animationStyle]} />
        </View>
        <View style={styles.texts}>
          <OverlayTitle visible={props.visible} style={styles.title}>
            {title}
          </OverlayTitle>
          <BaseText style={styles.text}>{text}</BaseText>
        </View>
        {children}
        <DialogButtons button={button} secondButton={secondButton} look={look} />
      </View>
    </Overlay>
  );
}

const centred = { alignItems: 'center', position: 'absolute', left: 0, right: 0 } as const;
const corner = scaleSize(15);

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    marginHorizontal: scaleSize(24),
    paddingBottom: scaleSize(30),
    borderBottomLeftRadius: corner,
    borderBottomRightRadius: corner,
    backgroundColor: theme.popupBackgroundColorThird,
  },
  head: { ...centred, top: scaleSize(-130) },
  headPicture: { width: scaleSize(327), height: scaleSize(136) },
  levelUpHead: {
    ...centred,
    top: scaleSize(-50),
    height: scaleSize(70),
    borderTopLeftRadius: corner,
    borderTopRightRadius: corner,
    backgroundColor: theme.popupBackgroundColorThird,
  },
  animationPlace: { ...centred, top: scaleSize(-190) },
  texts: { paddingHorizontal: scaleSize(24) },
  title: { ...bold(24), textAlign: 'center', color: theme.popupTitleColor },
  text: {
    marginTop: scaleSize(16),
    marginBottom: scaleSize(6),
    ...regular(14),
    textAlign: 'center',
    color: theme.secondaryFontColor,
  },
});

const look = StyleSheet.create({
  button: { width: 'auto', marginTop: theme.spacing[24] },
  buttonText: { paddingHorizontal: scaleSize(50) },
  secondButtonText: { color: theme.secondaryButtonFontColor },
});

const kinds = {
  reward: {
    overlay: { paddingTop: scaleSize(130) },
    card: { backgroundColor: theme.popupBackgroundColor },
    animationPlace: undefined,
    animationSize: { width: scaleSize(307), height: scaleSize(175) },
    getAnimation: (): object => require('@assets/animation/reward.json'),
  },
  levelUp: {
    overlay: { paddingTop: scaleSize(130) },
    card: undefined,
    animationPlace: undefined,
    animationSize: { width: scaleSize(357), height: scaleSize(245) },
    getAnimation: (): object => require('@assets/animation/levelUp.json'),
  },
  thanks: {
    overlay: undefined,
    // The animation overlaps the card, and the mascots in its middle reach down to here.
    card: { paddingTop: scaleSize(84), borderRadius: corner },
    animationPlace: { top: scaleSize(-155) },
    animationSize: { width: scaleSize(307), height: scaleSize(307) },
    getAnimation: (): object => require('@assets/animation/thanks.json'),
  },
};
