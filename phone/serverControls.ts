import type { ControlMessage, ControlResponse, Switches } from '../server/control.ts';
import { buttons, choice, field, group, note, toggle } from './page.ts';

const controlServer = (message: ControlMessage) => fetch('/control', { method: 'POST', body: JSON.stringify(message) });

const maintenanceText = {
  en: { title: 'Back at 6 pm', content: 'We are making Leafora better.' },
  'zh-hk': { title: '下午六時見', content: '我們正在改善 Leafora。' },
};

const responseModes: Record<string, Switches['responses']> = {
  fine: [],
  slow: [{ to: '/api/', delayMs: 3000 }],
  silent: [{ to: '/api/', delayMs: 25_000 }],
  cut: [{ to: '/api/', status: 0 }],
  broken: [{ to: '/api/', status: 500 }],
  wifi: [{ to: '/api/', body: 'html' }],
  empty: [{ to: '/api/', body: 'empty' }],
  signedOut: [{ to: '/auth/oauth2/token', status: 400 }],
};
const responseModeNames = {
  fine: 'Respond normally',
  slow: 'Respond after 3 s',
  silent: 'Time out (25 s)',
  cut: 'Cut the connection',
  broken: 'Fail (500)',
  wifi: 'Login page of a public Wi-Fi',
  empty: 'Empty response',
  signedOut: 'Refuse token refreshes',
};

export const serverControls = async (): Promise<Node[]> => {
  const { switches, codes }: ControlResponse = await (await fetch('/control')).json();
  const { responses, features, versions, maintenance, splashAd } = switches;
  const responseMode =
    Object.keys(responseModes).find((name) => JSON.stringify(responseModes[name]) === JSON.stringify(responses)) ??
    'fine';

  const switchStepsSoon = () => {
    features.steps = { ...features.steps, next_transition_at: new Date(Date.now() + 10_000).toISOString() };
    controlServer({ features });
  };

  return [
    group('Codes that the app asks for', ...Object.entries(codes).map(([what, code]) => note(what, code))),
    group(
      'Server',
      choice('Requests', responseModeNames, responseMode, (chosen) =>
        controlServer({ responses: responseModes[chosen] }),
      ),
      toggle('Maintenance', maintenance.is_maintenance, (is_maintenance) =>
        controlServer({ maintenance: { is_maintenance, message: maintenanceText } }),
      ),
      toggle('Splash advertisement', splashAd, (isOn) => controlServer({ splashAd: isOn })),
      field('Version in the stores', versions.Android, (version) =>
        controlServer({ versions: { iOS: version, Android: version } }),
      ),
      buttons({
        'Expire the tokens': () => controlServer({ expireTokens: true }),
        'Start with fresh data': async () => {
          await controlServer({ reset: true });
          location.reload();
        },
      }),
    ),
    group(
      'Features',
      ...Object.entries(features).map(([key, feature]) =>
        toggle(key, feature.enabled, (enabled) => {
          features[key] = { enabled };
          controlServer({ features });
        }),
      ),
      buttons({ 'Switch “steps” in 10 s': switchStepsSoon }),
    ),
  ];
};
