import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { logContentItem, logScreen } from '@/core/analytics';
import { navGoBack, navigate, type ScreenProps } from '@/core/navigation';
import { createAction, dispatch, finished, useStore } from '@/core/store';
import { Dialog } from '@/kit/Dialog';
import { DropDownPicker, getDropDownHeight } from '@/kit/DropDownPicker';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { useBackKey } from '@/kit/useBackKey';
import { useWaiting } from '@/kit/useWaiting';
import { useText } from '@/localisation/useText';

/** Asks before a community is joined, and where in it the member lives; later also to change that. */
export function JoinCommunityPopup({ route: { params } }: ScreenProps<'JoinCommunityPopup'>) {
  const { isUpdate = false, forceUpdate = false } = params ?? {};
  const t = useText();
  const { name, coverPhoto, showHall, hallList = [] } = useStore((state) => state.community.communityDetail);
  const [isHallStep, setIsHallStep] = useState(isUpdate);
  const [hall, setHall] = useState<string>();
  const [isListOpen, setIsListOpen] = useState(false);
  const [isSending, follow] = useWaiting();
  useEffect(() => logScreen('community/join_community_prompt'), []);

  /** Nobody stays on the page of a university without a hall, nor on terms that they have not followed. */
  const leaveHallStep = () => {
    navGoBack();
    if (!isUpdate || forceUpdate) navGoBack();
  };
  // What is on its way to the server cannot be taken back.
  useBackKey(isSending ? undefined : leaveHallStep, isUpdate || isSending);
  useAnswers(leaveHallStep);

  const send = () => {
    const place = hall ? { communityHall: hall } : undefined;
    const change =
      isUpdate && place
        ? createAction('community/updateCommunityHall')(place)
        : createAction('community/joinCommunity')(place);
    follow(finished(change));
  };
  const join = () => {
    if (!showHall) return send();
    setIsHallStep(true);
    logScreen('community/select_hall_page');
  };
  const cancel = () => {
    logContentItem('user_click', 'community_join_cancelled');
    navGoBack();
  };

  const card = {
    picture: coverPhoto ? { uri: coverPhoto } : require('@assets/images/community/noLogo.png'),
    pictureStyle: styles.logo,
    isPictureRaised: true,
  };
  if (!isHallStep) {
    return (
      <Dialog
        {...card}
        title={t('community_join_name', { community_name: name })}
        text={t('community_confirm_to_join')}
        button={{ text: t('community_join_now'), onPress: join, isWaiting: isSending }}
        secondButton={{ text: t('community_cancel'), onPress: cancel, disabled: isSending }}
      />
    );
  }
  return (
    <Pressable accessible={false} onPress={() => setIsListOpen(false)} style={styles.screen}>
      <Dialog
        {...card}
        title={t('community_select_your_hall')}
        button={{
          text: t(isUpdate && !forceUpdate ? 'community_hall_update' : 'community_hall_confirm'),
          onPress: send,
          disabled: !hall,
          isWaiting: isSending,
        }}
        secondButton={{ text: t('community_hall_cancel'), onPress: leaveHallStep, disabled: isSending }}
      >
        {/* The open list lies over the buttons and does not push them down. */}
        <View style={[styles.picker, isListOpen && { marginBottom: -getDropDownHeight(hallList) - listGap }]}>
          <DropDownPicker
            isHall
            open={isListOpen}
            setOpen={setIsListOpen}
            value={hall}
            setValue={setHall}
            items={hallList}
            placeholder={t('community_hall_please_select')}
            extraDropDownStyle={styles.list}
          />
        </View>
      </Dialog>
    </Pressable>
  );
}

/** What follows once the server has answered. */
function useAnswers(leaveHallStep: () => void) {
  const t = useText();
  const joinStatus = useStore((state) => state.community.joinStatus);
  const hallStatus = useStore((state) => state.community.updateHallStatus);
  const { name, point, carbon, coupon } = useStore((state) => state.community.communityDetail);

  const followJoin = useEffectEvent((isJoined: boolean) => {
    dispatch(createAction('community/updateState')({ joinStatus: 'none' }));
    navigate('MainNavigator', { screen: 'ProfileContainer' });
    if (!isJoined) return;
    logScreen('community/joined_community_page');
    navigate('CustomRewardPopup', {
      title: t('community_welcome_to', { community_name: name }),
      content: t('community_prompt_body'),
      point,
      carbon,
      coupon,
      firstButtonText: t(point || carbon || coupon ? 'community_prompt_collect' : 'community_prompt_ok'),
    });
  });
  useEffect(() => {
    if (joinStatus !== 'none') followJoin(joinStatus === 'success');
  }, [joinStatus]);

  const followHall = useEffectEvent((isUpdated: boolean) => {
    dispatch(createAction('community/updateState')({ updateHallStatus: 'none' }));
    if (isUpdated) navGoBack();
    else leaveHallStep();
  });
  useEffect(() => {
    if (hallStatus !== 'none') followHall(hallStatus === 'success');
  }, [hallStatus]);
}

const listGap = scaleSize(4);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  logo: {
    width: scaleSize(100),
    height: scaleSize(100),
    borderRadius: scaleSize(50),
    backgroundColor: theme.primaryBackgroundColor,
  },
  picker: { width: '100%', marginTop: theme.spacing[16], zIndex: 1 },
  list: { width: '100%', marginLeft: 0 },
});
