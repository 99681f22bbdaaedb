import { Image, type ImageProps } from 'react-native';
import { scaleSize } from '@/kit/look/sizes';

type FoldArrowProps = Omit<ImageProps, 'source'> & {
  isOpen: boolean;
  size?: number;
  /** In place of the usual arrows. */
  openIcon?: ImageProps['source'];
  closeIcon?: ImageProps['source'];
};

/** Beside what a tap opens and closes: it points up while that is open. */
export function FoldArrow({ isOpen, size = 18, openIcon, closeIcon, style, ...rest }: FoldArrowProps) {
  const up = openIcon ?? require('@assets/images/arrow_up.png');
  const down = closeIcon ?? require('@assets/images/arrow_down.png');
  return (
    <Image {...rest} source={isOpen ? up : down} style={[{ width: scaleSize(size), height: scaleSize(size) }, style]} />
  );
}
