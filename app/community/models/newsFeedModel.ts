import { ownId } from '@/community/records/community';
import { parseNewsFeed, type NewsFeed, type ServerNews } from '@/community/records/news';
import { getNewsFeedDetail, getNewsFeedList } from '@/community/services';
import { isSuccess, tellPhase } from '@/core/outcomes';
import { subHeaderLink } from '@/core/paging';
import type { Reply } from '@/core/requests';
import { createAction, defineModel, latest, operations } from '@/core/store';

type NewsFeedState = {
  newsFeedList: NewsFeed[];
  pageLink: string | null;
  /** A page without news has come. */
  endList: boolean;
  loading: boolean;
  loadingMore: boolean;
  newsFeedDetail: Partial<NewsFeed>;
  detailStatus: 'none' | 'error' | 'success';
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

const noNews = { newsFeedList: [], pageLink: null, endList: false, loading: false, loadingMore: false };

const show = (fields: Partial<NewsFeedState>) => operations.put(createAction('newsFeedModel/updateState')(fields));
const add = ({ data, headers }: Reply<ServerNews[]>) =>
  operations.put(createAction('newsFeedModel/setNewsFeedList')({ list: data, pageLink: subHeaderLink(headers?.link) }));

/** The news of the member's community. */
export const newsFeedModel = defineModel('newsFeedModel', {
  state: { ...noNews, newsFeedDetail: {}, detailStatus: 'none' },
  resetOn: 'users/logoutUser',
  reducers: {
    clearList: (state) => ({ ...state, ...noNews }),
    setNewsFeedList: (state, { payload: { list, pageLink } }) => {
      if (!Array.isArray(list)) return state;
      const newsFeedList = [...state.newsFeedList, ...list.map(parseNewsFeed)];
      return { ...state, newsFeedList, pageLink, endList: !list.length };
    },
  },
  effects: {
    getNewsFeedList: latest(function* (_, { call, put, select }) {
      const communityId = yield* select(ownId);
      yield* put(createAction('newsFeedModel/clearList')());
      if (communityId == null) return;
      yield* tellPhase(
        (phase) => show({ loading: phase === 'awaited' }),
        function* () {
          const reply = yield* call(getNewsFeedList, { communityId });
          if (isSuccess(reply)) yield* add(reply);
          return isSuccess(reply);
        },
      );
    }),

    getNewsFeedListMore: latest(function* (_, { call, select }) {
      const link = (root: { newsFeedModel: NewsFeedState }) => root.newsFeedModel.pageLink;
      const pageLink = yield* select(link);
      if (!pageLink) return;
      yield* show({ loadingMore: true });
      const reply = yield* call(getNewsFeedList, { pageLink });
      // The list has begun anew meanwhile: this page is not its next one.
      if ((yield* select(link)) !== pageLink) return;
      if (isSuccess(reply)) yield* add(reply);
      yield* show({ loadingMore: false });
    }),

    getNewsFeedDetail: latest(function* ({ payload: { id } }, { call }) {
      yield* show({ detailStatus: 'none' });
      const reply = yield* call(getNewsFeedDetail, id);
      if (isSuccess(reply)) yield* show({ newsFeedDetail: parseNewsFeed(reply.data), detailStatus: 'success' });
      else yield* show({ detailStatus: 'error' });
    }),
  },
});
