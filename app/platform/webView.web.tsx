import { createElement, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { hideScrollBars } from '@/platform/touch.web';
import type { WebViewProps } from '@/platform/webView';

/**
 * Shows the page in an iframe. A browser lets the app access only pages from its own server, which serves nearly all
 * pages during development. Any other page is displayed, but scripts, messages and events do not work. The user agent
 * and the cookies are the browser's own.
 */
export function WebView({ ref, source, scrollEnabled = true, style, testID, ...options }: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [attempt, setAttempt] = useState({ number: 1, hasFailed: false });
  const [lastLoaded, setLastLoaded] = useState(0);

  useImperativeHandle(ref, () => {
    const page = () => frame.current?.contentWindow as PageWindow | undefined;
    return {
      // Not `history.back()`, which could also navigate the page around the iframe.
      goBack: () => void (page()?.navigation?.canGoBack && page()?.navigation.back()),
      stopLoading: () => page()?.stop(),
      injectJavaScript: (script) => run(page(), script),
      reload: () => setAttempt(({ number }) => ({ number: number + 1, hasFailed: false })),
    };
  });

  const callHandler = useEffectEvent((name: EventName, details: { url: string; [detail: string]: unknown }) => {
    const nativeEvent: any = { isTopFrame: true, ...details };
    if (name === 'onNavigationStateChange') options.onNavigationStateChange?.(nativeEvent);
    else options[name]?.({ nativeEvent, preventDefault: () => undefined } as any);
  });
  const mayLoad = useEffectEvent(
    (url: string, isAfterTouch: boolean) =>
      options.onShouldStartLoadWithRequest?.({ url, isTopFrame: true, isAfterTouch } as any) ?? true,
  );
  const runBefore = useEffectEvent((page: PageWindow) => run(page, options.injectedJavaScriptBeforeContentLoaded));
  const runAfter = useEffectEvent((page: PageWindow) => run(page, options.injectedJavaScript));

  const { uri } = source;
  const headers = JSON.stringify(source.headers ?? {});
  useEffect(() => {
    const node = frame.current!;
    const hasLoaded = () => setLastLoaded(attempt.number);

    const enterPage = () => {
      const page = node.contentWindow as PageWindow;
      const { document, location, navigation } = page;
      const openWindow = (address: string | URL) =>
        callHandler('onOpenWindow', { url: location.href, targetUrl: new URL(address, document.baseURI).href });

      page.ReactNativeWebView = { postMessage: (data) => callHandler('onMessage', { url: location.href, data }) };
      page.open = (address = 'about:blank') => {
        openWindow(address);
        return null;
      };
      document.addEventListener('click', (event) => {
        const link = (event.target as Element).closest<HTMLAnchorElement>('a[target=_blank]');
        if (!link || event.defaultPrevented) return;
        event.preventDefault();
        openWindow(link.href);
      });
      // Only Chromium reports a link to another app as a navigation.
      document.addEventListener('click', (event) => {
        const link = (event.target as Element).closest('a');
        if (!link || event.defaultPrevented || /^(https?|javascript)?:$/.test(link.protocol)) return;
        if (!mayLoad(link.href, true)) event.preventDefault();
      });
      hideScrollBars(page);
      touchWithTheMouse(document);
      // Older versions of Safari and Firefox have no `navigation`.
      navigation?.addEventListener('navigate', (event) => {
        const { url, sameDocument } = event.destination;
        if (sameDocument) return;
        if (event.cancelable && !mayLoad(url, event.userInitiated)) event.preventDefault();
        else callHandler('onLoadStart', { url });
      });
      page.addEventListener('pagehide', () => waitForNext(document));
      page.addEventListener('load', () => {
        hasLoaded();
        runAfter(page);
        callHandler('onNavigationStateChange', { url: location.href });
        callHandler('onLoadEnd', { url: location.href });
        if (document.title) node.title = document.title;
      });
      runBefore(page);
    };

    /** After `pagehide` it takes a moment until the iframe contains the next page. */
    const waitForNext = (last: Document) => {
      setTimeout(() => {
        if (node.contentDocument === last) waitForNext(last);
        else if (node.contentDocument) enterPage();
      });
    };

    const isOpen = node.contentDocument?.location.href === uri;
    if (isOpen) return;
    callHandler('onLoadStart', { url: uri });
    if (new URL(uri, window.location.href).origin !== window.location.origin) {
      node.addEventListener('load', hasLoaded, { once: true });
      node.src = uri;
      return;
    }

    // An iframe cannot send custom headers. So the first page is fetched and written into an empty document.
    const unmounted = new AbortController();
    const emptyPage = URL.createObjectURL(new Blob([], { type: 'text/html' }));
    // A page that is written while the `load` event of the empty one still runs never gets its own `load` event.
    const isEmpty = new Promise((resolve) => {
      node.addEventListener('load', () => setTimeout(resolve), { once: true });
    });
    node.src = emptyPage;
    const open = async () => {
      const response = await fetch(uri, { headers: JSON.parse(headers), signal: unmounted.signal });
      const text = await response.text();
      await isEmpty;
      unmounted.signal.throwIfAborted();
      const { document, history } = node.contentWindow!;
      document.open();
      history.replaceState(null, '', response.url);
      enterPage();
      document.write(text);
      document.close();
    };
    open().catch((error) => {
      if (unmounted.signal.aborted) return;
      callHandler('onError', { url: uri, description: String(error) });
      setAttempt((last) => ({ ...last, hasFailed: true }));
    });
    return () => {
      unmounted.abort();
      URL.revokeObjectURL(emptyPage);
    };
  }, [uri, headers, attempt.number]);

  // A page that sends a message before `ReactNativeWebView` exists posts it to the window around the iframe.
  useEffect(() => {
    const listen = ({ source: sender, origin, data }: MessageEvent) => {
      const page = frame.current?.contentWindow;
      if (sender !== page || origin !== window.location.origin || typeof data !== 'string') return;
      callHandler('onMessage', { url: page!.location.href, data });
    };
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, []);

  const iframeStyle = { flex: 1, border: 0, width: '100%', ...(StyleSheet.flatten(style) as object) };
  return (
    <>
      {createElement('iframe', {
        ref: frame,
        'data-testid': testID,
        title: new URL(uri, window.location.href).host,
        scrolling: scrollEnabled ? 'auto' : 'no',
        style: iframeStyle,
      })}
      {!attempt.hasFailed && lastLoaded < attempt.number && options.renderLoading?.()}
      {attempt.hasFailed && options.renderError?.(undefined, 0, '')}
    </>
  );
}

type PageWindow = Window & typeof globalThis & { ReactNativeWebView?: { postMessage: (text: string) => void } };
type EventName = 'onLoadStart' | 'onLoadEnd' | 'onError' | 'onNavigationStateChange' | 'onOpenWindow' | 'onMessage';

/** Runs a script in the page. This throws for a page from another server, which stays without the script. */
const run = (page: PageWindow | undefined, script?: string): void => {
  try {
    if (script) page?.eval(script);
  } catch {}
};

/** Turns mouse clicks into touch events, because pages for phones may listen only to those. */
const touchWithTheMouse = (document: Document): void => {
  const sendTouchEvent = (type: string, list: 'touches' | 'changedTouches') => (event: PointerEvent) => {
    const { target, clientX, clientY, pointerType } = event;
    if (pointerType !== 'mouse') return;
    // Not a `TouchEvent`, because on computers only Chromium has it.
    const touch = new Event(type, { bubbles: true, cancelable: true });
    target?.dispatchEvent(Object.assign(touch, { [list]: [{ clientX, clientY }] }));
  };
  document.addEventListener('pointerdown', sendTouchEvent('touchstart', 'touches'));
  document.addEventListener('pointerup', sendTouchEvent('touchend', 'changedTouches'));
};
