import { StyleSheet, View } from 'react-native';
import { safeDecode } from '@/core/address';
import { navigate } from '@/core/navigation';
import { useStore } from '@/core/store';
import { InformationBar } from '@/home/components/InformationBar';
import { LFPointsCard } from '@/home/components/LFPointsCard';
import { MyMission } from '@/home/components/MyMission';
import { BaseText } from '@/kit/BaseText';
import { ThemedButton } from '@/kit/Buttons';
import { CustomFastImage } from '@/kit/CustomFastImage';
import { HeaderRight } from '@/kit/Headers';
import { defaultWidth, scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';

/** The top of the home tab: news, the greeting, the points and the missions. */
export function HomeHeaderCard() {
  const isLogin = useStore((state) => state.users.isLogin);
  const hasNews = useStore((state) => !!state.settings.infoBar?.length);
  return (
    <>
      {hasNews && <InformationBar />}
      <View style={isLogin ? styles.forMember : styles.forGuest}>
        <GreetingPicture isLogin={isLogin} />
        {isLogin ? <MemberGreeting /> : <GuestGreeting />}
        <View style={styles.cards}>
          <LFPointsCard />
          <MyMission />
        </View>
      </View>
    </>
  );
}

/** The picture comes from the server. A built-in one is the placeholder. */
function GreetingPicture({ isLogin }: { isLogin: boolean }) {
  const address = useStore(({ settings: { greetingSection } }) =>
    isLogin ? greetingSection.background_image_signed_in_view_url : greetingSection.background_image_guest_view_url,
  );
  return (
    <CustomFastImage
      key={String(isLogin)}
      source={{ uri: safeDecode(address ?? '') }}
      defaultSource={
        isLogin ? require('@assets/images/home/greetingMember.png') : require('@assets/images/home/greetingGuest.png')
      }
      contentFit="contain"
      imageStyle={[styles.picture, { height: isLogin ? memberHeight : guestHeight }]}
    />
  );
}

function MemberGreeting() {
  const t = useText();
  const firstName = useStore((state) => state.users.userInfo.firstName);
  // Right after a sign-in, the member's record is still loading.
  const isLoaded = useStore((state) => !!state.users.userInfo.id);
  return (
    <>
      <View style={styles.icons}>
        <HeaderRight showOctopus={false} />
      </View>
      <BaseText numberOfLines={1} style={styles.greeting}>
        {isLoaded && t('home_welcome_back')}
        <BaseText style={styles.name}>
          {isLoaded ? `${firstName ?? ''}${t('home_welcome_back_end')}` : t('home.welcome_guest')}
        </BaseText>
      </BaseText>
    </>
  );
}

function GuestGreeting() {
  const t = useText();
  return (
    <View style={styles.invitation}>
      <BaseText style={styles.name}>{t('home.welcome_guest')}</BaseText>
      <ThemedButton text="home.sign_up_login" onPress={() => navigate('Login')} />
    </View>
  );
}

const [memberHeight, guestHeight] = [scaleSize(168), scaleSize(216)];
/** How far the cards reach below the picture. */
const overhang = theme.spacing[8];

const styles = StyleSheet.create({
  forMember: { height: memberHeight + overhang },
  forGuest: { height: guestHeight + overhang },
  picture: {
    width: scaleSize(defaultWidth),
    borderBottomLeftRadius: theme.spacing[24],
    borderBottomRightRadius: theme.spacing[24],
  },
  icons: { position: 'absolute', top: scaleSize(2), right: 0 },
  greeting: {
    ...theme.H5,
    position: 'absolute',
    left: theme.spacing[16],
    right: theme.spacing[16],
    top: scaleSize(58),
    color: theme.primaryFontColor,
  },
  name: { ...theme.H3, color: theme.primaryFontColor },
  invitation: {
    position: 'absolute',
    left: theme.spacing[16],
    right: theme.spacing[16],
    top: scaleSize(54),
    gap: theme.spacing[8],
  },
  cards: {
    position: 'absolute',
    left: theme.spacing[16],
    bottom: 0,
    flexDirection: 'row',
    gap: theme.spacing[8],
  },
});
