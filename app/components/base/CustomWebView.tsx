import { KeyboardAvoidingView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HeaderRightClose, MainNavBar } from '@/components/base/Headers';
import { Page } from '@/components/base/Page';
import { WebPage } from '@/components/base/WebPage';
import type { Routes } from '@/core/navigation';
import { isAndroid } from '@/platform/phone';

/** The page of any address, with a cross to close it. */
export function CustomWebView({ route: { params } }: { route: { params: Routes['CustomWebView'] } }) {
  const { link = '', headers } = params ?? {};
  const { bottom } = useSafeAreaInsets();
  // The chat keeps its text field at its own lower edge.
  const marginBottom = link.includes('live-chat') ? bottom : 0;
  return (
    <Page hasBottomInset={false} header={<MainNavBar headerRight={<HeaderRightClose />} />}>
      <KeyboardAvoidingView
        behavior={isAndroid ? 'padding' : undefined}
        keyboardVerticalOffset={15}
        style={styles.fill}
      >
        <WebPage link={link} headers={headers} style={{ marginBottom }} />
      </KeyboardAvoidingView>
    </Page>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
