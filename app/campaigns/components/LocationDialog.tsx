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
  /** After the dialog has gone. */
  onPress?: () => void;
  secondButtonText?: string;
  onSecondPress?: () => void;
};

/** A question or a hint about where the member stands. A route's only content: each button closes it. */
export function LocationDialog(props: LocationDialogProps) {
  const { picture, title, content, buttonText, onPress, secondButtonText, onSecondPress } = props;
  const [isShown, setIsShown] = useState(true);
  // Gone at once, and not with the route's slide: what the answer opens never stands beside it.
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
