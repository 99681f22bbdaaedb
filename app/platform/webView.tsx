import type { Ref } from 'react';
import { WebView as PhoneWebView, type WebViewProps as PhoneWebViewProps } from 'react-native-webview';

export type WebViewProps = Pick<
  PhoneWebViewProps,
  | 'userAgent'
  | 'injectedJavaScriptBeforeContentLoaded'
  | 'injectedJavaScript'
  | 'onShouldStartLoadWithRequest'
  | 'onLoadStart'
  | 'onLoadEnd'
  | 'onError'
  | 'onNavigationStateChange'
  | 'onOpenWindow'
  | 'onMessage'
  | 'renderError'
  | 'style'
  | 'testID'
> & {
  ref?: Ref<WebViewHandle>;
  source: { uri: string; headers?: Record<string, string> };
  /** Nothing is taken from earlier openings and nothing stays for later ones: cookies, stored data, pages. */
  incognito?: boolean;
  /** A page that must not be moved by a finger: no scrolling and no bounce. */
  scrollEnabled?: boolean;
};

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
export function WebView({ ref, incognito = false, scrollEnabled = true, ...props }: WebViewProps) {
  return (
    <PhoneWebView<object>
      ref={ref as Ref<PhoneWebView<object>>}
      originWhitelist={['*']}
      incognito={incognito}
      cacheEnabled={!incognito}
      cacheMode={incognito ? 'LOAD_NO_CACHE' : 'LOAD_DEFAULT'}
      keyboardDisplayRequiresUserAction={false}
      setSupportMultipleWindows
      scrollEnabled={scrollEnabled}
      bounces={scrollEnabled}
      overScrollMode={scrollEnabled ? 'always' : 'never'}
      showsVerticalScrollIndicator={scrollEnabled}
      {...props}
    />
  );
}
