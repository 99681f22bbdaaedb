import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { logScreen } from '@/core/analytics';
import { navigate } from '@/core/navigation';
import { useStore } from '@/core/store';
import { BottomActionBar } from '@/kit/BottomActionBar';
import { CustomButton } from '@/kit/Buttons';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { CustomMarkDown } from '@/kit/Markdown';
import { Page } from '@/kit/Page';
import { useText } from '@/localisation/useText';

/** The member has read the text when they have scrolled to within this distance of its end. */
const endZone = 20;

/** Shows the terms of a community. The member must scroll to their end before joining. */
export function CommunityTermsAndConditions() {
  const t = useText();
  const terms = useStore((state) => state.community.communityDetail.termsAndConditions);
  const [isRead, setIsRead] = useState(false);
  const [shownHeight, setShownHeight] = useState(0);
  const [wholeHeight, setWholeHeight] = useState(0);
  useEffect(() => logScreen('community/community_t&c_page'), []);

  const isShort = shownHeight > 0 && wholeHeight > 0 && shownHeight > wholeHeight - endZone;
  return (
    <Page title={t('community_terms_and_conditions')}>
      <ScrollView
        // Android drops the final scroll event if it comes within this interval, and that may be the one at the end.
        scrollEventThrottle={16}
        onLayout={({ nativeEvent }) => setShownHeight(nativeEvent.layout.height)}
        onContentSizeChange={(_, height) => setWholeHeight(height)}
        onScroll={({ nativeEvent: { layoutMeasurement, contentOffset, contentSize } }) => {
          if (layoutMeasurement.height + contentOffset.y >= contentSize.height - endZone) setIsRead(true);
        }}
        contentContainerStyle={styles.content}
      >
        <CustomMarkDown>{terms}</CustomMarkDown>
      </ScrollView>
      <BottomActionBar style={styles.footer}>
        <CustomButton
          text="community_read_terms_and_conditions"
          disabled={!isRead && !isShort}
          onPress={() => navigate('JoinCommunityPopup')}
        />
      </BottomActionBar>
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { padding: theme.spacing[16] },
  footer: { height: scaleSize(80), justifyContent: 'center' },
});
