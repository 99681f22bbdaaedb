import { isHomeFocused, navigate, navigationReset } from '@/core/navigation';
import { createAction, dispatch, readState } from '@/core/store';

const slideOutMs = 500;
const ratingPromptDelayMs = 200;

/** Asks the member to allow notifications, if that is due, once the current page has slid away. */
export const showNotificationPromptAfter = (): void => {
  if (!readState().barcode.showNotificationPrompt) return;
  const afterAction = () => dispatch(createAction('barcode/resetShowNotification')());
  setTimeout(() => navigate('StayInformedPopup', { type: 'recycling', afterAction }), slideOutMs);
};

/** Closes the camera and opens the partner's page. */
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

/** Closes the camera and returns to the home tab, where the app may ask for a rating. */
export const finish = (): void => {
  navigationReset();
  showNotificationPromptAfter();
  dispatch(
    createAction('users/fetchNpsStatus')({
      afterAction: (_, shouldAsk) => {
        if (shouldAsk) setTimeout(() => isHomeFocused() && navigate('AppRatingPrompt'), ratingPromptDelayMs);
      },
    }),
  );
  dispatch(createAction('users/fetchFirstTryStatus')());
};
