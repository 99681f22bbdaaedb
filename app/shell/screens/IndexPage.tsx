import { Button, FlatList, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { navigate } from '@/core/navigation';
import { createAction, dispatch } from '@/core/store';
import { showNoInternetToast } from '@/core/toasts';
import { BaseText } from '@/kit/BaseText';

const openProfiling = (isPartTwo?: boolean) => {
  dispatch(createAction('progressive/updateProgressiveData')({ fromProfiling: true }));
  navigate('Profilling', isPartTwo ? { isPartTwo } : undefined);
};
const openCoupon = (couponID: string) => {
  dispatch(createAction('myCoupon/prepareDetailData')({ couponID }));
  navigate('CouponDetail', { couponID });
};
const testCampaign = { campaignID: 11, enableStoreSelection: false, title: 'test coupon 1', points: 100, stores: [] };

const buttons: [title: string, onPress: () => void][] = [
  ['Show Last Push', () => dispatch(createAction('settings/updateState')({ showInappPush: true }))],
  ['Show Toast', () => showNoInternetToast()],
  ['Go to RegistrationCodeRewardPopup', () => navigate('RegistrationCodeRewardPopup')],
  ['Go to Insctructions', () => navigate('LocationInstructions')],
  ['Go to Login', () => navigate('Login')],
  ['Go to join community', () => navigate('JoinCommunity')],
  ['Go to profilling part1', () => openProfiling()],
  ['Go to profilling part2', () => openProfiling(true)],
  ['Go to MyAccountListPage', () => navigate('MyAccountListPage')],
  ['Go to app rating prompt', () => navigate('AppRatingPrompt')],
  ['MyLFPoints', () => navigate('MyLFPoints')],
  ['Go to register success popup', () => navigate('RegisterPopup')],
  ['Go to OnBoarding', () => navigate('TramexOnBoardingV3')],
  ['Go to SignUpCongrats', () => navigate('SignUpCongrats')],
  ['Go to Home', () => navigate('MainNavigator', { screen: 'TramexHomeContainer' })],
  ['Go to RegistrationCodeRewardPopup', () => dispatch(createAction('rewardCode/checkRegistrationCodeCoupon')())],
  ['Go to Mission List', () => navigate('MissionList')],
  ['Go to CampaignDetail', () => navigate('CampaignDetail', { campaignID: 'default' })],
  ['Go to BriselCampaignDetail', () => navigate('BriselCampaignDetail', { campaignID: 'brisel' })],
  ['Go Profile', () => navigate('MainNavigator', { screen: 'ProfileContainer' })],
  ['Go to InboxMessage', () => navigate('MessageListContainer')],
  ['Go to Special Featured', () => navigate('EarningCampaignContainer')],
  ['Go to OfferList', () => navigate('MainNavigator', { screen: 'OfferPage' })],
  ['Go to Scanner', () => navigate('Scanner')],
  ['Go to My Card', () => navigate('MyResouceModal')],
  ['Go to My Coupons', () => navigate('MyResouceModal', { index: 1 })],
  ['Go to Coupon Detail', () => openCoupon('default')],
  ['Go to Use Coupon', () => navigate('UseCoupon', {})],
  ['Go to Buy Coupon', () => navigate('BuyCouponModal', { data: testCampaign })],
  ['Go to Change Mascot', () => navigate('ChangeMascot')],
  ['Go to Loading Page', () => navigate('LoadingPage')],
];

/** A page for developers, with a button for each part of the app. */
export function IndexPage() {
  return (
    <SafeAreaView style={styles.page}>
      <BaseText style={styles.title}> Index Screen</BaseText>
      <FlatList
        data={buttons}
        initialNumToRender={buttons.length}
        contentContainerStyle={styles.list}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item: [title, onPress] }) => <Button title={title} onPress={onPress} />}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  title: { padding: 8, textAlign: 'center' },
  list: { gap: 8, paddingHorizontal: 20, paddingBottom: 20 },
});
