import { useEffect, useState } from 'react';
import { navGoBack, type Routes } from '@/core/navigation';
import { ButtonText } from '@/kit/Buttons';
import { BasePopup } from '@/kit/Popup';

/** A dialog as a route, so that code outside of components can open it. The callbacks must also close the route. */
export function CustomPopupView({ route: { params } }: { route: { params?: Routes['CustomPopupView'] } }) {
  const [pressed, setPressed] = useState<{ action?: () => void }>();
  // Runs after the dialog is hidden, so that it never shows together with what the callback opens.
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
