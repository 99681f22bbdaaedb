import type { FilterType, GuideType, StoreFilterSelection, Subcategory } from '@/discovery/records';
import { clearSheet, sheet, unbuilt, type RouteTable } from '@/shell/routeOptions';

declare module '@/core/navigation' {
  interface Routes {
    ReportWebView: { link: string; headers?: Record<string, string> };
    GuidePreviewV2: undefined;
    GuidePreviewImage: { type: GuideType; swiperIndex: number };
    /** The page fetches the store itself. */
    DiscoverStoreDetailV2: { store: { id: number } };
    SelectedPage: {
      /** `fromMain` puts the results in place of this page instead of going back to them. */
      data: { text: FilterType; fromMain?: boolean };
      isSingleSelect?: boolean;
      selected?: StoreFilterSelection;
    };
    /** `dataLoaded` keeps the stores that a search has just found. */
    LocationFilterResult: { seeNearby?: boolean; dataLoaded?: boolean } | undefined;
    DiscoverBrandList: undefined;
    BrandDetail: { id: number };
    /** The materials to offer, all when there are none, and the one to begin with; a link gives its id as text. */
    LocationInstructions: { subCategories?: Subcategory[]; category?: number | string | null } | undefined;
  }
}

export const discoveryRoutes = {
  ReportWebView: { screen: unbuilt, options: sheet },
  GuidePreviewV2: { screen: unbuilt, options: clearSheet },
  GuidePreviewImage: { screen: unbuilt },
  DiscoverStoreDetailV2: { screen: unbuilt },
  SelectedPage: { screen: unbuilt },
  LocationFilterResult: { screen: unbuilt },
  DiscoverBrandList: { screen: unbuilt },
  BrandDetail: { screen: unbuilt },
  LocationInstructions: { screen: unbuilt },
} satisfies RouteTable;
