import type { NewsFeed } from '@/community/records/community';
import { defineModel } from '@/core/store';

type NewsFeedState = {
  newsFeedList: NewsFeed[];
  pageLink: string | null;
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
    'newsFeedModel/setNewsFeedList': { list?: object[]; pageLink?: string };
    'newsFeedModel/clearList': undefined;
  }
}

const noNews = { newsFeedList: [], pageLink: null, endList: false, loading: false, loadingMore: false };

export const newsFeedModel = defineModel('newsFeedModel', {
  state: { ...noNews, newsFeedDetail: {}, detailStatus: 'none' },
  reducers: { clearList: (state) => ({ ...state, ...noNews }) },
});
