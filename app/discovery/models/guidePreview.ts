import { isSuccess, trackRequest } from '@/core/requestStatus';
import { createAction, defineModel, latest } from '@/core/store';
import {
  parseGuideBrand,
  RECEIPT_GUIDE_TYPE,
  RECYCLING_GUIDE_TYPE,
  type GuideBrand,
  type GuideEntry,
  type GuideImage,
  type GuideType,
  type ServerGuide,
} from '@/discovery/records/guides';
import { getBarcodePartnerBrand, getGuidesList } from '@/discovery/services';
import { i18n } from '@/localisation/i18n';
import { readPictureSize } from '@/platform/pictureSize';

type GuidePreviewState = {
  /** An empty array until the guides have loaded. */
  guidesList: [] | Partial<Record<GuideType, GuideEntry>>;
  /** In pairs, as `parseGuideBrand` returns them. */
  guideBrands: GuideBrand[][];
  // The state of the latest requests for `guidesList` and for `guideBrands`.
  isGuidesListLoading: boolean;
  hasGuidesListFailed: boolean;
  isGuidesBrandsLoading: boolean;
  hasGuidesBrandsFailed: boolean;
};

declare module '@/core/store' {
  interface RootState {
    guidePreview: GuidePreviewState;
  }
  interface Actions {
    'guidePreview/getGuidesList': undefined;
    'guidePreview/getBrands': undefined;
  }
}

const guideTypes: string[] = [...RECYCLING_GUIDE_TYPE, ...RECEIPT_GUIDE_TYPE].map(({ type }) => type);
const sortField = () => (i18n.locale === 'en' ? 'name' : 'id');

/** Also reads the picture's size, so that the page can reserve its space before it loads. */
const readImage = async (uri: string | null | undefined): Promise<GuideImage> =>
  uri ? { uri, ...(await readPictureSize(uri)) } : {};

const readGuide = async (guide: ServerGuide): Promise<[string, GuideEntry]> => {
  const chinese = guide.translations?.find((texts) => texts?.language === 'zh-Hant') ?? {};
  const texts = i18n.locale === 'zh-hk' ? chinese : guide;
  const [firstImage, secondImage] = await Promise.all([
    readImage(texts.first_image_url),
    readImage(texts.second_image_url),
  ]);
  return [
    guide.type,
    {
      firstTitle: texts.first_title,
      firstImage,
      secondTitle: texts.second_title,
      secondImage,
      receiptPartner: parseGuideBrand(guide.receipt_partner),
      oclPartner: parseGuideBrand(guide.ocl_partner),
    },
  ];
};

const update = createAction('guidePreview/updateState');

export const guidePreview = defineModel('guidePreview', {
  state: {
    guidesList: [],
    guideBrands: [],
    isGuidesListLoading: false,
    hasGuidesListFailed: false,
    isGuidesBrandsLoading: false,
    hasGuidesBrandsFailed: false,
  },
  effects: {
    getGuidesList: latest(function* (_, { call, put }) {
      yield* trackRequest(
        (status) =>
          put(update({ isGuidesListLoading: status === 'loading', hasGuidesListFailed: status === 'failed' })),
        function* () {
          const response = yield* call(getGuidesList, sortField());
          if (!isSuccess(response)) return false;
          const guides = response.data.filter((guide) => guideTypes.includes(guide?.type));
          const entries = yield* call(() => Promise.all(guides.map(readGuide)));
          yield* put(update({ guidesList: Object.fromEntries(entries) }));
          return true;
        },
      );
    }),

    getBrands: latest(function* (_, { call, put }) {
      yield* trackRequest(
        (status) =>
          put(update({ isGuidesBrandsLoading: status === 'loading', hasGuidesBrandsFailed: status === 'failed' })),
        function* () {
          const response = yield* call(getBarcodePartnerBrand, sortField());
          if (!isSuccess(response)) return false;
          yield* put(update({ guideBrands: parseGuideBrand(response.data) }));
          return true;
        },
      );
    }),
  },
});
