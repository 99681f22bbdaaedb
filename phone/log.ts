import type { ReportMessage, Reports } from '../app/platform/bridge.ts';
import { element } from './page.ts';

// The log of everything that the app reports, with the newest entry on top.

const maxEntries = 500;

/** The error message in the response to a refused request. */
const errorMessageOf = (status: number | null, response = ''): string => {
  const [, words] = (status && status >= 400 && /"detail":"([^"]*)"/.exec(response)) || [];
  return words ? ` “${words}”` : '';
};

/** Shows a JSON body as an object. A long body that was cut off stays text. */
const readBody = (_name: string, value: unknown) => {
  if (typeof value !== 'string' || !/^[[{]/.test(value)) return value;
  try {
    return JSON.parse(value);
  } catch {
    return value;
  }
};
const write = (value: unknown): string => JSON.stringify(value, readBody, 2);

/** The summary of each kind of report. A click on it shows the whole report. */
const lines: { [K in keyof Reports]?: (value: Reports[K]) => string } = {
  action: ({ type }) => type,
  request: ({ method, url, status, ms, response }) =>
    `${status ?? 'no response'}${errorMessageOf(status, response)} ${method} ${url.replace(location.origin, '')} ${ms} ms`,
  analytics: ({ name }) => name,
  error: ({ message }) => message,
};

const isBad = ({ fromPhone, value }: ReportMessage): boolean => {
  if (fromPhone !== 'request') return fromPhone === 'error';
  const { status } = value as Reports['request'];
  return !status || status >= 400;
};

const entry = (message: ReportMessage): HTMLElement => {
  const { fromPhone, value } = message;
  const line = (lines[fromPhone] as ((value: unknown) => string) | undefined)?.(value) ?? JSON.stringify(value);
  const details = element(
    'details',
    { className: isBad(message) ? 'entry bad' : 'entry' },
    element('summary', {}, element('b', {}, fromPhone), line),
  );
  details.dataset.kind = fromPhone;
  details.ontoggle = () => {
    if (details.childElementCount === 1) details.append(element('pre', {}, write(value)));
  };
  return details;
};

export const watchApp = (log: HTMLElement): void => {
  const list = element('div', { className: 'list' });
  const filters = element('div', { className: 'filters' });
  const counts = new Map<string, { button: HTMLButtonElement; count: number }>();

  const count = (kind: string) => {
    let counted = counts.get(kind);
    if (!counted) {
      const button = element('button', {
        onclick: () => list.classList.toggle(`no-${kind}`, button.classList.toggle('off')),
      });
      filters.append(button, element('style', {}, `.no-${kind} [data-kind=${kind}] { display: none }`));
      counts.set(kind, (counted = { button, count: 0 }));
    }
    counted.button.textContent = `${kind} ${++counted.count}`;
  };

  const clear = element(
    'button',
    {
      className: 'clear',
      onclick: () => {
        list.replaceChildren();
        counts.forEach((counted, kind) => (counted.button.textContent = `${kind} ${(counted.count = 0)}`));
      },
    },
    'Clear',
  );
  log.append(element('h2', {}, 'Log of the app', clear), filters, list);

  window.addEventListener('message', ({ origin, data }: MessageEvent) => {
    if (origin !== location.origin || !data?.fromPhone) return;
    count(data.fromPhone);
    list.prepend(entry(data));
    if (list.childElementCount > maxEntries) list.lastElementChild!.remove();
  });
};
