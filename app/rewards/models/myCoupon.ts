import { changeOnce } from '@/core/changeOnce';
import { loadFirstPage, loadNextPage, type PagedList } from '@/core/paging';
import { readRecord, readRecords } from '@/core/records';
import { networkAvailable, trackRequest, type RequestStatus } from '@/core/requestStatus';
import { getMyCoupon } from '@/core/services';
import { createAction, defineModel, latest, sagaEffects, type SagaGenerator } from '@/core/store';
import {
  getCouponDetailData,
  isSameCoupon,
  toEntry,
  USE_COUPON_STATUS,
  type CouponDetail,
  type CouponDetailData,
  type CouponEntry,
  type CouponId,
  type ServerCoupon,
  type UseCouponStatus,
} from '@/rewards/records';
import { getCouponDetail, getUseOfTry, useCoupon as requestUse } from '@/rewards/services';

type MyCouponState = {
  coupons: CouponEntry[];
  /** Null until the tab's first page has loaded. */
  nextLink: string | null;
  /** 0 is available, 1 not yet available, 2 used or expired. */
  currentTabIndex: number;
  detailDataMap: Record<string, CouponDetail | undefined>;
  /** The result of the last use of a coupon. */
  useCouponStatus: UseCouponStatus;
  /** The last request to use a coupon. */
  lastUse: { couponID: CouponId; requestStatus: RequestStatus } | null;
};

declare module '@/core/store' {
  interface RootState {
    myCoupon: MyCouponState;
  }
  interface Actions {
    /** `forReward` loads the list that no tab shows, see `getMyCoupon`. */
    'myCoupon/refreshMyCoupon': { forReward?: boolean } | undefined;
    'myCoupon/loadMoreCoupon': undefined;
    'myCoupon/changeTab': { index: number };
    'myCoupon/prepareDetailData': { couponID: CouponId };
    'myCoupon/addDetailData': { couponID: CouponId; data?: CouponDetail };
    /** `code` is the shop's PIN, if the coupon needs one. */
    'myCoupon/useCoupon': { couponID: CouponId; code: string | null };
    'myCoupon/updateUseCouponStatus': { status: UseCouponStatus };
    'myCoupon/resetState': undefined;
  }
}

const state: MyCouponState = {
  coupons: [],
  nextLink: null,
  currentTabIndex: 0,
  detailDataMap: {},
  useCouponStatus: USE_COUPON_STATUS.TYPING,
  lastUse: null,
};

const { SUCCESS, FAILED, NO_NETWORK, INVALID, TYPING } = USE_COUPON_STATUS;

const processCouponList = (coupons: ServerCoupon[]): CouponEntry[] =>
  readRecords(coupons, toEntry).filter(({ original }) => !original.is_forced_inactive);

const couponsOf = (
  tab: number,
  uid: string | null | undefined,
  listIndex = tab,
): PagedList<CouponEntry, ServerCoupon[]> => ({
  pageName: 'MyCoupon',
  select: ({ myCoupon: { coupons: rows, nextLink } }) => ({ rows, nextLink }),
  fetchPage: (pageLink) => getMyCoupon(listIndex, uid, pageLink),
  parse: processCouponList,
  getId: ({ original }) => original.id,
  *save(coupons, nextLink) {
    // The member may have changed the tab in the meantime, or closed the wallet, which resets it to the first tab.
    const isShown = (yield* sagaEffects.select(({ myCoupon }) => myCoupon.currentTabIndex)) === tab;
    if (isShown) yield* sagaEffects.put(createAction('myCoupon/updateState')({ coupons, nextLink }));
  },
  retriesFailedPage: true,
});

/** Makes the list hide its loading footer when the work has finished. */
function* withFooter(work: SagaGenerator<void>): SagaGenerator<void> {
  const setFinished = (MyCouponFooterRefOnFinish: boolean) =>
    sagaEffects.put(createAction('pullrefreshandloadmore/updateState')({ MyCouponFooterRefOnFinish }));
  yield* setFinished(false);
  yield* work;
  yield* setFinished(true);
}

const hasLoaded = (record?: CouponDetail): record is CouponDetailData => !!record && !record.error;

/** A used coupon stays used, even if an older response arrives later. */
const withUsedAt = (record: CouponDetailData, usedAt?: string | null): CouponDetailData =>
  record.base.usedAt || !usedAt ? record : { ...record, base: { ...record.base, usedAt } };

function* use(couponID: CouponId, code: string | null): SagaGenerator<UseCouponStatus> {
  const { uid } = yield* sagaEffects.select((root) => root.users.userInfo);
  if (!(yield* sagaEffects.call(networkAvailable, true))) return NO_NETWORK;
  const outcome = yield* sagaEffects.call(changeOnce<unknown>, {
    id: `use ${uid} ${couponID}`,
    send: () => requestUse(couponID, code),
    lookUp: (tried) => getUseOfTry(uid, couponID, tried),
  });
  if (outcome.is === 'done') return SUCCESS;
  // The response was lost. The next try first checks whether this one has counted.
  if (outcome.is === 'unclear') return NO_NETWORK;
  return outcome.response?.data?.detail === 'Invalid staff code.' ? INVALID : FAILED;
}

export const myCoupon = defineModel('myCoupon', {
  state,
  resetOn: 'users/logoutUser',
  reducers: {
    // Keep a request that is in flight, because the member may open its coupon again.
    resetState: ({ lastUse }) => ({ ...state, lastUse }),
    updateUseCouponStatus: (slice, { payload }) => ({ ...slice, useCouponStatus: payload.status }),
    addDetailData: (slice, { payload: { couponID, data } }) => {
      const existing = slice.detailDataMap[couponID];
      const record = hasLoaded(existing) && hasLoaded(data) ? withUsedAt(data, existing.base.usedAt) : data;
      return { ...slice, detailDataMap: { ...slice.detailDataMap, [couponID]: record } };
    },
  },
  effects: {
    refreshMyCoupon: latest(function* ({ payload }, { select }) {
      const [tab, uid] = yield* select(
        ({ myCoupon, users }) => [myCoupon.currentTabIndex, users.userInfo.uid] as const,
      );
      const list = couponsOf(tab, uid, payload?.forReward ? -1 : tab);
      // Guests have no coupons.
      yield* withFooter(uid ? loadFirstPage(list) : list.save([], ''));
    }),

    loadMoreCoupon: latest(function* (_, { select }) {
      const { myCoupon, users } = yield* select((root) => root);
      if (!myCoupon.nextLink) return;
      yield* withFooter(loadNextPage(couponsOf(myCoupon.currentTabIndex, users.userInfo.uid)));
    }),

    changeTab: latest(function* ({ payload: { index } }, { put, select }) {
      if (index === (yield* select((root) => root.myCoupon.currentTabIndex))) return;
      yield* put(createAction('myCoupon/updateState')({ coupons: [], currentTabIndex: index, nextLink: null }));
      yield* put(createAction('myCoupon/refreshMyCoupon')());
    }),

    prepareDetailData: latest(
      function* ({ payload: { couponID } }, { call, put, select }) {
        const show = (data?: CouponDetail) => put(createAction('myCoupon/addDetailData')({ couponID, data }));
        const { myCoupon, users } = yield* select((root) => root);
        const listed = myCoupon.coupons.find(({ original }) => isSameCoupon(original.id, couponID));
        if (listed) yield* show(getCouponDetailData(listed.original, Date.now()));
        // Replace the error with the loading indicator.
        else if (myCoupon.detailDataMap[couponID]?.error) yield* show();

        const isOnline = yield* call(networkAvailable);
        const response = isOnline ? yield* call(getCouponDetail, users.userInfo.uid, couponID) : undefined;
        const entry = response?.status === 200 ? readRecord(response.data, toEntry) : undefined;
        if (!entry) {
          // Show the error only if there is no earlier data.
          const existing = yield* select((root) => root.myCoupon.detailDataMap[couponID]);
          if (!existing) yield* show({ id: couponID, error: response?.status === 404 ? 'NOT_FOUND' : 'NO_NETWORK' });
          return;
        }
        const { coupons } = yield* select((root) => root.myCoupon);
        const isListed = ({ original }: CouponEntry) => isSameCoupon(original.id, couponID);
        if (coupons.some(isListed)) {
          const renewed = coupons.map((coupon) => (isListed(coupon) ? entry : coupon));
          yield* put(createAction('myCoupon/updateState')({ coupons: renewed }));
        }
        yield* show(getCouponDetailData(entry.original, Date.now()));
      },
      ({ couponID }) => String(couponID),
    ),

    useCoupon: latest(function* ({ payload: { couponID, code } }, { put, select }) {
      const setStatus = (status: UseCouponStatus) => put(createAction('myCoupon/updateUseCouponStatus')({ status }));
      let status = FAILED as UseCouponStatus;
      yield* setStatus(TYPING);
      yield* trackRequest(
        (requestStatus) => put(createAction('myCoupon/updateState')({ lastUse: { couponID, requestStatus } })),
        function* () {
          status = yield* use(couponID, code);
          return status !== NO_NETWORK;
        },
      );
      const existing = yield* select((root) => root.myCoupon.detailDataMap[couponID]);
      if (status === SUCCESS && hasLoaded(existing)) {
        const data = withUsedAt(existing, new Date().toISOString());
        yield* put(createAction('myCoupon/addDetailData')({ couponID, data }));
      }
      if (status === SUCCESS || status === FAILED) yield* put(createAction('myCoupon/prepareDetailData')({ couponID }));
      yield* setStatus(status);
    }),
  },
});
