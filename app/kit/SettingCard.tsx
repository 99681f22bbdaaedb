import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';

type SettingCardProps = {
  /** Adds space below the last field, so that its line does not touch the card's edge. */
  hasFields?: boolean;
  children: ReactNode;
};

/** A white card that groups rows or fields on the profile and settings pages. */
export function SettingCard({ hasFields = false, children }: SettingCardProps) {
  return <View style={[styles.card, hasFields && styles.fields]}>{children}</View>;
}

const styles = StyleSheet.create({
  card: {
    paddingVertical: scaleSize(4),
    borderRadius: scaleSize(16),
    backgroundColor: theme.primaryBackgroundColor,
    boxShadow: '0px 2px 10px rgba(2, 67, 44, 0.07)',
  },
  fields: { paddingBottom: theme.spacing[20] },
});
