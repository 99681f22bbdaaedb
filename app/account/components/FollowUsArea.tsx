import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { FB_LINK, IG_LINK, LI_LINK, YT_LINK } from '@/core/configuration';
import { navigate } from '@/core/navigation';
import { openIfPossible } from '@/core/programmePages';
import { createAction, dispatch } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { scaleSize } from '@/kit/look/sizes';
import { medium, theme } from '@/kit/look/theme';
import { useText } from '@/localisation/useText';

/** Visiting the page also completes a mission. The page opens without waiting for that request. */
const openFacebook = () => {
  const afterAction = () => navigate('MissionCompletePopup');
  dispatch(createAction('missionList/completeMission')({ trigger: 'FACEBOOK', afterAction }));
  openIfPossible(FB_LINK);
};

const services = [
  { name: 'Facebook', picture: require('@assets/images/mediaLinkFB.png'), open: openFacebook },
  { name: 'Instagram', picture: require('@assets/images/mediaLinkIG.png'), open: () => openIfPossible(IG_LINK) },
  { name: 'LinkedIn', picture: require('@assets/images/mediaLinkLI.png'), open: () => openIfPossible(LI_LINK) },
  { name: 'YouTube', picture: require('@assets/images/mediaLinkYT.png'), open: () => openIfPossible(YT_LINK) },
];

/** Links to the programme's pages on social media. */
export function FollowUsArea() {
  const t = useText();
  return (
    <View style={styles.area}>
      <View style={styles.titleRow}>
        <View style={styles.line} />
        <BaseText style={styles.title}>{t('settings_follow_us')}</BaseText>
        <View style={styles.line} />
      </View>
      <View style={styles.services}>
        {services.map(({ name, picture, open }) => (
          <TouchableOpacity key={name} accessibilityRole="link" accessibilityLabel={name} onPress={open}>
            <Image source={picture} style={styles.service} />
          </TouchableOpacity>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  area: {
    gap: scaleSize(20),
    paddingTop: scaleSize(20),
    // Leaves room for the scan button, which rises above the tab bar.
    paddingBottom: scaleSize(52),
    paddingHorizontal: scaleSize(24),
  },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(12) },
  line: { flex: 1, height: 1, backgroundColor: theme.separateColor },
  title: { ...medium(14), color: theme.description },
  services: { flexDirection: 'row', justifyContent: 'center', gap: scaleSize(24) },
  service: { width: scaleSize(44), height: scaleSize(44), borderRadius: scaleSize(22) },
});
