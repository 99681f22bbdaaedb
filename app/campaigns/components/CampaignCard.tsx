import type { ReactNode } from 'react';
import {
  StyleSheet,
  TouchableOpacity,
  View,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { LeftDaysDisplay, TagDisplay } from '@/campaigns/components/CardBadges';
import { clickCampaignCard } from '@/campaigns/flows';
import type { CampaignCardData } from '@/campaigns/records/card';
import { BaseText } from '@/kit/BaseText';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { scaleSize } from '@/kit/look/sizes';
import { bold, semiBold, theme } from '@/kit/look/theme';

type CampaignCardProps = {
  campaign: CampaignCardData;
  /** Opens the campaign by default. */
  onPress?: () => void;
  /** Half as wide as the page. Shows the partner's name only if there is just one. */
  isSmall?: boolean;
  style?: StyleProp<ViewStyle>;
  pictureStyle?: StyleProp<ImageStyle>;
  textsStyle?: StyleProp<ViewStyle>;
  nameStyle?: StyleProp<TextStyle>;
  /** Shown over the picture. */
  sign?: ReactNode;
  /** The campaign's reward or price, shown below the texts. */
  children: ReactNode;
};

/** The common base of all campaign cards. */
export function CampaignCard({
  campaign,
  isSmall = false,
  style,
  pictureStyle,
  textsStyle,
  nameStyle,
  ...props
}: CampaignCardProps) {
  const { onPress = () => clickCampaignCard(campaign), sign, children } = props;
  const { doubleTagConfig, discountTagConfig } = campaign;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.8}
      onPress={onPress}
      style={[styles.card, isSmall && styles.smallCard, style]}
    >
      <View>
        <CustomFastImage
          source={{ uri: campaign.campaignPhoto }}
          imageStyle={[isSmall && styles.smallPicture, pictureStyle]}
        />
        <TagDisplay smallSize={isSmall} doubleTagConfig={doubleTagConfig} discountTagConfig={discountTagConfig} />
        {sign}
      </View>
      <View style={[styles.texts, isSmall && styles.smallTexts, textsStyle]}>
        <BaseText numberOfLines={1} style={isSmall ? styles.smallBrand : styles.brands}>
          {isSmall ? campaign.brandName : campaign.allBrandsNameDisplay}
        </BaseText>
        <BaseText numberOfLines={isSmall ? 3 : 2} style={[isSmall ? styles.smallName : styles.name, nameStyle]}>
          {campaign.campaignDescription}
        </BaseText>
        {children}
      </View>
      <LeftDaysDisplay leftDays={campaign.leftDays} />
    </TouchableOpacity>
  );
}

export const smallCardSize = { width: scaleSize(162), height: scaleSize(222) };
export const smallPictureSize = { width: smallCardSize.width, height: scaleSize(108) };
const corner = scaleSize(8);

const styles = StyleSheet.create({
  card: {
    marginLeft: theme.spacing[16],
    borderRadius: corner,
    backgroundColor: theme.primaryBackgroundColor,
    boxShadow: theme.shadow.card,
  },
  texts: { gap: theme.spacing[4] },
  brands: { ...theme.P1, color: theme.secondaryFontColor },
  name: { ...theme.P2, color: theme.secondaryFontColor },

  smallCard: smallCardSize,
  smallPicture: { ...smallPictureSize, borderTopLeftRadius: corner, borderTopRightRadius: corner },
  smallTexts: { flex: 1, paddingTop: theme.spacing[8], paddingHorizontal: theme.spacing[12] },
  smallBrand: { ...bold(12), color: theme.secondaryFontColor },
  smallName: { ...semiBold(12), color: theme.secondaryFontColor },
});
