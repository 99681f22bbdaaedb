import { useState } from 'react';
import { Image, StyleSheet, TouchableOpacity, View, type ImageSourcePropType } from 'react-native';
import { logContentItem } from '@/core/analytics';
import { BRISEL_PHASE_END, BRISEL_PHASE_ONE } from '@/core/configuration';
import { getCurrentDate } from '@/core/dates';
import { navigate } from '@/core/navigation';
import { useStore } from '@/core/store';
import { HomeTitle } from '@/home/components/HomeTitle';
import { openForMember } from '@/home/flows/member';
import { Carousel } from '@/kit/Carousel';
import { BLACK } from '@/kit/look/colours';
import { deviceWidth, scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { PageDots } from '@/kit/PageDots';
import { i18n, type TextKey } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';

type Banner = {
  /** The text in the picture, for screen readers. */
  name: TextKey;
  enBanner: ImageSourcePropType;
  zhBanner: ImageSourcePropType;
  onPress: () => void;
};

const sponsor: Banner = {
  name: 'home.brisel_banner',
  enBanner: require('@assets/images/home/brisel_banner_en.png'),
  zhBanner: require('@assets/images/home/brisel_banner_zh.png'),
  onPress: () => {
    logContentItem('user_click', 'homepage_brisel_banner');
    navigate('BriselCampaignLoading');
  },
};
const firstTry = (isLogin: boolean): Banner => ({
  name: 'home.first_try_banner',
  enBanner: require('@assets/images/home/first_try_recycling_banner_en.png'),
  zhBanner: require('@assets/images/home/first_try_recycling_banner_zh.png'),
  onPress: () => {
    logContentItem('user_click', 'homepage_first_try_recycling_banner');
    openForMember(isLogin, () => navigate('Scanner', { scanType: 'RECYCLING', isFirstTryBanner: true }));
  },
});
const referral = (isLogin: boolean): Banner => ({
  name: 'friend_referral',
  enBanner: require('@assets/images/mission/enFriendsReferral.png'),
  zhBanner: require('@assets/images/mission/zhFriendsReferral.png'),
  onPress: () => {
    logContentItem('user_click', 'homepage_referral_banner');
    openForMember(isLogin, () => navigate('ReferralPage'));
  },
});

/** False if a date is missing or invalid, because comparing with NaN gives false. */
const isSponsorTime = (now: number): boolean =>
  now >= Date.parse(BRISEL_PHASE_ONE) && now < Date.parse(BRISEL_PHASE_END);

export function HomeBanners() {
  const isLogin = useStore((state) => state.users.isLogin);
  const isFirstTry = useStore((state) => state.users.showFirstTryBanner);
  const banners = [
    ...(isSponsorTime(getCurrentDate()) ? [sponsor] : []),
    ...(isFirstTry ? [firstTry(isLogin)] : []),
    referral(isLogin),
  ];
  return (
    <View style={styles.section}>
      <View style={styles.title}>
        <HomeTitle titleKey="home.banner_title" />
      </View>
      {/* When the banners change, the new key restarts the carousel at its first page. */}
      <Banners key={banners.map(({ name }) => name).join()} banners={banners} />
    </View>
  );
}

const autoplayMs = 3000;

function Banners({ banners }: { banners: Banner[] }) {
  const [page, setPage] = useState(0);
  const hasMany = banners.length > 1;
  return (
    <>
      <Carousel
        loop
        data={banners}
        width={deviceWidth}
        page={page}
        onSettle={setPage}
        autoplayMs={hasMany ? autoplayMs : undefined}
        renderPage={(banner) => <BannerImage {...banner} />}
      />
      {hasMany && (
        <PageDots
          count={banners.length}
          page={page}
          onPress={setPage}
          style={styles.dots}
          dotStyle={styles.dot}
          currentStyle={styles.currentDot}
        />
      )}
    </>
  );
}

export function BannerImage({ name, enBanner, zhBanner, onPress }: Banner) {
  const t = useText();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={t(name)}
      activeOpacity={0.8}
      onPress={onPress}
      style={styles.banner}
    >
      <Image source={i18n.locale === 'en' ? enBanner : zhBanner} resizeMode="contain" style={styles.picture} />
    </TouchableOpacity>
  );
}

const dotSize = scaleSize(5);

const styles = StyleSheet.create({
  section: { marginTop: theme.spacing[16] },
  title: { marginBottom: theme.spacing[12], paddingHorizontal: theme.spacing[16] },
  banner: { marginHorizontal: theme.spacing[16] },
  picture: { width: scaleSize(343), height: scaleSize(80), borderRadius: scaleSize(8) },
  dots: { gap: theme.spacing[4], marginTop: theme.spacing[8] },
  dot: { width: dotSize, height: dotSize },
  currentDot: { backgroundColor: BLACK },
});
