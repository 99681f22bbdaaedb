import { Fragment } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Activities, type Activity } from '@/discovery/records/stores';
import { BaseText } from '@/kit/BaseText';
import { scaleSize } from '@/kit/look/sizes';
import { regular, theme } from '@/kit/look/theme';
import { i18n } from '@/localisation/i18n';
import { useText } from '@/localisation/useText';

/** The activities that a store offers, as many as fit in one line. English names are longer. */
export function ActivityLine({ activities }: { activities: readonly Activity[] }) {
  const t = useText();
  const maxCount = i18n.locale === 'en' ? 2 : 3;
  if (!activities.length) return null;
  return (
    <View style={styles.line}>
      {activities.slice(0, maxCount).map((activity, index) => (
        <Fragment key={index}>
          <Image source={Activities[activity].image} style={styles.picture} />
          <BaseText style={styles.text}>{t(Activities[activity].text)}</BaseText>
          {index < activities.length - 1 && <View style={styles.divider} />}
        </Fragment>
      ))}
      {activities.length > maxCount && <BaseText style={styles.text}>...</BaseText>}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[4] },
  picture: { width: scaleSize(15), height: scaleSize(15) },
  text: { ...regular(11), lineHeight: scaleSize(15), color: theme.tertiaryIconColor },
  divider: { width: 1, height: scaleSize(11), marginHorizontal: scaleSize(2), backgroundColor: theme.dash },
});
