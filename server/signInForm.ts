import type { SignInRequest } from './signIn.ts';
import type { PageMessage } from './signInPage.ts';

// The script of the sign-in page. It runs in the app's web view, or in an iframe in the browser.

declare global {
  interface Window {
    ReactNativeWebView?: { postMessage: (text: string) => void };
  }
}

const query = new URLSearchParams(location.search);
const find = <E extends HTMLElement>(selector: string) => document.querySelector<E>(selector)!;
const views = document.querySelectorAll<HTMLElement>('main > section, main > form');

const post = (text: string) => {
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
  else window.parent.postMessage(text, location.origin);
};

const showError = (name?: PageMessage | 'unknownReferralCode' | 'failed') =>
  document.querySelectorAll<HTMLElement>('[data-error]').forEach((line) => (line.hidden = line.dataset.error !== name));

const show = (id: string) => {
  showError();
  views.forEach((view) => (view.hidden = view.id !== id));
};
/** Shows a view, and posts the messages that the app expects when this view opens. */
const open = (id: string) => {
  show(id);
  find(`#${id}`).dataset.post?.split(' ').forEach(post);
};

/** Signs in and opens the redirect address, from which the app reads the code. */
const signIn = async (request: Pick<SignInRequest, 'uid' | 'registration'>) => {
  const body: SignInRequest = { redirectUri: query.get('redirect_uri')!, state: query.get('state') ?? '', ...request };
  const response = await fetch('/auth/sign-in', { method: 'POST', body: JSON.stringify(body) });
  if (!response.ok) {
    const { detail } = await response.json();
    if (detail === 'unknownReferralCode') open('step3');
    return showError(detail === 'unknownReferralCode' ? detail : 'failed');
  }
  const { address } = await response.json();
  post(address);
  // Not `location.href`, because Firefox and Safari do not tell the app's web view about it.
  const link = Object.assign(document.createElement('a'), { href: address });
  document.body.append(link);
  link.click();
};

const field = (name: string) => find<HTMLInputElement>(`[name=${name}]`).value.trim();

const submitHandlers: Record<string, () => void> = {
  step1() {
    if (field('code') === '246810') return open('step2');
    showError('invalidCode');
    post('invalidCode');
  },
  step2: () => open('step3'),
  step3: () => open('step4'),
  step4: () =>
    signIn({
      registration: {
        firstName: field('firstName'),
        lastName: field('lastName'),
        phone: field('phone').replace(' ', ''),
        email: field('email'),
        referralCode: field('referralCode'),
      },
    }),
  reset() {
    post('resetPasswordSuccess');
    show('start');
  },
};

document.addEventListener('submit', (event) => {
  event.preventDefault();
  submitHandlers[(event.target as HTMLElement).id]();
});

document.addEventListener('click', (event) => {
  const pressed = (event.target as HTMLElement).closest<HTMLElement>('button, a');
  if (!pressed) return;
  const { uid, open: view, post: message } = pressed.dataset;
  if (pressed.getAttribute('href') === '#') event.preventDefault();
  if (message) post(message);
  if (view) open(view);
  if (uid) signIn({ uid });
});

// Imitates a page that changes its address without reloading. The app lets the member scroll after the first such
// change.
window.addEventListener('load', () => setTimeout(() => history.replaceState(null, '', location.href)));

let codesSent = 0;
find('#sendCode').onclick = () => {
  if (++codesSent > 3) {
    showError('requestCodeLimitReached');
    post('requestCodeLimitReached');
  } else find('#codeSent').hidden = false;
};

// The app writes the current step into this field, for example after a tap on the back button in its header.
find<HTMLInputElement>('#step').addEventListener('input', ({ target }) => {
  const step = (target as HTMLInputElement).value;
  if (/^[1-4]$/.test(step)) show(`step${step}`);
});

// The layout moves until the fonts have loaded, and a press could miss its button.
document.fonts.ready.then(() => (document.body.inert = false));
