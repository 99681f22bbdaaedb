import type { BuyCouponData } from '@/campaigns/records/actionBar';
import type { QrCodePayload } from '@/campaigns/records/participation';
import { BindPopup } from '@/campaigns/screens/BindPopup';
import { BriselCampaignDetail } from '@/campaigns/screens/BriselCampaignDetail';
import { BriselCampaignLoading } from '@/campaigns/screens/BriselCampaignLoading';
import { BriselLFPointsPopup } from '@/campaigns/screens/BriselLFPointsPopup';
import { BuyCampaignModal } from '@/campaigns/screens/BuyCampaignModal';
import { CampaignDetail } from '@/campaigns/screens/CampaignDetail';
import { CheckLocationConfirmationPopup } from '@/campaigns/screens/CheckLocationConfirmationPopup';
import { EarningCampaignContainer } from '@/campaigns/screens/EarningCampaignContainer';
import { RemindLocationConfirmPopup } from '@/campaigns/screens/RemindLocationConfirmPopup';
import { RemindRecyclingPopup } from '@/campaigns/screens/RemindRecyclingPopup';
import { transparentCard, transparentSheet, type RouteTable } from '@/core/routeOptions';

declare module '@/core/navigation' {
  interface Routes {
    /** Links pass the id as a string. `from` is the page that opened the campaign, and is only logged. */
    CampaignDetail: { campaignID: number | string; from?: string };
    /** `swiperName` is the tab to open. */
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
  CampaignDetail: { screen: () => CampaignDetail },
  BriselCampaignDetail: { screen: () => BriselCampaignDetail },
  BriselCampaignLoading: { screen: () => BriselCampaignLoading, options: transparentCard },
  BuyCouponModal: { screen: () => BuyCampaignModal, options: transparentSheet },
  BriselLFPointsPopup: { screen: () => BriselLFPointsPopup, options: transparentSheet },
  RemindRecyclingPopup: { screen: () => RemindRecyclingPopup, options: transparentSheet },
  BindPopup: { screen: () => BindPopup, options: transparentSheet },
  EarningCampaignContainer: { screen: () => EarningCampaignContainer },
  CheckLocationConfirmationPopup: {
    screen: () => CheckLocationConfirmationPopup,
    options: transparentSheet,
  },
  RemindLocationPopup: {
    screen: () => RemindLocationConfirmPopup,
    options: transparentSheet,
  },
} satisfies RouteTable;
