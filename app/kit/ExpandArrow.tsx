import { Image, type ImageProps } from 'react-native';
import { scaleSize } from '@/kit/look/sizes';

type ExpandArrowProps = Omit<ImageProps, 'source'> & {
  isOpen: boolean;
  size?: number;
  /** Replaces the arrow of an open section. */
  openIcon?: ImageProps['source'];
  /** Replaces the arrow of a closed section. */
  closeIcon?: ImageProps['source'];
};

/** The arrow of a section that opens and closes. It points up while the section is open. */
export function ExpandArrow({ isOpen, size = 18, openIcon, closeIcon, style, ...rest }: ExpandArrowProps) {
  const up = openIcon ?? require('@assets/images/arrow_up.png');
  const down = closeIcon ?? require('@assets/images/arrow_down.png');
  return (
    <Image {...rest} source={isOpen ? up : down} style={[{ width: scaleSize(size), height: scaleSize(size) }, style]} />
  );
}
