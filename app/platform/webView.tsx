import { useRef, useState, type Ref } from 'react';
import type { ShouldStartLoadRequest } from 'react-native-webview/lib/WebViewTypes';
import { WebView as PhoneWebView, type WebViewProps as PhoneWebViewProps } from 'react-native-webview';

export type WebViewProps = Pick<
  PhoneWebViewProps,
  | 'userAgent'
  | 'injectedJavaScriptBeforeContentLoaded'
  | 'injectedJavaScript'
  | 'onLoadStart'
  | 'onLoadEnd'
  | 'onError'
  | 'onNavigationStateChange'
  | 'onOpenWindow'
  | 'onMessage'
  | 'renderLoading'
  | 'renderError'
  | 'scrollEnabled'
  | 'bounces'
  | 'overScrollMode'
  | 'showsVerticalScrollIndicator'
  | 'style'
  | 'testID'
> & {
  ref?: Ref<WebViewHandle>;
  source: { uri: string; headers?: Record<string, string> };
  /** Uses no cookies, stored data or cached pages of earlier web views, and keeps none for later ones. */
  incognito?: boolean;
  onShouldStartLoadWithRequest?: (request: LoadRequest) => boolean;
  /** Called when the system has killed the page's process. The page then loads again from `source`. */
  onRestart?: () => void;
};

/**
 * Android does not report whether the member has tapped a link or the page has redirected by itself, so a request
 * shortly after a touch counts as a tapped link.
 */
type LoadRequest = ShouldStartLoadRequest & { isAfterTouch: boolean };
const touchCountsMs = 2000;

export type WebViewHandle = {
  goBack: () => void;
  stopLoading: () => void;
  reload: () => void;
  injectJavaScript: (script: string) => void;
};

/**
 * A web page inside the app. `onShouldStartLoadWithRequest` decides about every URL, and none opens outside the app by
 * itself. A page that the member has reached by a link can post messages too, so check the event's `url` before you
 * trust a message.
 */
export function WebView({
  ref,
  incognito = false,
  onShouldStartLoadWithRequest: mayLoad,
  onRestart,
  ...props
}: WebViewProps) {
  const touchedAt = useRef(-Infinity);
  /**
   * The key of the web view. A restart changes it, so that a new web view mounts: phones kill the process of a page in
   * the background, and the old web view would stay white.
   */
  const [restarts, setRestarts] = useState(0);
  const restart = () => {
    setRestarts(restarts + 1);
    onRestart?.();
  };
  return (
    <PhoneWebView<object>
      key={restarts}
      ref={ref as Ref<PhoneWebView<object>>}
      onContentProcessDidTerminate={restart}
      onRenderProcessGone={restart}
      originWhitelist={['*']}
      incognito={incognito}
      cacheEnabled={!incognito}
      cacheMode={incognito ? 'LOAD_NO_CACHE' : 'LOAD_DEFAULT'}
      keyboardDisplayRequiresUserAction={false}
      setSupportMultipleWindows
      startInLoadingState
      onTouchStart={() => {
        touchedAt.current = Date.now();
      }}
      onShouldStartLoadWithRequest={(request) =>
        mayLoad?.({ ...request, isAfterTouch: Date.now() - touchedAt.current < touchCountsMs }) ?? true
      }
      {...props}
    />
  );
}
