import { Component, type ErrorInfo, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { logException } from '@/core/errorReports';
import { FailureBlankPage } from '@/kit/BlankPages';
import { HeaderCenter, HeaderLeftBack, MainNavBar } from '@/kit/Headers';
import { theme } from '@/kit/look/theme';
import { reportError } from '@/platform/watch';

type PageProps = {
  title?: string;
  /** In place of the back arrow's own way. */
  onBack?: () => void;
  headerRight?: ReactNode;
  /** In place of the bar with the back arrow and the title; null where the content draws its own. */
  header?: ReactNode;
  /** False where the page reaches the screen's lower edge by itself, or stands above the tab bar. */
  hasBottomInset?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** One route's page: the header, the content clear of the system's edges, and a calm page where the content fails. */
export function Page({ title, onBack, headerRight, header, hasBottomInset = true, style, children }: PageProps) {
  const { bottom, left, right } = useSafeAreaInsets();
  const insets = { paddingBottom: hasBottomInset ? bottom : 0, paddingLeft: left, paddingRight: right };
  return (
    <View style={[styles.page, style]}>
      {header === undefined ? (
        <MainNavBar
          barExtra={styles.bar}
          headerLeft={<HeaderLeftBack onPress={onBack} />}
          headerCenter={<HeaderCenter title={title} />}
          headerRight={headerRight}
        />
      ) : (
        header
      )}
      <View style={[styles.content, insets]}>
        {header === null ? children : <ErrorBoundary hasBar>{children}</ErrorBoundary>}
      </View>
    </View>
  );
}

type BoundaryProps = {
  /** Whether the page's bar or that of the tabs leads on from what fails. Without one it gets a page with a way back. */
  hasBar?: boolean;
  children?: ReactNode;
};

/** What throws while it is drawn takes nothing else with it; the member can try again. */
export class ErrorBoundary extends Component<BoundaryProps, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    logException(error, { extra: { componentStack } });
    reportError(error);
  }

  tryAgain = () => this.setState({ hasFailed: false });

  render() {
    const { hasBar, children } = this.props;
    if (!this.state.hasFailed) return children;
    const failure = <FailureBlankPage onPress={this.tryAgain} />;
    return hasBar ? failure : <Page>{failure}</Page>;
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.pageBackgroundColor },
  // The page's own colour shows.
  bar: { backgroundColor: 'transparent' },
  content: { flex: 1 },
});
