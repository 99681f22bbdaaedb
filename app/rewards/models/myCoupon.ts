import { isSuccess, networkAvailable } from '@/core/outcomes';
import { loadFirstPage, loadNextPage, type PagedList } from '@/core/paging';
import { readRecord, readRecords } from '@/core/records';
import type { ApiResponse } from '@/core/requests';
import { getMyCoupon } from '@/core/services';
import { createAction, defineModel, latest, operations, type Step } from '@/core/store';
import {
  getCouponDetailData,
  isSameCoupon,
  toEntry,
  USE_COUPON_STATUS,
  type CouponDetail,
  type CouponEntry,
  type CouponId,
  type ServerCoupon,
  type UseCouponStatus,
} from '@/rewards/records';
import { getCouponDetail, useCoupon as askToUse } from '@/rewards/services';

type MyCouponState = {
  coupons: CouponEntry[];
  nextLink: string | null;
  /** Available, not yet available, used or expired. */
  currentTabIndex: number;
  detailDataMap: Record<string, CouponDetail | undefined>;
  /** How the last use of a coupon ended. */
  useCouponStatus: UseCouponStatus;
  /** The use that was asked for last. One that got no answer may have counted all the same. */
  lastUse: { couponID: CouponId; answer: 'awaited' | 'missing' | 'given' } | null;
};

declare module '@/core/store' {
  interface RootState {
    myCoupon: MyCouponState;
  }
  interface Actions {
    'myCoupon/refreshMyCoupon': { forReward?: boolean } | undefined;
    'myCoupon/loadMoreCoupon': undefined;
    'myCoupon/changeTab': { index: number };
    'myCoupon/prepareDetailData': { couponID: CouponId };
    'myCoupon/addDetailData': { couponID: CouponId; data?: CouponDetail };
    /** `code` is the pin of the shop's staff, when the coupon needs one. */
    'myCoupon/useCoupon': { couponID: CouponId; code: string | null };
    'myCoupon/updateUseCouponStatus': { status: UseCouponStatus };
    /** It has been used, whatever the server tells of it later. */
    'myCoupon/markUsed': { couponID: CouponId };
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
  readRecords(
    coupons.filter((coupon) => !coupon?.is_forced_inactive),
    toEntry,
  );

const couponsOf = (
  tab: number,
  uid: string | null | undefined,
  query = tab,
): PagedList<CouponEntry, ServerCoupon[]> => ({
  pageName: 'MyCoupon',
  held: ({ myCoupon: { coupons: rows, nextLink } }) => ({ rows, nextLink }),
  ask: (pageLink) => getMyCoupon(query, uid, pageLink),
  read: processCouponList,
  idOf: ({ original }) => original.id,
  *keep(coupons, nextLink) {
    // The wallet may have been closed meanwhile, and opens on its first tab.
    const isShown = (yield* operations.select(({ myCoupon }) => myCoupon.currentTabIndex)) === tab;
    if (isShown) yield* operations.put(createAction('myCoupon/updateState')({ coupons, nextLink }));
  },
  isTriedAgain: true,
});

/** The list closes its footer when the work has ended. */
function* withFooter(work: Step<void>): Step<void> {
  const tell = (MyCouponFooterRefOnFinish: boolean) =>
    operations.put(createAction('pullrefreshandloadmore/updateState')({ MyCouponFooterRefOnFinish }));
  yield* tell(false);
  yield* work;
  yield* tell(true);
}

const usedAtOf = (couponID: CouponId) =>
  operations.select(({ myCoupon }) => {
    const record = myCoupon.detailDataMap[couponID];
    return record?.error ? undefined : record?.base.usedAt;
  });

/** The coupon's own state tells whether a use without an answer has counted. */
function* hasCounted(couponID: CouponId): Step<boolean> {
  const before = yield* usedAtOf(couponID);
  yield* operations.put.resolve(createAction('myCoupon/prepareDetailData')({ couponID }));
  const usedAt = yield* usedAtOf(couponID);
  return !!usedAt && usedAt !== before;
}

function* outcomeOf(
  reply: ApiResponse<{ detail?: string }>,
  couponID: CouponId,
  isRepeated: boolean,
): Step<UseCouponStatus> {
  if (!reply) return (yield* hasCounted(couponID)) ? SUCCESS : FAILED;
  const detail = reply.data?.detail;
  if (isSuccess(reply)) return SUCCESS;
  if (detail === 'Invalid staff code.') return INVALID;
  // Used by the try before, whose answer was lost on the way.
  return isRepeated && detail === 'Coupon is used.' ? SUCCESS : FAILED;
}

export const myCoupon = defineModel('myCoupon', {
  state,
  resetOn: 'users/logoutUser',
  reducers: {
    // A use that is under way, or got no answer, is the same one when its coupon is opened again.
    resetState: ({ lastUse }) => ({ ...state, lastUse }),
    updateUseCouponStatus: (slice, { payload }) => ({ ...slice, useCouponStatus: payload.status }),
    addDetailData: (slice, { payload: { couponID, data } }) => ({
      ...slice,
      detailDataMap: { ...slice.detailDataMap, [couponID]: data },
    }),
    markUsed: (slice, { payload: { couponID } }) => {
      const used_at = new Date().toISOString();
      const record = slice.detailDataMap[couponID];
      return {
        ...slice,
        coupons: slice.coupons.map((entry) =>
          isSameCoupon(entry.original.id, couponID)
            ? { ...entry, original: { ...entry.original, used_at: entry.original.used_at || used_at } }
            : entry,
        ),
        detailDataMap:
          !record || record.error
            ? slice.detailDataMap
            : {
                ...slice.detailDataMap,
                [couponID]: { ...record, base: { ...record.base, usedAt: record.base.usedAt || used_at } },
              },
      };
    },
  },
  effects: {
    refreshMyCoupon: latest(function* ({ payload }, { select }) {
      const [tab, uid] = yield* select(
        ({ myCoupon, users }) => [myCoupon.currentTabIndex, users.userInfo.uid] as const,
      );
      yield* withFooter(loadFirstPage(couponsOf(tab, uid, payload?.forReward ? -1 : tab)));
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

    *prepareDetailData({ payload: { couponID } }, { call, put, select }) {
      const show = (data?: CouponDetail) => put(createAction('myCoupon/addDetailData')({ couponID, data }));
      const { myCoupon, users } = yield* select((root) => root);
      const listed = myCoupon.coupons.find(({ original }) => isSameCoupon(original.id, couponID));
      if (listed) yield* show(getCouponDetailData(listed.original, Date.now()));
      // At a new try the page waits again.
      else if (myCoupon.detailDataMap[couponID]?.error) yield* show();

      const isOnline = yield* call(networkAvailable);
      const reply = isOnline ? yield* call(getCouponDetail, users.userInfo.uid, couponID) : undefined;
      const entry = reply?.status === 200 ? readRecord(reply.data, toEntry) : undefined;
      if (!entry) {
        // What is known stays; else the page says that nothing is.
        const isKnown = yield* select((root) => !!root.myCoupon.detailDataMap[couponID]);
        if (!isKnown) yield* show({ id: couponID, error: 'NO_NETWORK' });
        return;
      }
      const { coupons } = yield* select((root) => root.myCoupon);
      const isListed = ({ original }: CouponEntry) => isSameCoupon(original.id, couponID);
      if (coupons.some(isListed)) {
        const renewed = coupons.map((held) => (isListed(held) ? entry : held));
        yield* put(createAction('myCoupon/updateState')({ coupons: renewed }));
      }
      yield* show(getCouponDetailData(entry.original, Date.now()));
    },

    useCoupon: latest(function* ({ payload: { couponID, code } }, { call, put, select }) {
      const { lastUse } = yield* select((root) => root.myCoupon);
      const isRepeated = lastUse?.answer !== 'given' && isSameCoupon(lastUse?.couponID, couponID);
      const note = (answer: NonNullable<MyCouponState['lastUse']>['answer']) =>
        put(createAction('myCoupon/updateState')({ lastUse: { couponID, answer } }));
      const end = (status: UseCouponStatus) => put(createAction('myCoupon/updateUseCouponStatus')({ status }));

      yield* end(TYPING);
      yield* note('awaited');
      if (!(yield* call(networkAvailable, true))) {
        yield* note(isRepeated ? 'missing' : 'given');
        return yield* end(NO_NETWORK);
      }
      const reply = yield* call(askToUse, couponID, code);
      const status = yield* outcomeOf(reply, couponID, isRepeated);
      yield* note(reply || status === SUCCESS ? 'given' : 'missing');
      if (status === SUCCESS) yield* put(createAction('myCoupon/markUsed')({ couponID }));
      if (reply && status !== INVALID) yield* put(createAction('myCoupon/prepareDetailData')({ couponID }));
      yield* end(status);
    }),
  },
});
