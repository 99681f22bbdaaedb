import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { UnboundPopUp } from '@/campaigns/components/UnboundPopUp';
import { navReplace, useIsScreenFocused, type ScreenProps } from '@/core/navigation';
import { readState } from '@/core/store';
import { LoadingAnimation } from '@/kit/LoadingPage';
import { theme } from '@/kit/look/theme';

const showMs = 2000;

/** Shows a loading animation, then opens the sponsor's campaign. */
export function BriselCampaignLoading({ route: { params } }: ScreenProps<'BriselCampaignLoading'>) {
  const [hasUnbound] = useState(() => !!readState().users.userInfo.unboundKolvPlusAt);
  const isOnTop = useIsScreenFocused();
  useEffect(() => {
    // Wait while another screen is on top, such as a message, because `navReplace` would replace that one.
    if (hasUnbound || !isOnTop) return undefined;
    const timer = setTimeout(() => navReplace('BriselCampaignDetail', params), showMs);
    return () => clearTimeout(timer);
  }, [hasUnbound, isOnTop, params]);
  if (hasUnbound) return <UnboundPopUp />;
  return (
    <View style={styles.veil}>
      <LoadingAnimation />
    </View>
  );
}

const styles = StyleSheet.create({
  veil: { flex: 1, justifyContent: 'center', overflow: 'hidden', backgroundColor: theme.veil },
});
