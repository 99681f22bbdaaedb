import type { ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { isAndroid } from '@/platform/phone';

/**
 * Provides the safe area insets. An Android app that draws edge to edge is no longer resized by the keyboard, so this
 * view ends above the keyboard instead. Otherwise the keyboard would cover input fields.
 */
export const SafeArea = ({ children }: { children: ReactNode }) => (
  <KeyboardAvoidingView behavior="padding" enabled={isAndroid} style={styles.app}>
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>{children}</SafeAreaProvider>
  </KeyboardAvoidingView>
);

const styles = StyleSheet.create({ app: { flex: 1 } });
