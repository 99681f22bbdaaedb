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
  /** Nothing is taken from earlier openings and nothing stays for later ones: cookies, stored data, pages. */
  incognito?: boolean;
  onShouldStartLoadWithRequest?: (request: LoadRequest) => boolean;
  /** The phone has ended the page, which begins anew from its first address. */
  onRestart?: () => void;
};

/** Android does not tell a tapped link from a page that moves by itself: what follows a touch counts as tapped. */
type LoadRequest = ShouldStartLoadRequest & { isAfterTouch: boolean };
const touchCountsMs = 2000;

export type WebViewHandle = {
  goBack: () => void;
  stopLoading: () => void;
  reload: () => void;
  injectJavaScript: (script: string) => void;
};

/**
 * A web page inside the app. Every address is asked for through `onShouldStartLoadWithRequest`; none goes to the system
 * by itself. A page that is reached by a link may post messages too: look at the event's `url` before you believe one.
 */
export function WebView({
  ref,
  incognito = false,
  onShouldStartLoadWithRequest: mayLoad,
  onRestart,
  ...props
}: WebViewProps) {
  const touchedAt = useRef(-Infinity);
  /** Phones end pages that wait in the background, and would leave a white one. */
  const [life, setLife] = useState(0);
  const restart = () => {
    setLife(life + 1);
    onRestart?.();
  };
  return (
    <PhoneWebView<object>
      key={life}
      ref={ref as Ref<PhoneWebView<object>>}
      onContentProcessDidTerminate={restart}
      onRenderProcessGone={restart}
      originWhitelist={['*']}
      incognito={incognito}
      cacheEnabled={!incognito}
      cacheMode={incognito ? 'LOAD_NO_CACHE' : 'LOAD_DEFAULT'}
      keyboardDisplayRequiresUserAction={false}
      setSupportMultipleWindows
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
