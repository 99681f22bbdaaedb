import { ownId } from '@/community/records/community';
import { parseNewsFeed, type NewsFeed, type ServerNews } from '@/community/records/news';
import { getNewsFeedDetail, getNewsFeedList } from '@/community/services';
import { appendPage, getNextPageLink } from '@/core/paging';
import { readRecords } from '@/core/records';
import type { ServerResponse } from '@/core/requests';
import { isSuccess, loadRecord, trackRequest, withLoadingFlag } from '@/core/requestStatus';
import { createAction, defineModel, latest, sagaEffects, type RootState } from '@/core/store';

type NewsFeedState = {
  newsFeedList: NewsFeed[];
  pageLink: string | null;
  /** True after a page without any news has loaded. */
  endList: boolean;
  loading: boolean;
  /** The first page could not be loaded. */
  hasFailed: boolean;
  loadingMore: boolean;
  newsFeedDetail: Partial<NewsFeed>;
  detailStatus: 'none' | 'error' | 'success';
  /** The server no longer has the item. */
  isDetailGone: boolean;
};

declare module '@/core/store' {
  interface RootState {
    newsFeedModel: NewsFeedState;
  }
  interface Actions {
    'newsFeedModel/getNewsFeedList': undefined;
    'newsFeedModel/getNewsFeedListMore': undefined;
    'newsFeedModel/getNewsFeedDetail': { id: number | string };
    'newsFeedModel/setNewsFeedList': { list?: ServerNews[]; pageLink: string };
    'newsFeedModel/clearList': undefined;
  }
}

const statusOf = { loading: 'none', failed: 'error', notFound: 'error', loaded: 'success' } as const;

const noNews = {
  newsFeedList: [],
  pageLink: null,
  endList: false,
  loading: false,
  hasFailed: false,
  loadingMore: false,
};

const show = (fields: Partial<NewsFeedState>) => sagaEffects.put(createAction('newsFeedModel/updateState')(fields));
const addPage = (response: ServerResponse<ServerNews[]>) =>
  sagaEffects.put(
    createAction('newsFeedModel/setNewsFeedList')({ list: response.data, pageLink: getNextPageLink(response) }),
  );

/** The news of the member's community. */
export const newsFeedModel = defineModel('newsFeedModel', {
  state: { ...noNews, newsFeedDetail: {}, detailStatus: 'none', isDetailGone: false },
  resetOn: 'users/logoutUser',
  reducers: {
    clearList: (state) => ({ ...state, ...noNews }),
    setNewsFeedList: (state, { payload: { list, pageLink } }) => {
      if (!Array.isArray(list)) return state;
      const page = readRecords(list, parseNewsFeed);
      const newsFeedList = appendPage(state.newsFeedList, page, ({ id }) => id);
      return { ...state, newsFeedList, pageLink, endList: !page.length };
    },
  },
  effects: {
    getNewsFeedList: latest(function* (_, { call, put, select }) {
      const communityId = yield* select(ownId);
      if (communityId == null) {
        yield* put(createAction('newsFeedModel/clearList')());
        return;
      }
      yield* trackRequest(
        (status) => show({ loading: status === 'loading', hasFailed: status === 'failed' }),
        function* () {
          const response = yield* call(getNewsFeedList, { communityId });
          if (!isSuccess(response)) return false;
          yield* put(createAction('newsFeedModel/clearList')());
          yield* addPage(response);
          return true;
        },
      );
    }),

    getNewsFeedListMore: latest(function* (_, { call, select }) {
      const selectPage = ({ newsFeedModel: { newsFeedList, pageLink } }: RootState) => ({ newsFeedList, pageLink });
      const { newsFeedList, pageLink } = yield* select(selectPage);
      if (!pageLink) return;
      yield* withLoadingFlag(
        (loadingMore) => show({ loadingMore }),
        function* () {
          const response = yield* call(getNewsFeedList, { pageLink });
          // If the list was refreshed in the meantime, this page no longer follows it.
          const isItsNextPage = (yield* select(selectPage)).newsFeedList === newsFeedList;
          if (isSuccess(response) && isItsNextPage) yield* addPage(response);
        },
      );
    }),

    getNewsFeedDetail: latest(({ payload: { id } }) =>
      loadRecord({
        request: [getNewsFeedDetail, id],
        parse: parseNewsFeed,
        save: (newsFeedDetail) => show({ newsFeedDetail }),
        show: (status) => show({ detailStatus: statusOf[status], isDetailGone: status === 'notFound' }),
      }),
    ),
  },
});
