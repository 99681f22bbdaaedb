import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { UnboundPopUp } from '@/campaigns/components/UnboundPopUp';
import { navReplace, useIsOnTop, type ScreenProps } from '@/core/navigation';
import { readState } from '@/core/store';
import { LoadingAnimation } from '@/kit/LoadingPage';
import { theme } from '@/kit/look/theme';

const showMs = 2000;

/** The way into the sponsor's campaign. */
export function BriselCampaignLoading({ route: { params } }: ScreenProps<'BriselCampaignLoading'>) {
  const [hasLeft] = useState(() => !!readState().users.userInfo.unboundKolvPlusAt);
  const isOnTop = useIsOnTop();
  useEffect(() => {
    // What has opened above it meanwhile, a message perhaps, is not to be replaced.
    if (hasLeft || !isOnTop) return undefined;
    const timer = setTimeout(() => navReplace('BriselCampaignDetail', params), showMs);
    return () => clearTimeout(timer);
  }, [hasLeft, isOnTop, params]);
  if (hasLeft) return <UnboundPopUp />;
  return (
    <View style={styles.veil}>
      <LoadingAnimation />
    </View>
  );
}

const styles = StyleSheet.create({
  veil: { flex: 1, justifyContent: 'center', overflow: 'hidden', backgroundColor: theme.veil },
});
