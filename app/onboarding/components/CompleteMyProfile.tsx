import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { logContentItem } from '@/core/analytics';
import { navigate, useIsOnTop } from '@/core/navigation';
import { createAction, dispatch, finished, readState, useStore } from '@/core/store';
import { scaleSize } from '@/kit/look/sizes';
import { SettingCard } from '@/kit/SettingCard';
import { ProfileListItem } from '@/kit/SettingRows';
import { useText } from '@/localisation/useText';
import { isOfferKnown, isProfileOffered } from '@/onboarding/records/profile';

const openQuestions = () => {
  const isPartTwo = !!readState().progressive.partOneComplete;
  dispatch(createAction('progressive/updateProgressiveData')({ show_dot: false, fromProfiling: true }));
  logContentItem('user_click', 'profiling_comeplete_my_profile');
  navigate('Profilling', { isPartTwo });
};

/** On the profile tab: the way to the questions that a member has not answered yet. */
export function CompleteMyProfile() {
  const t = useText();
  const isOffered = useStore(({ progressive, users }) => isProfileOffered(progressive, users));
  const isKnown = useStore(({ progressive, users }) => isOfferKnown(progressive, users));
  const hasRedDot = useStore((state) => state.progressive.showDot === true);
  const isOnTop = useIsOnTop();

  // Decided when the member comes: a later answer puts no row under their thumb. It only closes a place kept in vain.
  const mayBeOffered = isOffered || !isKnown;
  const [hasPlace, setHasPlace] = useState(mayBeOffered);
  if (hasPlace !== mayBeOffered && (hasPlace || !isOnTop)) setHasPlace(mayBeOffered);
  useEffect(() => {
    if (!isOnTop) return;
    finished(createAction('progressive/updateProgressiveData')()).then(() => {
      // Without a connection nobody knows, and the place would stay empty.
      if (readState().progressive.partOneComplete === null) setHasPlace(false);
    });
    dispatch(createAction('progressive/getLifetimePointsData')());
  }, [isOnTop]);
  if (!hasPlace) return null;
  return (
    <View style={styles.place}>
      {isOffered && (
        <SettingCard>
          <ProfileListItem
            imageResource={require('@assets/images/progressive/completeProfile.png')}
            text={t('progressive.Complete my Profile')}
            onPress={openQuestions}
            hideBottomLine
            hasRedDot={hasRedDot}
          />
        </SettingCard>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ place: { height: scaleSize(68) } });
