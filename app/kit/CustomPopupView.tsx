import { useEffect, useState } from 'react';
import { navGoBack, type Routes } from '@/core/navigation';
import { ButtonText } from '@/kit/Buttons';
import { BasePopup } from '@/kit/Popup';

/** A dialog for any code that can navigate. Its callbacks also leave the route. */
export function CustomPopupView({ route: { params } }: { route: { params?: Routes['CustomPopupView'] } }) {
  const [pressed, setPressed] = useState<{ action?: () => void }>();
  // Once the card has gone: what a callback opens never stands beside it.
  useEffect(() => {
    pressed?.action?.();
  }, [pressed]);
  return (
    <BasePopup
      {...params}
      visible={!pressed}
      onRequestClose={navGoBack}
      firstButtonOnPress={() => setPressed({ action: params?.firstButtonOnPress })}
      firstButtonTextStyle={ButtonText.main}
      secondButtonOnPress={() => setPressed({ action: params?.secondButtonOnPress })}
      secondButtonTextStyle={ButtonText.main}
    />
  );
}
