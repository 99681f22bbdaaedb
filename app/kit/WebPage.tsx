import { useEffect, useRef, useState, type ComponentProps } from 'react';
import { ActivityIndicator, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { isSameOrigin } from '@/core/address';
import { goBack } from '@/core/navigation';
import { TramexNoNetworkPage } from '@/kit/BlankPages';
import { HeaderCenter } from '@/kit/Headers';
import { scaleFontSize } from '@/kit/look/sizes';
import { theme } from '@/kit/look/theme';
import {
  allowWebViewNavigation,
  createOnOpenWindowHandler,
  handlePdfWebViewLoadError,
  handlePdfWebViewLoadStart,
  isLikelyPdfDocumentUrl,
  openPdfOutside,
  trimWebViewUrl,
  tryOpenPdfFromWebViewMessage,
  WEBVIEW_DEFER_PDF_AUTOLOAD_BEFORE_CONTENT,
} from '@/kit/pdf';
import { openUrl } from '@/platform/links';
import { WebView, type WebViewHandle } from '@/platform/webView';

type WebPageProps = {
  link: string;
  /** Sent with the first request. */
  headers?: Record<string, string>;
  /** Runs in each page once it has loaded. */
  script?: string;
  /** Receives the messages that the site's own pages post to the app. Those of other sites are ignored. */
  onMessage?: (message: string) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** An iPhone waits this long for a response before it reports an error. */
const longestLoadingMs = 60_000;

/**
 * A loading indicator over the page. The part of the page that has loaded stays visible and can be touched. The
 * indicator has a time limit, because iOS does not always report that a page has stopped loading: for example if the
 * connection breaks after the page has begun to show, or if its address redirects to a document.
 */
function PageLoadingIndicator() {
  const [isShown, setIsShown] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsShown(false), longestLoadingMs);
    return () => clearTimeout(timer);
  }, []);
  return isShown && <ActivityIndicator color={theme.secondaryIconColor} style={styles.loading} />;
}
export const renderLoading = () => <PageLoadingIndicator />;

/** Shows a web page. PDF documents open outside the app. */
export function WebPage({ link, headers, script, onMessage, style, testID }: WebPageProps) {
  const view = useRef<WebViewHandle>(null);
  const lastOrdinaryPage = useRef('');
  const getFallbackUrl = () => lastOrdinaryPage.current || trimWebViewUrl(link);

  // If the link itself is a PDF document, there is nothing to show here, so the page closes.
  const isDocument = isLikelyPdfDocumentUrl(link);
  useEffect(() => {
    if (!isDocument) return;
    openPdfOutside(trimWebViewUrl(link));
    goBack();
  }, [isDocument, link]);
  if (isDocument) return null;

  return (
    <WebView
      ref={view}
      source={{ uri: link, headers }}
      injectedJavaScriptBeforeContentLoaded={WEBVIEW_DEFER_PDF_AUTOLOAD_BEFORE_CONTENT}
      injectedJavaScript={script}
      onShouldStartLoadWithRequest={(request) => isWebPage(request) && allowWebViewNavigation(request)}
      onLoadStart={({ nativeEvent }) => handlePdfWebViewLoadStart(nativeEvent, view, { getFallbackUrl })}
      onError={(event) => handlePdfWebViewLoadError(event, view, { getFallbackUrl })}
      renderLoading={renderLoading}
      renderError={() => <TramexNoNetworkPage style={styles.error} onPress={() => view.current?.reload()} />}
      onOpenWindow={(event) => createOnOpenWindowHandler(view, getFallbackUrl)(event)}
      onNavigationStateChange={({ url }) => {
        if (trimWebViewUrl(url) && !isLikelyPdfDocumentUrl(url)) lastOrdinaryPage.current = trimWebViewUrl(url);
      }}
      onMessage={({ nativeEvent: { data, url } }) => {
        if (!tryOpenPdfFromWebViewMessage(data) && isSameOrigin(url, link)) onMessage?.(data);
      }}
      style={[styles.page, style]}
      testID={testID}
    />
  );
}

/** From this length on, a title needs a smaller font to fit into the header. */
const longTitleLength = 26;

/** The page's title, for the middle of the header. */
export const WebPageTitle = ({ title = '', titleStyle }: ComponentProps<typeof HeaderCenter>) => (
  <HeaderCenter title={title} titleStyle={[title.length >= longTitleLength && styles.longTitle, titleStyle]} />
);

type LoadRequest = { url: string; isTopFrame?: boolean; isAfterTouch: boolean };

/** Allows only web addresses in the web view. A tapped phone number or e-mail address opens outside the app. */
const isWebPage = ({ url, isTopFrame, isAfterTouch }: LoadRequest): boolean => {
  if (isAfterTouch && /^(tel|mailto):/i.test(url)) openUrl(url).catch(() => undefined);
  return isTopFrame === false || /^(https?:|about:blank|$)/i.test(url);
};

const styles = StyleSheet.create({
  // Some Android phones crash during the screen transition if the web view has an opacity of 1.
  page: { flex: 1, opacity: 0.99 },
  loading: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  longTitle: { fontSize: scaleFontSize(11) },
  error: { ...StyleSheet.absoluteFill, backgroundColor: 'white' },
});
