import { isSuccess } from '@/core/outcomes';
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
  /** An empty list until the guides have come. */
  guidesList: [] | Partial<Record<GuideType, GuideEntry>>;
  /** In pairs. */
  guideBrands: GuideBrand[][];
  isGuidesListLoading: boolean;
  /** The last time that they were asked for, they did not come. */
  hasGuidesListError: boolean;
  isGuidesBrandsLoading: boolean;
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

/** With its size, so that the page can keep its place before it is there. */
const readImage = async (uri: string | null | undefined): Promise<GuideImage> =>
  uri ? { uri, ...(await readPictureSize(uri)) } : {};

const readGuide = async (guide: ServerGuide): Promise<[string, GuideEntry]> => {
  const chinese = guide.translations?.find(({ language }) => language === 'zh-Hant') ?? {};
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

export const guidePreview = defineModel('guidePreview', {
  state: {
    guidesList: [],
    guideBrands: [],
    isGuidesListLoading: false,
    hasGuidesListError: false,
    isGuidesBrandsLoading: false,
  },
  effects: {
    getGuidesList: latest(function* (_, { call, put }) {
      yield* put(createAction('guidePreview/updateState')({ isGuidesListLoading: true, hasGuidesListError: false }));
      const reply = yield* call(getGuidesList, sortField());
      const hasGuidesListError = !isSuccess(reply) || !Array.isArray(reply.data);
      if (!hasGuidesListError) {
        const guides = reply.data.filter(({ type }) => guideTypes.includes(type));
        const entries = yield* call(() => Promise.all(guides.map(readGuide)));
        yield* put(createAction('guidePreview/updateState')({ guidesList: Object.fromEntries(entries) }));
      }
      yield* put(createAction('guidePreview/updateState')({ isGuidesListLoading: false, hasGuidesListError }));
    }),

    getBrands: latest(function* (_, { call, put }) {
      yield* put(createAction('guidePreview/updateState')({ isGuidesBrandsLoading: true }));
      const reply = yield* call(getBarcodePartnerBrand, sortField());
      if (isSuccess(reply) && Array.isArray(reply.data)) {
        yield* put(createAction('guidePreview/updateState')({ guideBrands: parseGuideBrand(reply.data) }));
      }
      yield* put(createAction('guidePreview/updateState')({ isGuidesBrandsLoading: false }));
    }),
  },
});
