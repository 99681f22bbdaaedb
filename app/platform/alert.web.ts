import { getDismissHandler, type AlertRequest } from '@/platform/alertRequest';
import { isAndroid } from '@/platform/phone';

const style = (element: HTMLElement, rules: Partial<CSSStyleDeclaration>) => Object.assign(element.style, rules);

/** Dismisses the open alert. Only used when the app behaves as on Android. */
let dismissOpenAlert: (() => void) | undefined;

const drawAlert = (request: AlertRequest): void => {
  const { title, message, buttons, cancelable = true } = request;
  const cover = document.createElement('div');
  style(cover, {
    position: 'fixed',
    inset: '0',
    zIndex: '10000',
    background: 'rgba(0,0,0,0.4)',
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'center',
    overflowWrap: 'anywhere',
    fontFamily: 'NotoSansHK-Regular, system-ui, sans-serif',
  });
  const card = document.createElement('div');
  card.setAttribute('role', 'alertdialog');
  card.tabIndex = -1;
  style(card, {
    width: '270px',
    borderRadius: '14px',
    background: '#fff',
    textAlign: 'center',
    overflow: 'hidden',
    outline: 'none',
  });
  for (const [text, rules] of [
    [title, { fontWeight: '600', fontSize: '17px', padding: '20px 16px 0' }],
    [message, { fontSize: '14px', lineHeight: '1.35', padding: '8px 16px 0', whiteSpace: 'pre-line' }],
  ] as const) {
    if (!text) continue;
    const line = document.createElement('div');
    line.textContent = text;
    style(line, rules);
    card.append(line);
  }
  const focused = document.activeElement as HTMLElement | null;
  const close = () => {
    cover.remove();
    focused?.focus({ preventScroll: true });
    if (dismissOpenAlert === dismiss) dismissOpenAlert = undefined;
  };
  const dismiss = () => {
    close();
    getDismissHandler(request)?.();
  };
  const row = document.createElement('div');
  style(row, { display: 'flex', marginTop: '20px', borderTop: '1px solid #ddd' });
  for (const { text, onPress, style: buttonStyle } of buttons) {
    const button = document.createElement('button');
    button.textContent = text;
    style(button, {
      flex: '1',
      minHeight: '44px',
      padding: '10px 6px',
      border: '0',
      background: 'none',
      cursor: 'pointer',
      font: `${buttonStyle === 'cancel' ? 600 : 400} 16px NotoSansHK-Regular, system-ui, sans-serif`,
      color: buttonStyle === 'destructive' ? '#c62828' : '#0a6cff',
    });
    button.onclick = () => {
      close();
      onPress?.();
    };
    row.append(button);
  }
  card.append(row);
  cover.append(card);
  if (cancelable) {
    cover.onclick = (event) => {
      if (event.target === cover) dismiss();
    };
    cover.onkeydown = ({ key }) => {
      if (key === 'Escape') dismiss();
    };
  }
  // Android shows only one alert at a time: the next one dismisses it.
  if (isAndroid) {
    dismissOpenAlert?.();
    dismissOpenAlert = dismiss;
  }
  document.body.append(cover);
  // Otherwise the Enter key would press the button behind the alert once more.
  card.focus();
};

/**
 * React Native's `Alert` does nothing in a browser, so this file draws alerts with DOM elements. Unit tests have no DOM
 * and read this list instead.
 */
export const shownAlerts: AlertRequest[] = [];

export const showAlert = (request: AlertRequest): void => {
  if (typeof document === 'undefined' || !document.body) shownAlerts.push(request);
  else drawAlert(request);
};
