import { useEffect, useRef, useState, type ComponentRef } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { joinCommunity } from '@/community/flows';
import { logContentItem, logScreen } from '@/core/analytics';
import { findRoute, isRouteFocused, navGoBack, removeRoute, type ScreenProps } from '@/core/navigation';
import { createAction, dispatchAndWait, readState, useStore } from '@/core/store';
import { Dialog } from '@/kit/Dialog';
import { DropDownPicker, getDropDownHeight } from '@/kit/DropDownPicker';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { useBackHandler } from '@/kit/useBackHandler';
import { usePendingPromises } from '@/kit/usePendingPromises';
import { useText } from '@/localisation/useText';

/** Asks the member to confirm joining a community and to choose their hall. Also changes the hall later. */
export function JoinCommunityPopup({ route: { params } }: ScreenProps<'JoinCommunityPopup'>) {
  const { isUpdate = false, forceUpdate = false } = params ?? {};
  const t = useText();
  const { name, coverPhoto, showHall, hallList = [] } = useStore((state) => state.community.communityDetail);
  const [isHallStep, setIsHallStep] = useState(isUpdate);
  const [hall, setHall] = useState<string>();
  const [isListOpen, setIsListOpen] = useState(false);
  const picker = useRef<ComponentRef<typeof View>>(null);
  const [pickerTop, setPickerTop] = useState(0);
  const [fieldHeight, setFieldHeight] = useState(0);
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const [isSending, track] = usePendingPromises();
  useEffect(() => logScreen('community/join_community_prompt'), []);

  /** Also closes the page below: the terms when joining, or the community's page if it requires a hall. */
  const leaveHallStep = () => {
    navGoBack();
    if (!isUpdate || forceUpdate) navGoBack();
  };
  // While a request is in flight, the back key does nothing, because the change cannot be taken back.
  useBackHandler(isSending ? undefined : leaveHallStep, isUpdate || isSending);

  const updateHall = async (communityHall: string) => {
    await dispatchAndWait(createAction('community/updateCommunityHall')({ communityHall }));
    const isUpdated = readState().community.updateHallStatus === 'success';
    // Close the dialog even if another page has opened on top of it.
    if (isUpdated || !isRouteFocused('JoinCommunityPopup')) removeRoute(findRoute('JoinCommunityPopup')?.key);
    else leaveHallStep();
  };
  const send = () => track(isUpdate && hall ? updateHall(hall) : joinCommunity(hall));
  const join = () => {
    if (!showHall) return send();
    setIsHallStep(true);
    logScreen('community/select_hall_page');
  };
  const cancel = () => {
    logContentItem('user_click', 'community_join_cancelled');
    navGoBack();
  };

  const openList = (isOpen: boolean) => {
    picker.current?.measureInWindow((_x, y) => setPickerTop(y));
    setIsListOpen(isOpen);
  };
  // Limits the list's height, so that the last hall stays above the system's navigation bar on a small phone.
  const availableHeight = height - bottom - pickerTop - fieldHeight - 2 * listGap;
  const listHeight = Math.min(getDropDownHeight(hallList), availableHeight);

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
        {/* The negative margin lets the open list cover the buttons instead of pushing them down. */}
        <View ref={picker} style={[styles.picker, isListOpen && { marginBottom: -listHeight - listGap }]}>
          <DropDownPicker
            isHall
            open={isListOpen}
            setOpen={openList}
            value={hall}
            setValue={setHall}
            items={hallList}
            placeholder={t('community_hall_please_select')}
            setHallAreaHeight={setFieldHeight}
            defaultDropDownHeight={listHeight}
            extraDropDownStyle={styles.list}
          />
        </View>
      </Dialog>
    </Pressable>
  );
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
