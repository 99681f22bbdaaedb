import { useRoute } from '@react-navigation/native';
import { useEffect, type ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { removeRoute } from '@/core/navigation';
import { useStore } from '@/core/store';
import { BaseText } from '@/kit/BaseText';
import { scaleFontSize, scaleSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import { Page } from '@/kit/Page';
import { keyboardDismissMode } from '@/platform/touch';

type SettingDetailsProps = {
  title?: string;
  /** Closes the page when the member signs out, even if another page covers it. */
  isForMembers?: boolean;
  children: ReactNode;
};

/** The layout of the settings and account pages: a back arrow, a large title and scrolling content. */
export function SettingDetails({ title, isForMembers = false, children }: SettingDetailsProps) {
  const { key } = useRoute();
  const hasSignedOut = useStore((state) => isForMembers && !state.users.isLogin);
  useEffect(() => {
    if (hasSignedOut) removeRoute(key);
  }, [hasSignedOut, key]);

  if (hasSignedOut) return null;
  return (
    <Page style={styles.page}>
      <ScrollView
        automaticallyAdjustKeyboardInsets
        showsVerticalScrollIndicator={false}
        keyboardDismissMode={keyboardDismissMode}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        {title && (
          <BaseText accessibilityRole="header" style={styles.title}>
            {title.toUpperCase()}
          </BaseText>
        )}
        {children}
      </ScrollView>
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: theme.thirdBackgroundColor },
  content: { paddingHorizontal: theme.spacing[16], paddingBottom: scaleSize(32) },
  title: {
    marginTop: scaleSize(8),
    marginBottom: scaleSize(16),
    fontFamily: theme.settingTitleFont,
    fontSize: scaleFontSize(24),
    lineHeight: scaleSize(30),
    color: theme.settingTitleColor,
  },
});
