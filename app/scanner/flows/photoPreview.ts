import { logContentItem } from '@/core/analytics';
import { findRoute, isShown, leaveRoute, navGoBack, navigate, navReplace, type Routes } from '@/core/navigation';
import { createAction, dispatch, finished, readState, type RootState } from '@/core/store';
import { t } from '@/localisation/i18n';
import { showAlert } from '@/platform/alert';
import { endRecord } from '@/scanner/flows/steps';

// From the photo of what was recycled to its reward.

export const askToLeavePhoto = (): void => {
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

/** However the member has left: nothing of this photo counts for the next one. */
export const leavePhoto = (): void => {
  endRecord();
  dispatch(createAction('photoTakingPreview/close')());
  dispatch(createAction('uploadFile/resetData')());
  dispatch(createAction('activityLogs/logErrorEvent')({ errorType: 'UploadPhoto', errorInfo: 'data reset' }));
};

/** Where it was taken: without that nothing can be recorded. */
export const findStore = ({ storeId, campaignId }: Routes['PhotoTakingPreview']) =>
  finished(createAction('campaignDetail/campaignTakingPhoto')({ storeId, campaignId }));

type Pieces = { value: number; itemCount: number }[];

export const countPieces = (pieces: Pieces): number => pieces.reduce((sum, { itemCount }) => sum + itemCount, 0);

/** How many pieces the store takes of a member; nothing as long as it is not known. */
export const mostPieces = ({ photoTakingPreview, campaignDetail }: RootState): number | undefined =>
  photoTakingPreview.getStoreStatus === 'STATUS_INITIAL' ? campaignDetail.campaign?.totalLimit : undefined;

let isAsking = false;

export const submitPhoto = async (
  photo: Routes['PhotoTakingPreview'],
  subcategories: Pieces,
  setIsSending: (isSending: boolean) => void,
): Promise<void> => {
  // The line that was lost when the page opened may be back.
  if (mostPieces(readState()) === undefined) await findStore(photo);
  const isAllowed = countPieces(subcategories) <= (mostPieces(readState()) ?? 0);
  // The button can be pressed again between two rewards of a photo that the server has.
  const isSent = !!readState().photoTakingPreview.sentPhoto;
  // A second alert would send the photo a second time.
  if (isAsking || isSent || !isAllowed || !isShown('PhotoTakingPreview')) return;
  isAsking = true;
  const answer = (next?: () => void) => () => {
    isAsking = false;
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
      { text: t('discover.reportLeftButton'), style: 'cancel', onPress: answer() },
      { text: t('discover.confirm'), onPress: answer(send) },
    ],
    cancelable: false,
  });
};

const pauseMs = 500;

/** The photo goes: beneath another prompt it could be sent in once more. */
export const leaveReward = (): void => {
  const { campaignDetail, users } = readState();
  if (!isShown('PhotoTakingPreview')) {
    // What the member has opened meanwhile stays on top, without a further question.
    leaveRoute(findRoute('PhotoTakingPreview')?.key);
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
    if (!isShown('PhotoTakingPreview')) return;
    if (isRatingDue) navReplace('AppRatingPrompt');
    else navGoBack();
  }, pauseMs);
};
