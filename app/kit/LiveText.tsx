import { useEffect, type ComponentProps } from 'react';
import { BaseText } from '@/kit/BaseText';
import { announceToScreenReader } from '@/platform/speech';

type LiveTextProps = ComponentProps<typeof BaseText> & { children?: string | false };

/** A text that appears by itself, such as an error. Screen readers announce it at once. */
export function LiveText({ children, ...rest }: LiveTextProps) {
  useEffect(() => {
    if (children) announceToScreenReader(children);
  }, [children]);
  return (
    <BaseText accessibilityLiveRegion="polite" {...rest}>
      {children}
    </BaseText>
  );
}
