import { defineModel } from '@/core/store';
import type { GuideBrand, GuideEntry, GuideType } from '@/discovery/records/guides';

type GuidePreviewState = {
  /** An empty list until the guides have come. */
  guidesList: [] | Partial<Record<GuideType, GuideEntry>>;
  /** In rows of two. */
  guideBrands: GuideBrand[][];
  isGuidesListLoading: boolean;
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

export const guidePreview = defineModel('guidePreview', {
  state: { guidesList: [], guideBrands: [], isGuidesListLoading: false, isGuidesBrandsLoading: false },
});
