import { useState } from 'react';
import type { ImageSourcePropType } from 'react-native';
import { navGoBack } from '@/core/navigation';
import { Dialog } from '@/kit/Dialog';
import { scaleSize } from '@/kit/look/sizes';

type LocationDialogProps = {
  picture: ImageSourcePropType;
  title: string;
  content: string;
  buttonText: string;
  /** Called after the dialog has closed. */
  onPress?: () => void;
  secondButtonText?: string;
  onSecondPress?: () => void;
};

/** A question or a hint about the member's location, as a screen of its own. Each button closes the screen. */
export function LocationDialog(props: LocationDialogProps) {
  const { picture, title, content, buttonText, onPress, secondButtonText, onSecondPress } = props;
  const [isShown, setIsShown] = useState(true);
  // Hide the dialog at once, not only with the route's animation, so that it never overlaps the next popup.
  const leave = (next?: () => void) => () => {
    setIsShown(false);
    navGoBack();
    next?.();
  };
  return (
    <Dialog
      visible={isShown}
      onRequestClose={leave()}
      picture={picture}
      pictureStyle={pictureSize}
      isPictureRaised
      title={title}
      text={content}
      button={{ text: buttonText, onPress: leave(onPress) }}
      secondButton={secondButtonText ? { text: secondButtonText, onPress: leave(onSecondPress) } : undefined}
    />
  );
}

const pictureSize = { width: scaleSize(220), height: scaleSize(150) };
