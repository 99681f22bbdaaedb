import type { ReactNode } from 'react';
import { Image, StyleSheet, View, type LayoutChangeEvent } from 'react-native';
import { navGoBack, useFocusCheck } from '@/core/navigation';
import { BaseText } from '@/kit/BaseText';
import { ButtonText, ButtonTouchable, CustomButton } from '@/kit/Buttons';
import { LiveText } from '@/kit/LiveText';
import { WHITE, YELLOW_LIGHT } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { bold, regular, semiBold, theme } from '@/kit/look/theme';
import { Sheet } from '@/kit/Sheet';
import { useText } from '@/localisation/useText';
import { Reward } from '@/missions/components/MissionParts';
import { openMissionCampaign } from '@/missions/flows';

type MissionSheetProps = {
  /** The icon and colour for what the mission counts. */
  appearance?: { icon: number; backgroundColor: string };
  title?: string;
  time?: string;
  description?: string;
  /** Shown below the description. `onHeadLayout` includes its height. */
  reward: ReactNode;
  onHeadLayout?: (event: LayoutChangeEvent) => void;
  children?: ReactNode;
};

/** A sheet with the details of one mission, over the page that lists it. */
export function MissionSheet(props: MissionSheetProps) {
  const { appearance, title, time, description, reward, onHeadLayout, children } = props;
  const badge = appearance && (
    <View style={[styles.badge, { backgroundColor: appearance.backgroundColor }]}>
      <Image source={appearance.icon} style={styles.icon} />
    </View>
  );
  return (
    <Sheet badge={badge} onClose={navGoBack} bottomSpace={sheetBottomSpace}>
      <View onLayout={onHeadLayout} style={styles.head}>
        <LiveText role="heading" numberOfLines={3} style={styles.title}>
          {title}
        </LiveText>
        {!!time && <BaseText style={styles.time}>{time}</BaseText>}
        {!!description && (
          <BaseText numberOfLines={3} style={styles.description}>
            {description}
          </BaseText>
        )}
        {reward}
      </View>
      {children}
    </Sheet>
  );
}

export const sheetBottomSpace = theme.spacing[20];

type RewardBoxProps = { title: string; point?: number | null; coupon?: number | null };

export function RewardBox({ title, point, coupon }: RewardBoxProps) {
  const t = useText();
  return (
    <View style={styles.rewardBox}>
      <BaseText style={styles.rewardTitle}>{title}</BaseText>
      <View style={styles.rewards}>
        <BaseText style={styles.earn}>{t('rideCampaign.earn')}</BaseText>
        <Reward isLarge withPlus={false} value={point} />
        <Reward isLarge withPlus={false} kind="coupon" value={coupon} />
      </View>
    </View>
  );
}

/** Closes the sheet, and opens the mission's campaign if it has one. */
export function LearnMore({ campaignID }: { campaignID?: number | null }) {
  const isOnTop = useFocusCheck();
  const press = () => {
    if (!isOnTop()) return;
    navGoBack();
    openMissionCampaign(campaignID);
  };
  return (
    <CustomButton
      text="mission.learnMore"
      onPress={press}
      extraContainer={styles.learnMore}
      extraButtonTouchable={[ButtonTouchable.secondary, ButtonTouchable.large]}
      extraButtonText={ButtonText.secondary}
    />
  );
}

const badgeSize = scaleSize(58);

const styles = StyleSheet.create({
  badge: {
    width: badgeSize,
    height: badgeSize,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: badgeSize / 2,
    borderWidth: scaleSize(3),
    borderColor: WHITE,
  },
  icon: { width: scaleSize(32), height: scaleSize(32) },
  head: { alignItems: 'center', gap: theme.spacing[8], paddingTop: theme.spacing[20] },
  title: { ...bold(20), textAlign: 'center', color: theme.primaryFontColor },
  time: { ...regular(12), color: theme.description },
  description: { ...regular(14), textAlign: 'center', color: theme.secondaryFontColor },
  rewardBox: {
    alignSelf: 'stretch',
    alignItems: 'center',
    gap: theme.spacing[8],
    marginTop: theme.spacing[4],
    padding: theme.spacing[12],
    borderRadius: scaleSize(16),
    backgroundColor: YELLOW_LIGHT,
  },
  rewardTitle: { ...semiBold(14), textAlign: 'center', color: theme.primaryFontColor },
  rewards: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[12] },
  earn: { ...regular(14), color: theme.secondaryFontColor },
  learnMore: { width: scaleSize(326), marginTop: theme.spacing[16] },
});
