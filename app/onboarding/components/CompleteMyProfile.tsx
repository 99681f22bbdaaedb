import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { logContentItem } from '@/core/analytics';
import { navigate, useIsScreenFocused } from '@/core/navigation';
import { createAction, dispatch, dispatchAndWait, readState, useStore } from '@/core/store';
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

/** The row on the profile tab that opens the questionnaire, if it has questions that the member has not answered. */
export function CompleteMyProfile() {
  const t = useText();
  const isOffered = useStore(({ progressive, users }) => isProfileOffered(progressive, users));
  const isKnown = useStore(({ progressive, users }) => isOfferKnown(progressive, users));
  const hasRedDot = useStore((state) => state.progressive.showDot === true);
  const isOnTop = useIsScreenFocused();

  // Makes room for the row only while the tab is not on top, so that a late response moves nothing under the member's
  // finger. Room that turns out not to be needed is removed at any time.
  const mayBeOffered = isOffered || !isKnown;
  const [hasRoom, setHasRoom] = useState(mayBeOffered);
  if (hasRoom !== mayBeOffered && (hasRoom || !isOnTop)) setHasRoom(mayBeOffered);
  useEffect(() => {
    if (!isOnTop) return;
    dispatchAndWait(createAction('progressive/updateProgressiveData')()).then(() => {
      // If the request has failed, the row cannot be shown, and its room would stay empty.
      if (readState().progressive.partOneComplete === null) setHasRoom(false);
    });
    dispatch(createAction('progressive/getLifetimePointsData')());
  }, [isOnTop]);
  if (!hasRoom) return null;
  return (
    <View style={styles.room}>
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

const styles = StyleSheet.create({ room: { height: scaleSize(68) } });
