import { sheet, transparentSheet, type RouteTable } from '@/core/routeOptions';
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
    /** The page loads the store by this id. */
    DiscoverStoreDetailV2: { store: { id: number } };
    SelectedPage: {
      /** `fromMain`: the results replace this page. Otherwise the app goes back to the results below it. */
      data: { text: FilterType; fromMain?: boolean };
      selected?: StoreFilterSelection;
      /** Each selection starts a search at once, and only one material can be selected. */
      isSingleSelect?: boolean;
    };
    /** `seeNearby` sets the title "See nearby". `dataLoaded`, from the filter page, keeps the title as it was. */
    LocationFilterResult: { seeNearby?: boolean; dataLoaded?: boolean } | undefined;
    DiscoverBrandList: undefined;
    BrandDetail: { id: number };
    /**
     * `subCategories` are the materials to choose from, by default all. `category` is the id of the first one to show,
     * a string if it comes from a link.
     */
    LocationInstructions: { subCategories?: Subcategory[]; category?: number | string | null } | undefined;
  }
}

export const discoveryRoutes = {
  ReportWebView: { screen: () => ReportWebView, options: sheet },
  GuidePreviewV2: { screen: () => GuidePreviewV2, options: transparentSheet },
  GuidePreviewImage: { screen: () => GuidePreviewImage },
  DiscoverStoreDetailV2: { screen: () => DiscoverStoreDetailV2 },
  SelectedPage: { screen: () => SelectedPage },
  LocationFilterResult: { screen: () => LocationFilterResult },
  DiscoverBrandList: { screen: () => BrandList },
  BrandDetail: { screen: () => BrandDetail },
  LocationInstructions: { screen: () => LocationInstructions },
} satisfies RouteTable;
