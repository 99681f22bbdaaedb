import { useEffect, useRef, type ComponentProps } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { isSameSite } from '@/core/address';
import { goBack } from '@/core/navigation';
import { TramexNoNetworkPage } from '@/kit/BlankPages';
import { HeaderCenter } from '@/kit/Headers';
import { scaleFontSize } from '@/kit/look/sizes';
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
import { openAddress } from '@/platform/links';
import { WebView, type WebViewHandle } from '@/platform/webView';

type WebPageProps = {
  link: string;
  /** Sent with the first request. */
  headers?: Record<string, string>;
  /** Runs in each page once it has loaded. */
  script?: string;
  /** What the pages of the link's own site post to the app. */
  onMessage?: (message: string) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** A web page that fills its screen. Its PDF documents open outside the app. */
export function WebPage({ link, headers, script, onMessage, style, testID }: WebPageProps) {
  const view = useRef<WebViewHandle>(null);
  const lastOrdinaryPage = useRef('');
  const getFallbackUrl = () => lastOrdinaryPage.current || trimWebViewUrl(link);

  // A link to a document leaves nothing to show here.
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
      renderError={() => <TramexNoNetworkPage style={styles.error} onPress={() => view.current?.reload()} />}
      onOpenWindow={(event) => createOnOpenWindowHandler(view, getFallbackUrl)(event)}
      onNavigationStateChange={({ url }) => {
        if (trimWebViewUrl(url) && !isLikelyPdfDocumentUrl(url)) lastOrdinaryPage.current = trimWebViewUrl(url);
      }}
      onMessage={({ nativeEvent: { data, url } }) => {
        if (!tryOpenPdfFromWebViewMessage(data) && isSameSite(url, link)) onMessage?.(data);
      }}
      style={[styles.page, style]}
      testID={testID}
    />
  );
}

/** From here on a title fits between the bar's corners in small letters only. */
const longTitleLength = 26;

/** Of the page, in the middle of its bar. */
export const WebPageTitle = ({ title = '', titleStyle }: ComponentProps<typeof HeaderCenter>) => (
  <HeaderCenter title={title} titleStyle={[title.length >= longTitleLength && styles.longTitle, titleStyle]} />
);

type LoadRequest = { url: string; isTopFrame?: boolean; isAfterTouch: boolean };

/** A member may leave a page for a call or an e-mail; every other kind of address leads nowhere. */
const isWebPage = ({ url, isTopFrame, isAfterTouch }: LoadRequest): boolean => {
  if (isAfterTouch && /^(tel|mailto):/i.test(url)) openAddress(url).catch(() => undefined);
  return isTopFrame === false || /^(https?:|about:blank|$)/i.test(url);
};

const styles = StyleSheet.create({
  // Some Android phones crash when a fully opaque web view moves away with its screen.
  page: { flex: 1, opacity: 0.99 },
  longTitle: { fontSize: scaleFontSize(11) },
  error: { ...StyleSheet.absoluteFill, backgroundColor: 'white' },
});
