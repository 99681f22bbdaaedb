import { logContentItem } from '@/core/analytics';
import {
  findRoute,
  isRouteFocused,
  navGoBack,
  navigate,
  navReplace,
  removeRoute,
  type Routes,
} from '@/core/navigation';
import { createAction, dispatch, dispatchAndWait, readState, type RootState } from '@/core/store';
import { t } from '@/localisation/i18n';
import { showAlert } from '@/platform/alert';
import { endRecord } from '@/scanner/flows/steps';

// Submits a photo of recycled items, and closes its page after the rewards.

export const confirmLeavingPhoto = (): void => {
  logContentItem('user_click', 'recycling_back_button');
  showAlert({
    title: t('discover.discover_unsave_title'),
    message: t('discover.discover_unsave_content'),
    buttons: [
      { text: t('discover.discover_unsave_left_button'), onPress: navGoBack },
      { text: t('discover.discover_unsave_right_button') },
    ],
  });
};

/** Runs when the page unmounts, and clears all data of this photo, so that none of it is used for the next one. */
export const leavePhoto = (): void => {
  endRecord();
  dispatch(createAction('photoTakingPreview/close')());
  dispatch(createAction('uploadFile/resetData')());
  dispatch(createAction('activityLogs/logErrorEvent')({ errorType: 'UploadPhoto', errorInfo: 'data reset' }));
};

/** Looks up the collection point where the photo was taken. A photo cannot be submitted without one. */
export const findStore = ({ storeId, campaignId }: Routes['PhotoTakingPreview']) =>
  dispatchAndWait(createAction('campaignDetail/campaignTakingPhoto')({ storeId, campaignId }));

type Pieces = { value: number; itemCount: number }[];

export const countPieces = (pieces: Pieces): number => pieces.reduce((sum, { itemCount }) => sum + itemCount, 0);

/** The most items that the member may record by photo in a day. Undefined until the collection point is known. */
export const getMaxPieces = ({ photoTakingPreview, campaignDetail }: RootState): number | undefined =>
  photoTakingPreview.getStoreStatus === 'STATUS_INITIAL' ? campaignDetail.campaign?.totalLimit : undefined;

let isAlertOpen = false;

export const submitPhoto = async (
  photo: Routes['PhotoTakingPreview'],
  subcategories: Pieces,
  setIsSending: (isSending: boolean) => void,
): Promise<void> => {
  // The search may have failed for lack of a connection when the page opened.
  if (getMaxPieces(readState()) === undefined) await findStore(photo);
  const isAllowed = countPieces(subcategories) <= (getMaxPieces(readState()) ?? 0);
  // The button is visible between two reward popups, when the photo has already been submitted.
  const isSent = !!readState().photoTakingPreview.sentPhoto;
  // A second alert would submit the photo twice.
  if (isAlertOpen || isSent || !isAllowed || !isRouteFocused('PhotoTakingPreview')) return;
  isAlertOpen = true;
  const closeAlert = (next?: () => void) => () => {
    isAlertOpen = false;
    next?.();
  };
  const send = () => {
    setIsSending(true);
    const { campaignDetail, uploadFile } = readState();
    const afterAction = () => {
      dispatch(createAction('users/fetchFirstTryStatus')());
      dispatch(createAction('users/fetchNpsStatus')({ afterAction: () => setIsSending(false) }));
    };
    dispatch(
      createAction('campaignDetail/participateCampaignTakingPhoto')({
        subcategories,
        imagePayload: photo.image,
        storeId: campaignDetail.storeId,
        image: uploadFile.image,
        afterAction,
      }),
    );
  };
  showAlert({
    title: t('discover.confirm_submit_title'),
    message: t('discover.confirm_submit_content'),
    buttons: [
      { text: t('discover.reportLeftButton'), style: 'cancel', onPress: closeAlert() },
      { text: t('discover.confirm'), onPress: closeAlert(send) },
    ],
    cancelable: false,
  });
};

const pauseMs = 500;

/**
 * Closes the photo's page after its rewards. It closes before the next prompt opens, so that the photo cannot be
 * submitted again from behind the prompt.
 */
export const leaveReward = (): void => {
  const { campaignDetail, users } = readState();
  if (!isRouteFocused('PhotoTakingPreview')) {
    // The member has opened another page in the meantime. It stays on top, and no prompt opens over it.
    removeRoute(findRoute('PhotoTakingPreview')?.key);
    return;
  }
  const isRatingDue = users.showRecyclingNpsRating;
  if (campaignDetail.showNotificationPrompt) {
    const afterAction = () => {
      dispatch(createAction('campaignDetail/resetShowNotification')());
      if (isRatingDue) navigate('AppRatingPrompt');
    };
    navGoBack();
    setTimeout(() => navigate('StayInformedPopup', { type: 'recycling', afterAction }), pauseMs);
    return;
  }
  setTimeout(() => {
    if (!isRouteFocused('PhotoTakingPreview')) return;
    if (isRatingDue) navReplace('AppRatingPrompt');
    else navGoBack();
  }, pauseMs);
};
