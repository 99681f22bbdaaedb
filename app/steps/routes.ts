import type { StyleProp, TextStyle } from 'react-native';
import type { QrCodePayload } from '@/campaigns/records/participation';
import { CollectRewards } from '@/steps/screens/CollectRewards';
import { LevelSummary } from '@/steps/screens/LevelSummary';
import { LinkMyOctopusV2 } from '@/steps/screens/LinkMyOctopusV2';
import { OctopusTerms } from '@/steps/screens/OctopusTerms';
import { StepProgress } from '@/steps/screens/StepProgress';
import { TramexRides } from '@/steps/screens/TramexRides';
import { ZIDContainer } from '@/steps/screens/ZIDContainer';
import { ZIDErrorPage } from '@/steps/screens/ZIDErrorPage';
import { dimmedSheet, transparentSheet, type RouteTable } from '@/core/routeOptions';
import type { TextKey } from '@/localisation/i18n';

/** The key of a text in `campaignDetail`, without that prefix. */
type CampaignText = TextKey extends infer Key ? (Key extends `campaignDetail.${infer Name}` ? Name : never) : never;

declare module '@/core/navigation' {
  interface Routes {
    StepProgress: undefined;
    TramexRides: undefined;
    LevelSummary: undefined;
    /** Shows the rewards for rides, or the given reward popup. `showRating` asks for a rating afterwards. */
    CollectRewards: {
      afcTotalPoints?: number;
      afcTotalCarbonSave?: number;
      customRewardPopupProps?: Routes['CustomRewardPopup'];
      showRating?: boolean;
    };
    LinkMyOctopusV2: { fromSelectPage?: boolean } | undefined;
    OctopusTerms: {
      link: string;
      headers?: Record<string, string>;
      headerCenterTitle?: string;
      headerCenterStyle?: StyleProp<TextStyle>;
      hasButton?: boolean;
    };
    /** The parameters of a partner's QR code, with the points that the server gives for it. */
    ZIDContainer: QrCodePayload & { qrcode_type?: string; points?: number; brand?: string };
    ZIDErrorPage: { title: CampaignText; description: CampaignText; buttonText: CampaignText };
  }
}

export const stepsRoutes = {
  LevelSummary: { screen: () => LevelSummary },
  LinkMyOctopusV2: { screen: () => LinkMyOctopusV2 },
  OctopusTerms: { screen: () => OctopusTerms },
  CollectRewards: { screen: () => CollectRewards, options: dimmedSheet },
  StepProgress: { screen: () => StepProgress },
  TramexRides: { screen: () => TramexRides },
  ZIDContainer: { screen: () => ZIDContainer, options: transparentSheet },
  ZIDErrorPage: { screen: () => ZIDErrorPage, options: transparentSheet },
} satisfies RouteTable;
