import type { ReactNode } from 'react';
import { Image, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Animation } from '@/kit/Animation';
import { BaseText } from '@/kit/BaseText';
import { DialogButtons, type DialogButton } from '@/kit/Dialog';
import { scaleSize } from '@/kit/look/sizes';
import { bold, regular, theme } from '@/kit/look/theme';
import { Overlay, type OverlayProps } from '@/kit/Overlay';

type CelebrationCardProps = OverlayProps & {
  /** What rises above the card: the festive head of a reward, that of a new level, or the cheering mascots alone. */
  kind?: 'reward' | 'levelUp' | 'thanks';
  /** In place of the kind's own. */
  animation?: object;
  animationStyle?: StyleProp<ViewStyle>;
  title?: string;
  text?: ReactNode;
  /** Between the text and the buttons. */
  children?: ReactNode;
  button: DialogButton;
  /** Below it, as a plain text. */
  secondButton?: DialogButton;
};

/** Tells the member of something earned or done. Its owner hides it. */
export function CelebrationCard(props: CelebrationCardProps) {
  const { kind = 'reward', animation, animationStyle, title, text, children, button, secondButton } = props;
  const { room, card, animationPlace, animationSize, document } = kinds[kind];
  return (
    <Overlay {...props} style={room}>
      <View style={[styles.card, card]}>
        {kind === 'levelUp' && <View style={styles.levelUpHead} />}
        {kind === 'reward' && (
          <View pointerEvents="none" style={styles.head}>
            <Image source={require('@assets/images/customRewardPopupHeader.png')} style={styles.headPicture} />
          </View>
        )}
        <View pointerEvents="none" style={[styles.animationPlace, animationPlace]}>
          <Animation source={animation ?? document()} style={[animationSize, animationStyle]} />
        </View>
        <View style={styles.texts}>
          <BaseText role="heading" style={styles.title}>
            {title}
          </BaseText>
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
    room: { paddingTop: scaleSize(130) },
    card: { backgroundColor: theme.popupBackgroundColor },
    animationPlace: undefined,
    animationSize: { width: scaleSize(307), height: scaleSize(175) },
    document: (): object => require('@assets/animation/reward.json'),
  },
  levelUp: {
    room: { paddingTop: scaleSize(130) },
    card: undefined,
    animationPlace: undefined,
    animationSize: { width: scaleSize(357), height: scaleSize(245) },
    document: (): object => require('@assets/animation/levelUp.json'),
  },
  thanks: {
    room: undefined,
    // The mascots stand in the middle of their square, and reach this far into the card.
    card: { paddingTop: scaleSize(84), borderRadius: corner },
    animationPlace: { top: scaleSize(-155) },
    animationSize: { width: scaleSize(307), height: scaleSize(307) },
    document: (): object => require('@assets/animation/thanks.json'),
  },
};
