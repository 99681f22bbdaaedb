import type { ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { isAndroid } from '@/platform/phone';

/**
 * Tells the screens which edges of the display are the system's. An Android app that reaches these edges is not made
 * smaller by the keyboard any more: here it ends above it, so that no field lies underneath.
 */
export const SafeArea = ({ children }: { children: ReactNode }) => (
  <KeyboardAvoidingView behavior="padding" enabled={isAndroid} style={styles.app}>
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>{children}</SafeAreaProvider>
  </KeyboardAvoidingView>
);

const styles = StyleSheet.create({ app: { flex: 1 } });
