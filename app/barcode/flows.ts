import { isHomeShown, navigate, navigationReset } from '@/core/navigation';
import { createAction, dispatch, readState } from '@/core/store';

const afterScreenMs = 500;
const afterAnswerMs = 200;

/** Asks for notifications, once what covers the screen has gone. */
export const showNotificationPromptAfter = (): void => {
  if (!readState().barcode.showNotificationPrompt) return;
  const afterAction = () => dispatch(createAction('barcode/resetShowNotification')());
  setTimeout(() => navigate('StayInformedPopup', { type: 'recycling', afterAction }), afterScreenMs);
};

/** Ends the camera on a partner's page. */
export const learnMore = (brandId: number): void => {
  navigationReset({
    index: 1,
    routes: [
      { name: 'MainNavigator', params: { screen: 'MapContainer' } },
      { name: 'BrandDetail', params: { id: brandId } },
    ],
  });
  showNotificationPromptAfter();
};

/** Ends the camera at home, where the member may be asked for an opinion. */
export const finish = (): void => {
  navigationReset();
  showNotificationPromptAfter();
  dispatch(
    createAction('users/fetchNpsStatus')({
      afterAction: (_, isDue) => {
        if (isDue) setTimeout(() => isHomeShown() && navigate('AppRatingPrompt'), afterAnswerMs);
      },
    }),
  );
  dispatch(createAction('users/fetchFirstTryStatus')());
};
