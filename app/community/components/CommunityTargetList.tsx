import { useEffect, useRef, useState } from 'react';
import { Image, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { logContentItem, logScreen } from '@/core/analytics';
import { createAction, dispatch, useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { TramexNoNetworkPage } from '@/kit/BlankPages';
import { ButtonText } from '@/kit/Buttons';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { BasePopup } from '@/kit/Popup';
import { useText } from '@/localisation/useText';
import { SingleGroupMission } from '@/missions/components/GroupMissions';
import { SectionTitle } from '@/missions/components/MissionParts';
import type { GroupMissionRecord } from '@/missions/records/missions';

const isOngoing = ({ totalCompleted, start_date, end_date }: GroupMissionRecord): boolean => {
  const now = Date.now();
  return !totalCompleted && Date.parse(start_date ?? '') < now && !(Date.parse(end_date ?? '') <= now);
};

const loadTargets = () => dispatch(createAction('missionList/getCommunityTarget')());

/** The targets that the community's members reach together. */
export function CommunityTargetList() {
  const t = useText();
  const targets = useStore((state) => state.missionList.communityTargetList);
  const hasFailed = useStore((state) => state.missionList.communityTargetStatus === 'failed');
  const mayRemind = useStore((state) => state.community.communityDetail.showReminderButton);
  const clickRef = useRef(false);
  useEffect(loadTargets, []);
  if (!targets.length) return hasFailed && <TramexNoNetworkPage onPress={loadTargets} />;
  return (
    <View style={styles.section}>
      <View style={styles.titleRow}>
        <SectionTitle text={t('community_target')} />
        {mayRemind && targets.some(isOngoing) && <RemindAll />}
      </View>
      <ScrollView
        horizontal
        nestedScrollEnabled
        showsHorizontalScrollIndicator={false}
        style={styles.scroller}
        contentContainerStyle={styles.cards}
      >
        {targets.map((target) => (
          <SingleGroupMission key={target.groupMissionId} communityOnly groupMission={target} clickRef={clickRef} />
        ))}
      </ScrollView>
    </View>
  );
}

/** Sends a reminder to all members of the community, after a confirmation. */
function RemindAll() {
  const t = useText();
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  const open = () => {
    logScreen('community_target/remind_all_prompt');
    setIsOpen(true);
  };
  const remind = () => {
    dispatch(createAction('community/remindCommunity')());
    close();
  };
  const cancel = () => {
    logContentItem('user_click', 'community_target_cancel_reminder');
    close();
  };
  return (
    <>
      <TouchableOpacity accessibilityRole="button" hitSlop={theme.spacing[12]} onPress={open} style={styles.remind}>
        <Image source={require('@assets/images/community/remind.png')} style={styles.bell} />
        <BaseText style={styles.remindText}>{t('remind_all')}</BaseText>
      </TouchableOpacity>
      <BasePopup
        visible={isOpen}
        image={require('@assets/images/community/remindAll.png')}
        extraImageStyle={styles.picture}
        title="remind_all_title"
        content="remind_all_content"
        firstButtonText="remind_all_yes"
        firstButtonOnPress={remind}
        firstButtonTextStyle={ButtonText.main}
        secondButtonText="remind_all_no"
        secondButtonOnPress={cancel}
        secondButtonTextStyle={ButtonText.main}
        onRequestClose={close}
      />
    </>
  );
}

const styles = StyleSheet.create({
  section: { marginTop: theme.spacing[12] },
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingRight: theme.spacing[16],
  },
  // The padding leaves space for badges and shadows, which the scroll view would clip. The margin takes it back.
  scroller: { marginBottom: -theme.spacing[12] },
  cards: { gap: theme.spacing[12], paddingVertical: theme.spacing[12], paddingHorizontal: theme.spacing[16] },
  remind: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[4] },
  bell: { width: scaleSize(16), height: scaleSize(16) },
  remindText: { ...theme.P3, color: theme.buttonWithoutBorderColor },
  picture: { width: scaleSize(140), height: scaleSize(140) },
});
