import { useState } from 'react';
import { Image, StyleSheet, TouchableOpacity } from 'react-native';
import { logContentItem, logScreen } from '@/core/analytics';
import { facebookAction } from '@/core/programmePages';
import { BaseText } from '@/kit/BaseText';
import { BottomActionBar } from '@/kit/BottomActionBar';
import { ButtonText } from '@/kit/Buttons';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { BasePopup } from '@/kit/Popup';
import { useText } from '@/localisation/useText';

/** Members cannot leave by themselves, so the dialog leads to the support team on the programme's social media page. */
export function LeaveCommunity() {
  const t = useText();
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  const open = () => {
    logScreen('community/leave_community');
    setIsOpen(true);
  };
  const goToSupport = () => {
    close();
    logContentItem('user_click', 'community_leave_community');
    facebookAction();
  };
  return (
    <>
      <BottomActionBar>
        <TouchableOpacity accessibilityRole="button" onPress={open} style={styles.leave}>
          <Image source={require('@assets/images/community/leave.png')} style={styles.icon} />
          <BaseText style={styles.text}>{t('leave_this_community')}</BaseText>
        </TouchableOpacity>
      </BottomActionBar>
      <BasePopup
        visible={isOpen}
        image={require('@assets/images/community/leaving.png')}
        extraImageStyle={styles.picture}
        title="confirm_to_leave_this_community"
        content="leave_community_detail"
        firstButtonText="settings_cancel"
        firstButtonOnPress={close}
        firstButtonTextStyle={ButtonText.main}
        secondButtonText="go_to_customer_support_centre"
        secondButtonOnPress={goToSupport}
        secondButtonTextStyle={ButtonText.main}
        onRequestClose={close}
      />
    </>
  );
}

const styles = StyleSheet.create({
  leave: {
    height: scaleSize(52),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleSize(6),
  },
  icon: { width: scaleSize(16), height: scaleSize(16) },
  text: { ...theme.P3, color: theme.description },
  picture: { width: scaleSize(140), height: scaleSize(140) },
});
