import { useEffect, useState } from 'react';
import { Image, ScrollView, StyleSheet } from 'react-native';
import { logScreen } from '@/core/analytics';
import { navigate, useIsScreenFocused } from '@/core/navigation';
import { createAction, dispatch, dispatchAndWait, useStore } from '@/core/store';
import { CustomButton } from '@/kit/Buttons';
import { LiveText } from '@/kit/LiveText';
import { scaleSize } from '@/kit/look/sizes';
import { regular, theme } from '@/kit/look/theme';
import { Page } from '@/kit/Page';
import { UnderlinedField } from '@/kit/UnderlinedField';
import { usePendingPromises } from '@/kit/usePendingPromises';
import { useText } from '@/localisation/useText';

const search = (communityCode: string) => dispatchAndWait(createAction('community/getCommunity')({ communityCode }));
const clearError = () => dispatch(createAction('community/updateState')({ detailStatus: 'none' }));

/** Finds a community by the code that it gives to its members. */
export function JoinCommunity() {
  const t = useText();
  const [communityCode, setCommunityCode] = useState('');
  const [isSearching, track] = usePendingPromises();
  const status = useStore((state) => state.community.detailStatus);

  useEffect(() => {
    logScreen('community/input_code');
    return () => {
      search('');
      clearError();
    };
  }, []);
  const isOnTop = useIsScreenFocused();
  useEffect(() => {
    if (status !== 'success' || !isOnTop) return;
    clearError();
    navigate('CommunityTermsAndConditions');
  }, [status, isOnTop]);

  const isWrong = status === 'error';
  return (
    <Page title={t('my_community')}>
      <ScrollView
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        <UnderlinedField
          aria-label={t('community_placeholder')}
          value={communityCode}
          onChangeText={setCommunityCode}
          placeholder={t('community_placeholder')}
          maxLength={8}
          autoCapitalize="none"
          autoCorrect={false}
          isWrong={isWrong}
        />
        <LiveText style={styles.error}>{isWrong && t('community_code_error')}</LiveText>
        <CustomButton
          text="community_join"
          disabled={!communityCode}
          isWaiting={isSearching}
          onPress={() => track(search(communityCode))}
          extraContainer={styles.button}
        />
        <Image source={require('@assets/images/community/friends.png')} style={styles.picture} />
      </ScrollView>
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: theme.spacing[32], paddingHorizontal: theme.spacing[24] },
  error: { ...regular(12), minHeight: scaleSize(18), marginTop: theme.spacing[8], color: theme.formErrorColor },
  button: { marginTop: theme.spacing[16] },
  picture: {
    width: scaleSize(327),
    height: scaleSize(240),
    alignSelf: 'center',
    marginTop: 'auto',
    marginBottom: theme.spacing[16],
  },
});
