import type { BuyCouponData } from '@/campaigns/records/actionBar';
import type { QrCodePayload } from '@/campaigns/records/participation';
import { clearCard, clearSheet, unbuilt, type RouteTable } from '@/shell/routeOptions';

declare module '@/core/navigation' {
  interface Routes {
    /** A link gives the id as text. `from` names the opener in the event log. */
    CampaignDetail: { campaignID: number | string; from?: string };
    /** `swiperName` is the tab to go to. */
    BriselCampaignLoading: { swiperName?: string | null } | undefined;
    BriselCampaignDetail: { swiperName?: string | null; tab?: string; campaignID?: string } | undefined;
    BriselLFPointsPopup: undefined;
    RemindRecyclingPopup: undefined;
    BindPopup: undefined;
    BuyCouponModal: { data: BuyCouponData };
    EarningCampaignContainer: undefined;
    CheckLocationConfirmationPopup: {
      campaignID: number;
      location_name: string;
      currentLocation: { coords: { latitude: number; longitude: number }; timestamp: number };
      payload: QrCodePayload;
      firstButtonText?: string;
      secondButtonText?: string;
      secondButtonOnPress?: () => void;
    };
    RemindLocationPopup: undefined;
  }
}

export const campaignRoutes = {
  CampaignDetail: { screen: () => require('@/campaigns/screens/CampaignDetail').CampaignDetail },
  BriselCampaignDetail: { screen: unbuilt },
  BriselCampaignLoading: { screen: unbuilt, options: clearCard },
  BuyCouponModal: { screen: unbuilt, options: clearSheet },
  BriselLFPointsPopup: { screen: unbuilt, options: clearSheet },
  RemindRecyclingPopup: { screen: unbuilt, options: clearSheet },
  BindPopup: { screen: unbuilt, options: clearSheet },
  EarningCampaignContainer: { screen: unbuilt },
  CheckLocationConfirmationPopup: {
    screen: () => require('@/campaigns/screens/CheckLocationConfirmationPopup').CheckLocationConfirmationPopup,
    options: clearSheet,
  },
  RemindLocationPopup: {
    screen: () => require('@/campaigns/screens/RemindLocationConfirmPopup').RemindLocationConfirmPopup,
    options: clearSheet,
  },
} satisfies RouteTable;
