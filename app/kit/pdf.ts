import { parseUrl } from '@/core/address';
import { openUrl } from '@/platform/links';
import { isAndroid } from '@/platform/phone';
import type { WebViewHandle } from '@/platform/webView';

// PDF documents in a web view open outside the app, and the web view stays on the last ordinary page:
// 1. A script in each page reports a tap on a PDF link as a message, instead of following the link.
// 2. `allowWebViewNavigation` refuses to load PDF documents in the web view.
// 3. If a document loads all the same, the web view returns to the last ordinary page.

export const trimWebViewUrl = (value: unknown): string => (typeof value === 'string' ? value.trim() : '');

const pdfEnding = /\.pdf([?#]|$)/i;
/** Query parameters that may contain a document's file name. */
const nameKeys = ['filename', 'file', 'name', 'document', 'doc'];

export const isLikelyPdfDocumentUrl = (value: unknown): boolean => {
  const url = trimWebViewUrl(value);
  if (pdfEnding.test(url)) return true;
  const address = parseUrl(url);
  return nameKeys.some((key) => /\.pdf\s*$/i.test(address?.query(key) ?? ''));
};

type WebViewRef = WebViewHandle | { current: WebViewHandle | null } | (() => WebViewHandle | null) | null | undefined;
type Fallback = () => string;

export const resolveWebViewRef = (ref: WebViewRef): WebViewHandle | null => {
  if (typeof ref === 'function') return ref();
  return ref && 'current' in ref ? ref.current : (ref ?? null);
};

/** The document that is about to open outside the app. On some phones, the load error that follows has no URL. */
let openIntent = { url: '', at: 0 };
const openIntentMs = 8000;
const isOpening = (): boolean => openIntent.url !== '' && Date.now() - openIntent.at < openIntentMs;

/** The same tap may be reported twice, for example by the page's script and by a load error. */
let lastOpened = { url: '', at: 0 };
const repeatMs = 2000;

const openPdfExternallyOnce = (url: string): void => {
  if (lastOpened.url === url && Date.now() - lastOpened.at < repeatMs) return;
  lastOpened = { url, at: Date.now() };
  openIntent = { url: '', at: 0 };
  // The address comes from a web page, which must not be able to open other apps or settings with it.
  if (/^https?:/i.test(url)) openUrl(url).catch(() => undefined);
};

/** Waits until the web view has handled the current event. */
export const openPdfOutside = (url: string): void => {
  openIntent = { url, at: Date.now() };
  setTimeout(() => openPdfExternallyOnce(url));
};

/** Loads the fallback address if the web view shows a document. An ordinary page stays. */
const recover = (ref: WebViewRef, getFallbackUrl: Fallback): void => {
  const url = trimWebViewUrl(getFallbackUrl());
  if (!url || isLikelyPdfDocumentUrl(url)) return;
  resolveWebViewRef(ref)?.injectJavaScript(`(function () {
    var isPdf = ${pdfEnding}.test(location.pathname + location.search) || ${pdfEnding}.test(location.href);
    if (isPdf) location.replace(${JSON.stringify(url)});
  })(); true;`);
};

/** Tries again after this time, because the document may load after the first attempt. */
const secondRecoveryMs = 280;
const returnToLastPage = (ref: WebViewRef, getFallbackUrl: Fallback): void => {
  recover(ref, getFallbackUrl);
  setTimeout(() => recover(ref, getFallbackUrl), secondRecoveryMs);
};

const stopAndReturnToLastPage = (ref: WebViewRef, getFallbackUrl: Fallback): void => {
  resolveWebViewRef(ref)?.stopLoading();
  returnToLastPage(ref, getFallbackUrl);
  setTimeout(() => resolveWebViewRef(ref)?.goBack());
};

type LoadRequest = { url?: string; isTopFrame?: boolean };

/**
 * Refuses to load documents in the web view and, except on Android, opens them outside the app. On Android, the page's
 * script reports taps on links, and a document that a page loads by itself does not open.
 */
export const allowWebViewNavigation = ({ url, isTopFrame }: LoadRequest): boolean => {
  if (isTopFrame === false || !isLikelyPdfDocumentUrl(url)) return true;
  if (!isAndroid) openPdfOutside(trimWebViewUrl(url));
  return false;
};

export const handlePdfWebViewLoadStart = (
  { url, isTopFrame }: LoadRequest,
  ref: WebViewRef,
  { getFallbackUrl }: { getFallbackUrl: Fallback },
): void => {
  if (isTopFrame !== false && isLikelyPdfDocumentUrl(url)) stopAndReturnToLastPage(ref, getFallbackUrl);
};

type LoadError = { nativeEvent?: { url?: string; description?: string }; preventDefault?: () => void };

/** Returns true if a document has caused the error. The error is then handled. */
export const handlePdfWebViewLoadError = (
  event: LoadError,
  ref: WebViewRef,
  { getFallbackUrl }: { getFallbackUrl: Fallback },
): boolean => {
  const { url, description } = event.nativeEvent ?? {};
  const isPdf = isLikelyPdfDocumentUrl(url);
  if (!isPdf && !(isOpening() && description?.includes('ERR_INVALID_ARGUMENT'))) return false;
  event.preventDefault?.();
  const pdf = isPdf ? trimWebViewUrl(url) : openIntent.url;
  if (!isAndroid) setTimeout(() => openPdfExternallyOnce(pdf));
  stopAndReturnToLastPage(ref, getFallbackUrl);
  return true;
};

/** A link that asks for a new window opens in the same web view, or outside the app if it is a document. */
export const createOnOpenWindowHandler =
  (ref: WebViewRef, getFallbackUrl: Fallback) =>
  ({ nativeEvent }: { nativeEvent: { targetUrl: string } }): void => {
    const url = trimWebViewUrl(nativeEvent.targetUrl);
    if (isLikelyPdfDocumentUrl(url)) {
      openPdfOutside(url);
      returnToLastPage(ref, getFallbackUrl);
    } else if (url) {
      resolveWebViewRef(ref)?.injectJavaScript(`location.href = ${JSON.stringify(url)}; true;`);
    }
  };

const pdfMessage = '__RN_OPEN_PDF__:';

/** Returns true if the message is a valid report by the page's script. */
export const tryOpenPdfFromWebViewMessage = (message: unknown): boolean => {
  if (typeof message !== 'string' || !message.startsWith(pdfMessage)) return false;
  const url = decode(message.slice(pdfMessage.length));
  if (!isLikelyPdfDocumentUrl(url)) return false;
  openPdfOutside(trimWebViewUrl(url));
  return true;
};

const decode = (text: string): string => {
  try {
    return decodeURIComponent(text);
  } catch {
    return '';
  }
};

/**
 * Runs in each page before its content loads. It empties frames that contain a PDF document, so that the document does
 * not load by itself, and reports a tap on a link to one instead of following the link. It uses old JavaScript syntax,
 * because some phones have an old web view.
 */
export const WEBVIEW_DEFER_PDF_AUTOLOAD_BEFORE_CONTENT = String.raw`(function () {
  if (window.__leaforaPdf) return;
  window.__leaforaPdf = true;

  var longestTapMs = 900;
  var reportedAt = -longestTapMs;

  function isPdf(address) {
    if (!address) return false;
    try {
      return /\.pdf$/i.test(new URL(address, document.baseURI).pathname);
    } catch (error) {
      return /\.pdf([?#]|$)/i.test(address);
    }
  }

  function emptyPdfFrame(element) {
    var isFrame = element.tagName === 'IFRAME';
    if (!isFrame && element.tagName !== 'EMBED') return;
    var lazySource = isFrame && element.getAttribute('data-src');
    if (isPdf(lazySource) && !element.hasAttribute('data-pdf-later')) {
      element.setAttribute('data-pdf-later', lazySource);
      element.removeAttribute('data-src');
    }
    var source = element.getAttribute('src');
    if (isPdf(source) && !element.hasAttribute('data-pdf') && Date.now() - reportedAt >= longestTapMs) {
      element.setAttribute('data-pdf', source);
      element.setAttribute('src', 'about:blank');
    }
  }
  function emptyPdfFramesIn(element) {
    if (element.nodeType !== 1) return;
    emptyPdfFrame(element);
    element.querySelectorAll('iframe, embed').forEach(emptyPdfFrame);
  }

  function pdfLinkAt(element) {
    var link = element && element.closest && element.closest('a[href]');
    return link && isPdf(link.getAttribute('href')) ? link : null;
  }

  function scrolled() {
    return window.pageYOffset || document.documentElement.scrollTop || (document.body && document.body.scrollTop) || 0;
  }

  var touch = null;
  function isFartherThan(limit, finger) {
    return Math.abs(finger.clientX - touch.x) > limit || Math.abs(finger.clientY - touch.y) > limit;
  }
  document.addEventListener('touchstart', function (event) {
    var finger = event.touches[0];
    touch = event.touches.length === 1 ? { x: finger.clientX, y: finger.clientY, at: Date.now(), scrolled: scrolled() } : null;
  }, { capture: true, passive: true });
  document.addEventListener('touchmove', function (event) {
    if (touch && (event.touches.length !== 1 || isFartherThan(18, event.touches[0]))) touch = null;
  }, { capture: true, passive: true });
  document.addEventListener('touchend', function (event) {
    var finger = event.changedTouches[0];
    var isTap = touch && Date.now() - touch.at <= longestTapMs && !isFartherThan(28, finger) && Math.abs(scrolled() - touch.scrolled) <= 3;
    touch = null;
    var link = isTap && pdfLinkAt(document.elementFromPoint(finger.clientX, finger.clientY) || event.target);
    if (!link) return;
    event.preventDefault();
    try {
      var address = new URL(link.getAttribute('href'), document.baseURI).href;
    } catch (error) {
      return;
    }
    if (!window.ReactNativeWebView) return;
    window.ReactNativeWebView.postMessage('${pdfMessage}' + encodeURIComponent(address));
    reportedAt = Date.now();
  }, { capture: true, passive: false });

  function install() {
    emptyPdfFramesIn(document.documentElement);
    new MutationObserver(function (changes) {
      changes.forEach(function (change) {
        if (change.type === 'attributes') emptyPdfFrame(change.target);
        else change.addedNodes.forEach(emptyPdfFramesIn);
      });
    }).observe(document, { childList: true, subtree: true, attributes: true, attributeFilter: ['src', 'data-src'] });
    window.addEventListener('click', function (event) {
      if (!pdfLinkAt(event.target)) return;
      event.preventDefault();
      event.stopImmediatePropagation();
    }, true);
  }
  if (document.readyState === 'loading') document.addEventListener('DOMContentLoaded', install);
  else install();
})(); true;`;
