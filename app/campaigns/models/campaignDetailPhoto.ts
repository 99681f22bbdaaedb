import { getFinalReward, type ParticipationResponse } from '@/campaigns/records/participation';
import { getStoreWithLocation, participateCampaignV2 } from '@/campaigns/services';
import { logScreen } from '@/core/analytics';
import { getRecordsOfPicture } from '@/core/changeLookups';
import { changeOnce } from '@/core/changeOnce';
import { ErrorReportFeatureTag, logException, logMessage } from '@/core/errorReports';
import { currentPosition } from '@/core/location';
import { isRouteFocused, navReplace } from '@/core/navigation';
import { getFileName } from '@/core/numbers';
import { isSuccess, networkAvailable, trackRequest, withFinally } from '@/core/requestStatus';
import { Storage, STORAGE_KEY } from '@/core/storage';
import { createAction, latest, sagaEffects, type Actions, type Model, type SagaGenerator } from '@/core/store';
import { showRequestFailureToast } from '@/core/toasts';
import { t } from '@/localisation/i18n';
import { showAlert } from '@/platform/alert';
import { getFileBase64Data } from '@/platform/photo';

declare module '@/core/store' {
  interface Actions {
    /** Finds the store at which a photo was taken. */
    'campaignDetail/campaignTakingPhoto': { storeId?: number; campaignId?: number };
    'campaignDetail/errorStore': undefined;
    'campaignDetail/participateCampaignTakingPhoto': {
      subcategories: { value: number; itemCount: number }[];
      storeId?: number | null;
      campaignId?: number;
      /** The URL of the uploaded photo. `imagePayload` is the file on the phone. */
      image?: string | null;
      imagePayload?: string;
      type?: string;
      afterAction?: () => void;
      errorAction?: (detail: string | undefined, payload: unknown) => void;
    };
  }
}

const accounts = ['users/fetchPointAccount', 'users/fetchCarbonAccount', 'users/fetchKolvPlusPointAccount'] as const;

/** The maximum number of items if the campaign does not set one. */
const defaultItemLimit = 15;

type StoreCheck = {
  store?: number | null;
  campaign?: {
    id: number;
    earning_campaign_type_earning_rule?: { photo_taking_type_per_head_per_day_total_quantity_limit?: number | null };
  };
};

const update = createAction('campaignDetail/updateState');
const setPhoto = createAction('photoTakingPreview/updateState');
const statusOf = { loading: 'STATUS_LOADING', loaded: 'STATUS_INITIAL', failed: 'STATUS_ERROR' } as const;

/** Reports why no store was found. Without one, members cannot record what they have recycled. */
function* report(text: string, extra: object, isFailure = false): SagaGenerator<void> {
  const id = yield* sagaEffects.select((state) => state.users.userInfo.uid);
  const context = {
    tags: { feature: ErrorReportFeatureTag.photoTaking },
    user: { id: id ?? undefined },
    extra: { function: 'campaignTakingPhoto', ...extra },
  };
  if (isFailure) logException(new Error(text), context);
  else logMessage(text, context);
}

/**
 * Finds the store at the member's position. Only if the server says that there is none, the member has to go elsewhere.
 * After a failed request, they can search again.
 */
function* findStore(payload: Actions['campaignDetail/campaignTakingPhoto']): SagaGenerator<boolean> {
  const { call, put, select } = sagaEffects;
  if (!(yield* call(networkAvailable))) {
    yield* report('network not available', { payload });
    return false;
  }
  const uid = yield* select((state) => state.users.userInfo.uid);
  const { coords: location } = yield* call(currentPosition);
  const response = yield* call(getStoreWithLocation, location, uid, payload.storeId);
  const details = {
    service: 'getStoreWithLocation',
    payload,
    location,
    campaignId: payload.campaignId,
    status: response?.status,
    responseData: response?.data,
  };
  if (!isSuccess(response)) {
    yield* report('getStoreWithLocation failed', details, true);
    showRequestFailureToast(response);
    return false;
  }
  const { store, campaign }: StoreCheck = response.data ?? {};
  if (!store) {
    yield* report('getStoreWithLocation - No store', details);
    yield* put(createAction('campaignDetail/errorStore')());
    return false;
  }
  const rule = campaign?.earning_campaign_type_earning_rule;
  const totalLimit = rule?.photo_taking_type_per_head_per_day_total_quantity_limit || defaultItemLimit;
  yield* put(update({ storeId: store, campaign: { id: campaign?.id, totalLimit } }));
  return true;
}

/** Treats a store that accepts no items as if no store had been found. Only the store's own record lists the items. */
function* checkAcceptedItems(): SagaGenerator<void> {
  const { put, select } = sagaEffects;
  const id = (yield* select((state) => state.campaignDetail.storeId))!;
  let list: unknown[] = [];
  yield* put.resolve(createAction('stores/getOneStore')({ id, afterAction: (kinds) => (list = kinds) }));
  const isStoreLoaded = yield* select((state) => !!state.stores.store[id]?.id);
  if (!isStoreLoaded || list.some(Boolean)) return;
  yield* report('getOneStore - No store', { service: 'stores/getOneStore', id, list });
  yield* put(createAction('campaignDetail/errorStore')());
}

/** Members record what they have recycled, or a receipt, with a photo. */
export const photoEffects = {
  campaignTakingPhoto: latest(function* ({ payload }, { select }) {
    // An extra-rewards campaign has its own limit, so no store is needed.
    const hasCampaign = yield* select((state) => !!state.extraRewardsCampaign.bonusCampaign);
    let isFound = false;
    yield* trackRequest(
      (status) => sagaEffects.put(setPhoto({ getStoreStatus: statusOf[status] })),
      function* () {
        isFound = !hasCampaign && (yield* findStore(payload));
        return hasCampaign || isFound;
      },
    );
    if (isFound) yield* checkAcceptedItems();
  }),

  errorStore: latest(function* (_, { put, select }) {
    // The photo has been sent already, so the response to it decides.
    if (yield* select((state) => state.photoTakingPreview.sentPhoto)) return;
    yield* put(setPhoto({ getStoreStatus: 'STATUS_ERROR' }));
    // The member may have left the photo in the meantime.
    if (!isRouteFocused('PhotoTakingPreview')) return;
    showAlert({
      title: t('discover.discover_no_relate_challenges'),
      message: t('discover.discover_no_relate_content'),
      buttons: [
        {
          text: t('discover.discover_no_relate_ok'),
          onPress: () => isRouteFocused('PhotoTakingPreview') && navReplace('Scanner'),
        },
      ],
      cancelable: false,
    });
  }),

  *participateCampaignTakingPhoto({ payload }, { call, put, select }) {
    const { subcategories, storeId, campaignId, image, imagePayload, afterAction, errorAction } = payload;
    if (!(yield* call(networkAvailable))) {
      afterAction?.();
      return;
    }
    yield* put(setPhoto({ sentPhoto: image }));
    const { users, uploadFile, extraRewardsCampaign, location } = yield* select((state) => state);
    const { bonusCampaign, hasAgreedSkipExtraPointsReminder } = extraRewardsCampaign;
    const { coords, timestamp } = location.lastLocation;
    const body = {
      app_installation: users.appInstallationID,
      store: storeId,
      receipt_image_payload: imagePayload ? yield* call(getFileBase64Data, imagePayload) : null,
      receipt_image: getFileName(image),
      recycling_items: subcategories
        .filter(({ itemCount }) => itemCount > 0)
        .map(({ value, itemCount }) => ({ subcategory: value, quantity: itemCount })),
      campaign: bonusCampaign?.id ?? campaignId,
      campaign_type: payload.type ?? 'PHOTO_TAKING',
      skip_extra_points_reminder: hasAgreedSkipExtraPointsReminder || undefined,
      // Without a timestamp, this is the map's default centre and not a position of the phone.
      ...(timestamp && { latitude: coords?.latitude, longitude: coords?.longitude }),
    };
    const errorInfo = { filemodel: uploadFile.image, payload: image, receipt: body.receipt_image };
    yield* put(createAction('activityLogs/logErrorEvent')({ errorType: body.campaign_type, errorInfo }));
    const { uid } = users.userInfo;
    const submission = call(changeOnce<ParticipationResponse>, {
      id: `photo ${uid} ${body.receipt_image}`,
      send: () => participateCampaignV2(uid, body),
      lookUp: (tried) => getRecordsOfPicture(uid, body.receipt_image, tried),
    });
    const outcome = yield* withFinally(afterAction, submission);
    if (outcome.is !== 'done') {
      const isOpen = (yield* select((state) => state.photoTakingPreview.sentPhoto)) === image;
      if (isOpen) yield* put(setPhoto({ sentPhoto: null }));
      const isUnclear = outcome.is === 'unclear';
      const failure = { response: outcome.response, isUnclear, type: payload.type };
      yield* put(createAction('campaignDetail/participateCampaignFailed')(failure));
      errorAction?.(outcome.response?.data?.detail, payload);
      return;
    }
    if (hasAgreedSkipExtraPointsReminder) {
      yield* put(createAction('users/updateUserInfo')({ hasAgreedSkipExtraPointsReminder }));
    }
    logScreen(`camera/${body.campaign_type === 'PHOTO_TAKING' ? 'recycling' : 'receipt_capture'}/thank_you`);
    const wasAsked = yield* call(Storage.get, STORAGE_KEY.stayInformed);
    const showNotificationPrompt = !users.userInfo.isWillingToReceiveNotifications && !wasAsked;
    yield* put(update({ ...getFinalReward(outcome), showNotificationPrompt }));
    for (const account of accounts) yield* put(createAction(account)());
  },
} satisfies Model<'campaignDetail'>['effects'];
