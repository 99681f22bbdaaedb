import { clearSheet, sheet, type RouteTable } from '@/core/routeOptions';
import type { GuideType } from '@/discovery/records/guides';
import type { FilterType, StoreFilterSelection, Subcategory } from '@/discovery/records/stores';
import { BrandDetail } from '@/discovery/screens/BrandDetail';
import { BrandList } from '@/discovery/screens/BrandList';
import { DiscoverStoreDetailV2 } from '@/discovery/screens/DiscoverStoreDetailV2';
import { GuidePreviewImage } from '@/discovery/screens/GuidePreviewImage';
import { GuidePreviewV2 } from '@/discovery/screens/GuidePreviewV2';
import { LocationFilterResult } from '@/discovery/screens/LocationFilterResult';
import { LocationInstructions } from '@/discovery/screens/LocationInstructions';
import { ReportWebView } from '@/discovery/screens/ReportWebView';
import { SelectedPage } from '@/discovery/screens/SelectedPage';

declare module '@/core/navigation' {
  interface Routes {
    ReportWebView: { link: string; headers?: Record<string, string> };
    GuidePreviewV2: undefined;
    GuidePreviewImage: { type: GuideType; swiperIndex: number } | undefined;
    /** The page fetches the store itself. */
    DiscoverStoreDetailV2: { store: { id: number } };
    SelectedPage: {
      /** `fromMain` puts the results in place of this page instead of going back to them. */
      data: { text: FilterType; fromMain?: boolean };
      selected?: StoreFilterSelection;
      /** Each choice searches at once, and one material takes the place of another. */
      isSingleSelect?: boolean;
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
  ReportWebView: { screen: () => ReportWebView, options: sheet },
  GuidePreviewV2: { screen: () => GuidePreviewV2, options: clearSheet },
  GuidePreviewImage: { screen: () => GuidePreviewImage },
  DiscoverStoreDetailV2: { screen: () => DiscoverStoreDetailV2 },
  SelectedPage: { screen: () => SelectedPage },
  LocationFilterResult: { screen: () => LocationFilterResult },
  DiscoverBrandList: { screen: () => BrandList },
  BrandDetail: { screen: () => BrandDetail },
  LocationInstructions: { screen: () => LocationInstructions },
} satisfies RouteTable;
