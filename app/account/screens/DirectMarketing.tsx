import { StyleSheet, View } from 'react-native';
import { SettingDetails } from '@/account/components/SettingDetails';
import { createAction, dispatch, useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { CustomSwitchButton } from '@/kit/CustomSwitchButton';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { SettingCard } from '@/kit/SettingCard';
import { useText } from '@/localisation/useText';

export function DirectMarketing() {
  const t = useText();
  const directMarketing = useStore((state) => state.users.userInfo.directMarketing);
  return (
    <SettingDetails isForMembers>
      <SettingCard>
        <View style={styles.row}>
          <View style={styles.texts}>
            <BaseText accessibilityRole="header" style={styles.title}>
              {t('account_direct_marketing')}
            </BaseText>
            <BaseText style={styles.text}>{t('personal_info_do_not_receive_direct_marketing')}</BaseText>
            <BaseText style={styles.note}>{t('personal_info_receive_marketing_reminder')}</BaseText>
          </View>
          <CustomSwitchButton
            isOn={directMarketing === true}
            onToggle={() => dispatch(createAction('users/changeDirectMarketing')())}
            label={t('account_direct_marketing')}
          />
        </View>
      </SettingCard>
    </SettingDetails>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: scaleSize(20),
    paddingVertical: scaleSize(12),
    paddingHorizontal: theme.paddingHorizontal,
  },
  texts: { flex: 1, gap: scaleSize(12) },
  title: { ...theme.H3, color: theme.settingTitleColor },
  text: { ...theme.P3, lineHeight: scaleSize(20), color: theme.secondaryFontColor },
  note: { ...theme.P3, lineHeight: scaleSize(20), color: theme.description },
});
