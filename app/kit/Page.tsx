import { Component, type ErrorInfo, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { logException } from '@/core/errorReports';
import { FailureBlankPage } from '@/kit/BlankPages';
import { HeaderCenter, HeaderLeftBack, MainNavBar } from '@/kit/Headers';
import { theme } from '@/kit/look/theme';
import { reportError } from '@/platform/simulatorReports';

type PageProps = {
  title?: string;
  /** Called by the back arrow instead of going back. */
  onBack?: () => void;
  headerRight?: ReactNode;
  /** Replaces the header with the back arrow and the title. Null if the content has its own header. */
  header?: ReactNode;
  /** False if the content handles the bottom inset itself, or if the page is above the tab bar. */
  hasBottomInset?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** The layout of a screen: a header, the content inside the safe area, and an error page if the content throws. */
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
  /** True if a header or the tab bar stays visible. Otherwise the error page gets a header with a back arrow. */
  hasBar?: boolean;
  children?: ReactNode;
};

/** Shows an error page with a retry button in place of children that throw while rendering. */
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
  // Shows the page's background colour.
  bar: { backgroundColor: 'transparent' },
  content: { flex: 1 },
});
