import { logContentItem } from '@/core/analytics';
import { navGoBack, navigate, navigationRef, navReplace } from '@/core/navigation';
import { createAction, dispatch, readState } from '@/core/store';
import { t } from '@/localisation/i18n';
import { showAlert } from '@/platform/alert';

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
  dispatch(createAction('extraRewardsCampaign/clearState')());
  dispatch(createAction('uploadFile/resetData')());
  dispatch(createAction('activityLogs/logErrorEvent')({ errorType: 'UploadPhoto', errorInfo: 'data reset' }));
};

type Counted = { subcategories: { value: number; itemCount: number }[]; imagePayload: string };

let isAsking = false;

/** `setIsSending` is told false once the server has also said whether the member is asked for an opinion. */
export const askToSubmitPhoto = (counted: Counted, setIsSending: (isSending: boolean) => void): void => {
  // A second alert would send the photo a second time.
  if (isAsking) return;
  isAsking = true;
  const answer = (next?: () => void) => () => {
    isAsking = false;
    next?.();
  };
  const send = () => {
    setIsSending(true);
    const { campaignDetail, uploadFile } = readState();
    const afterAction = () => {
      dispatch(createAction('users/fetchNpsStatus')({ afterAction: () => setIsSending(false) }));
      dispatch(createAction('users/fetchFirstTryStatus')());
    };
    dispatch(
      createAction('campaignDetail/participateCampaignTakingPhoto')({
        ...counted,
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
      { text: t('discover.reportLeftButton'), onPress: answer() },
      { text: t('discover.confirm'), onPress: answer(send) },
    ],
    cancelable: false,
  });
};

const pauseMs = 500;

/** The photo goes: beneath another prompt it could be sent in once more. */
export const leaveReward = (): void => {
  const { campaignDetail, users } = readState();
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
    if (navigationRef.getCurrentRoute()?.name !== 'PhotoTakingPreview') return;
    if (isRatingDue) navReplace('AppRatingPrompt');
    else navGoBack();
  }, pauseMs);
};
