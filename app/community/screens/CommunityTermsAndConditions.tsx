import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { logScreen } from '@/core/analytics';
import { navigate } from '@/core/navigation';
import { useStore } from '@/core/store';
import { CustomButton } from '@/kit/Buttons';
import { getBottomInset, scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { CustomMarkDown } from '@/kit/Markdown';
import { Page } from '@/kit/Page';
import { useText } from '@/localisation/useText';

/** So near its end the text counts as read. */
const endZone = 20;

/** The terms of a community, to be read before joining it. */
export function CommunityTermsAndConditions() {
  const t = useText();
  const paddingBottom = getBottomInset(useSafeAreaInsets());
  const terms = useStore((state) => state.community.communityDetail.termsAndConditions);
  const [isRead, setIsRead] = useState(false);
  const [shownHeight, setShownHeight] = useState(0);
  const [wholeHeight, setWholeHeight] = useState(0);
  useEffect(() => logScreen('community/community_t&c_page'), []);

  const isShort = shownHeight > 0 && wholeHeight > 0 && shownHeight > wholeHeight - endZone;
  return (
    <Page title={t('community_terms_and_conditions')} hasBottomInset={false}>
      <ScrollView
        scrollEventThrottle={100}
        onLayout={({ nativeEvent }) => setShownHeight(nativeEvent.layout.height)}
        onContentSizeChange={(_, height) => setWholeHeight(height)}
        onScroll={({ nativeEvent: { layoutMeasurement, contentOffset, contentSize } }) => {
          if (layoutMeasurement.height + contentOffset.y >= contentSize.height - endZone) setIsRead(true);
        }}
        contentContainerStyle={styles.content}
      >
        <CustomMarkDown>{terms}</CustomMarkDown>
      </ScrollView>
      <View style={[styles.footer, { paddingBottom }]}>
        <CustomButton
          text="community_read_terms_and_conditions"
          disabled={!isRead && !isShort}
          onPress={() => navigate('JoinCommunityPopup')}
        />
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { padding: theme.spacing[16] },
  footer: {
    minHeight: scaleSize(80),
    justifyContent: 'center',
    backgroundColor: theme.primaryBackgroundColor,
    boxShadow: '0px -2px 10px rgba(2, 67, 44, 0.12)',
  },
});
