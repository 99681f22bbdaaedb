import { useEffect, type ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CardItemV2 } from '@/campaigns/components/CardItemV2';
import { referFriend } from '@/community/flows';
import { enLocaleNumberFormatter } from '@/core/numbers';
import { createAction, dispatch, useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { ClickableText } from '@/kit/Buttons';
import { FOREST, GREY_FOR_LINE, MUSTARD, WHITE } from '@/kit/look/colours';
import { scaleSize } from '@/kit/look/sizes';
import { bold, regular, semiBold, theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';
import { SingleLevelMission } from '@/missions/components/LevelMissions';
import { SectionTitle } from '@/missions/components/MissionParts';

// The sections of the friend referral page, from top to bottom.

export function FlatListHeader() {
  const t = useText();
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.header, { paddingTop: top }]}>
      <Image source={require('@assets/images/mission/referralHeader.png')} style={styles.headerPicture} />
      <BaseText role="heading" style={[styles.headerText, { top: top + theme.navBarHeight + scaleSize(8) }]}>
        {t('invite_friends')}
      </BaseText>
    </View>
  );
}

/** The points that the member has earned by referrals, and how many friends have joined. */
export function ReferralStatus() {
  const t = useText();
  const earnedPoints = useStore((state) => state.referral.earnedPoints);
  const joinedFriends = useStore((state) => state.referral.joinedFriends);
  const isEnglish = useStore((state) => state.settings.language === 'en');
  return (
    <View style={[styles.card, styles.status]}>
      <View style={styles.half}>
        <BaseText style={styles.label}>{t('you_earned')}</BaseText>
        <View style={styles.points}>
          <Image source={require('@assets/images/carbonCouponPointIcon.png')} style={styles.coin} />
          <BaseText style={styles.figure}>{enLocaleNumberFormatter(earnedPoints) || '-'}</BaseText>
        </View>
        {isEnglish && <BaseText style={styles.label}>{t('through_friends')}</BaseText>}
      </View>
      <View style={styles.line} />
      <View style={styles.half}>
        <BaseText style={styles.label}>{t('joined_friends')}</BaseText>
        <BaseText style={styles.figure}>{enLocaleNumberFormatter(joinedFriends) || '-'}</BaseText>
      </View>
    </View>
  );
}

/** The member's referral code, with a button to share it. */
export function ShareArea() {
  const t = useText();
  const code = useStore((state) => state.users.userInfo.memberShipID);
  return (
    <View style={[styles.card, styles.share]}>
      <BaseText style={styles.shareTitle}>{t('share_your_referral_code')}</BaseText>
      <BaseText style={styles.label}>{t('earn_lf_points_and_go_greeen_together')}</BaseText>
      <View style={styles.codeRow}>
        <BaseText style={styles.code}>{code}</BaseText>
        <ClickableText
          clickable
          text={t('referral_share')}
          onPress={() => referFriend(true)}
          textStyle={styles.shareButton}
        />
      </View>
    </View>
  );
}

/** The latest campaign that rewards a referral. */
export function ReferralCampaign() {
  const t = useText();
  const campaign = useStore((state) => state.referral.campaigns[0]);
  useEffect(() => dispatch(createAction('referral/getReferralCampaigns')()), []);
  if (!campaign) return null;
  return (
    <Section title={t('referral_campaign')}>
      <CardItemV2
        campaign={campaign}
        imageStyle={styles.campaignPicture}
        itemDetailInfoSectionStyle={styles.campaignTexts}
      />
    </Section>
  );
}

/** The member's mission to refer friends. */
export function ReferralMission() {
  const t = useText();
  const mission = useStore((state) => state.referral.missions[0]);
  useEffect(() => dispatch(createAction('referral/getReferralMissions')()), []);
  if (!mission) return null;
  return (
    <Section title={t('referral_mission')}>
      <View style={styles.mission}>
        <SingleLevelMission isReferral levelMission={mission} />
      </View>
    </Section>
  );
}

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <SectionTitle text={title} />
    {children}
  </View>
);

const side = theme.spacing[16];

const styles = StyleSheet.create({
  header: { backgroundColor: MUSTARD },
  headerPicture: { width: scaleSize(375), height: scaleSize(256) },
  headerText: { position: 'absolute', left: theme.spacing[24], ...bold(24), color: FOREST },

  card: {
    marginHorizontal: side,
    borderRadius: scaleSize(12),
    backgroundColor: WHITE,
    boxShadow: theme.shadow.card,
  },
  // Overlaps the bottom of the header picture.
  status: { flexDirection: 'row', marginTop: scaleSize(-16), paddingVertical: side },
  half: { flex: 1, alignItems: 'center', gap: theme.spacing[4], paddingHorizontal: theme.spacing[8] },
  line: { width: 1, backgroundColor: GREY_FOR_LINE },
  label: { ...regular(12), textAlign: 'center', color: theme.description },
  points: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[4] },
  coin: { width: scaleSize(24), height: scaleSize(24) },
  figure: { ...theme.H2, color: theme.primaryFontColor },

  share: { gap: theme.spacing[4], marginVertical: side, padding: side },
  shareTitle: { ...semiBold(16), textAlign: 'center', color: theme.primaryFontColor },
  codeRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: theme.spacing[8],
    paddingHorizontal: side,
    borderWidth: 1,
    borderColor: GREY_FOR_LINE,
    borderRadius: scaleSize(8),
  },
  code: { ...semiBold(16), color: theme.secondaryFontColor },
  shareButton: { paddingVertical: theme.spacing[12], ...bold(14), color: theme.buttonWithoutBorderColor },

  section: { gap: theme.spacing[12], marginTop: theme.spacing[8] },
  campaignPicture: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  campaignTexts: { marginVertical: scaleSize(10), marginHorizontal: theme.spacing[12], padding: 0 },
  mission: { marginHorizontal: side },
});
