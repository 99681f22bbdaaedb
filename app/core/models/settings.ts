import { getMessageTime } from '@/core/dates';
import { isSuccess } from '@/core/requestStatus';
import { getGuestInfoBar, getHomeGreetingSection, getUserInfoBar } from '@/core/services';
import { createAction, defineModel, latest, type Action } from '@/core/store';
import { getCMSLanguage, i18n } from '@/localisation/i18n';
import { appVersion } from '@/platform/device';
import { isOnline, onNetworkChange } from '@/platform/network';

export const MissionCardStyle = { YELLOW: 'YELLOW', GREEN: 'GREEN', SKY: 'SKY' } as const;

/** A message in the form that the message pages need. */
export type InfoBarMessage = {
  messageId?: number;
  messageTitle?: string;
  messageContent?: string;
  messageDate?: string | null;
  isMessageRead?: boolean;
  messageLink?: string | null;
};
export type InfoBarItem = { displayContent?: string; message: InfoBarMessage; [field: string]: unknown };

export type GreetingSection = {
  background_image_signed_in_view_url?: string;
  background_image_guest_view_url?: string;
  mission_card_style?: string;
};

export type SettingsState = {
  language: 'en' | 'zh-hk' | null;
  isO2O: boolean;
  showOnBoarding: boolean;
  pushNotifications: boolean;
  /** The app's version when the member finished the first-run introduction; -1 before that. */
  oldVersion: string | -1;
  showDiscoverGuide: boolean;
  firstTimeOpenCamera: boolean;
  firstTimeOpenScanner: boolean;
  greetingCard: object;
  showInappPush: boolean;
  greetingSection: GreetingSection;
  infoBar?: InfoBarItem[];
  hasGuide?: boolean;
  tutorialType?: 'home' | 'discover';
  returnType?: 'home' | 'goback';
};

declare module '@/core/store' {
  interface RootState {
    settings: SettingsState;
  }
  interface Actions {
    'settings/changeLanguage': { language?: 'en' | 'zh-hk' | null; isStartUp?: boolean };
    'settings/storeAppVersionToLocal': undefined;
    'settings/updateNotifications': { pushNotifications: boolean };
    'settings/getHomeGreetingSection': undefined;
    'settings/getHomeInfoBar': undefined;
  }
  interface Prefetches {
    'settings/getHomeGreetingSection': GreetingSection;
  }
}

type ServerMessage = Record<string, any>;

const memberItem = (item: ServerMessage): InfoBarItem => ({
  ...item,
  displayContent: item.information_content ?? item.content,
  message: {
    messageId: item.message,
    messageTitle: item.title,
    messageContent: item.content,
    messageDate: getMessageTime(item.received_date),
    isMessageRead: item.is_read,
    messageLink: item.url,
  },
});

const guestItem = (item: ServerMessage): InfoBarItem => {
  const message: ServerMessage | undefined = item.message;
  return {
    ...item,
    displayContent: item.content,
    message: message
      ? {
          messageId: message.id,
          messageTitle: message.title,
          messageContent: message.content,
          messageDate: getMessageTime(message.scheduled_date),
          isMessageRead: message.is_read,
          messageLink: message.url,
        }
      : {},
  };
};

const waitUntilOnline = () =>
  new Promise<void>((resolve) => {
    const stop = onNetworkChange((online) => {
      if (!online) return;
      stop();
      resolve();
    });
  });

export const settings = defineModel('settings', {
  state: {
    language: null,
    isO2O: false,
    showOnBoarding: true,
    pushNotifications: false,
    oldVersion: -1,
    showDiscoverGuide: false,
    firstTimeOpenCamera: false,
    firstTimeOpenScanner: false,
    greetingCard: {},
    showInappPush: false,
    greetingSection: {},
    infoBar: [],
  },
  resetOn: 'users/logoutUser',
  resetFields: ['infoBar'],
  effects: {
    changeLanguage: latest(function* ({ payload: { language, isStartUp } }, { call, put, select }) {
      if (!language) return;
      i18n.locale = language;
      yield* put(createAction('settings/updateState')({ language }));
      const installation: Record<string, unknown> = { language: getCMSLanguage(language) };
      if (isStartUp) installation.customer = yield* select((state) => state.users.userInfo.id);
      yield* put(createAction('users/patchAppInstallation')(installation));
      if (isStartUp) return;
      let rewardTabs: Action = createAction('offerContainer/updateOfferTabConfigLanguage')();
      if (!(yield* call(isOnline))) {
        yield* put(rewardTabs);
        yield* call(waitUntilOnline);
        // The open tab could not load its rewards without a connection: load the tabs again.
        rewardTabs = createAction('offerContainer/getOfferTabConfig')();
      }
      // Load all texts of the server again, in the new language.
      const missionOptions = { haveLoading: true, updateHomeMissionList: true };
      for (const action of [
        createAction('campaignList/homeWhatsNewListRefresh')(),
        createAction('settings/getHomeInfoBar')(),
        createAction('missionList/getFeaturedBasicMissionList')({ updateHomeMissionList: true }),
        createAction('missionList/getHabitualMissions')(missionOptions),
        createAction('missionList/getGroupMissions')(missionOptions),
        rewardTabs,
        createAction('guidePreview/getGuidesList')(),
        createAction('guidePreview/getBrands')(),
        createAction('inboxMessages/refreshMessages')(),
        createAction('stores/storeInitData')(),
        createAction('community/reloadCommunity')(),
      ]) {
        yield* put(action);
      }
    }),

    *storeAppVersionToLocal(_, { put }) {
      yield* put(
        createAction('settings/updateState')({
          oldVersion: appVersion,
          showDiscoverGuide: true,
          firstTimeOpenCamera: true,
          firstTimeOpenScanner: true,
        }),
      );
    },

    *updateNotifications({ payload }, { put }) {
      yield* put(createAction('settings/updateState')({ ...payload }));
    },

    *getHomeGreetingSection({ prefetch }, { call, put }) {
      let greetingSection = prefetch;
      if (!greetingSection) {
        const response = yield* call(getHomeGreetingSection);
        if (isSuccess(response)) greetingSection = response.data;
      }
      if (greetingSection) yield* put(createAction('settings/updateState')({ greetingSection }));
    },

    // `latest`, because a slow response in the old language, or for a guest, must not replace the newer one.
    getHomeInfoBar: latest(function* (_, { call, put, select }) {
      const { isLogin, userInfo } = yield* select((state) => state.users);
      const response = isLogin ? yield* call(getUserInfoBar, userInfo.uid) : yield* call(getGuestInfoBar);
      if (!isSuccess(response)) return;
      if (!response.data) yield* put(createAction('settings/updateState')({ infoBar: undefined }));
      else if (Array.isArray(response.data)) {
        const infoBar = response.data.map(isLogin ? memberItem : guestItem);
        yield* put(createAction('settings/updateState')({ infoBar }));
      }
    }),
  },
});
