import { html } from 'hono/html';
import type { Member } from './members.ts';

const texts = {
  en: {
    title: 'Sign in to Leafora',
    welcome: 'Welcome back',
    choose: 'Choose who you are today.',
    create: 'Create an account',
    forgot: 'Forgot your password?',
    mobile: 'Mobile number',
    sendCode: 'Send me a code',
    code: 'Code from the text message',
    codeSent: 'Text message: your code is 246810.',
    wrongCode: 'This code is not right. Please try again.',
    noMoreCodes: 'No more codes today. Please try again tomorrow.',
    next: 'Next',
    aboutYou: 'About you',
    firstName: 'First name',
    lastName: 'Last name',
    oneMore: 'One more thing',
    email: 'E-mail (optional)',
    referralCode: 'Referral or registration code (optional)',
    unknownReferralCode: 'We do not know this referral code.',
    setPassword: 'Set a password',
    password: 'Password, at least 8 characters',
    agree: 'By going on you accept our',
    terms: 'Terms and Conditions',
    and: 'and',
    privacy: 'Privacy Policy',
    finish: 'Create my account',
    newPassword: 'Choose a new password',
    save: 'Save',
    back: 'Back',
    failed: 'Something went wrong. Please try again.',
  },
  'zh-Hant': {
    title: '登入 Leafora',
    welcome: '歡迎回來',
    choose: '請選擇你今日的身份。',
    create: '建立帳戶',
    forgot: '忘記密碼？',
    mobile: '手提電話號碼',
    sendCode: '傳送驗證碼',
    code: '短訊驗證碼',
    codeSent: '短訊：你的驗證碼是 246810。',
    wrongCode: '驗證碼不正確，請再試一次。',
    noMoreCodes: '今日的驗證次數已用完，請明天再試。',
    next: '下一步',
    aboutYou: '關於你',
    firstName: '名字',
    lastName: '姓氏',
    oneMore: '還有一步',
    email: '電郵（選填）',
    referralCode: '推薦碼或註冊碼（選填）',
    unknownReferralCode: '找不到此推薦碼。',
    setPassword: '設定密碼',
    password: '密碼（最少8個字元）',
    agree: '繼續即表示你接受我們的',
    terms: '條款及細則',
    and: '及',
    privacy: '私隱政策',
    finish: '建立我的帳戶',
    newPassword: '設定新密碼',
    save: '儲存',
    back: '返回',
    failed: '發生錯誤，請再試一次。',
  },
};

/** The messages to which the app reacts. */
export const pageMessages = [
  'loginPasswordInput',
  'forgotPasswordClick',
  'loginResetPassword',
  'resetPasswordSuccess',
  'signUpVerify',
  'invalidCode',
  'requestCodeLimitReached',
  'registerBaseInfo',
  'registerStep2',
  'registerStep3',
  'registerStep4',
  'termsAndConditions',
  'privacyPolicy',
] as const;
export type PageMessage = (typeof pageMessages)[number];

const fullName = ({ first_name: first, last_name: last }: Member['customer']) =>
  /[a-z]/i.test(first) ? `${first} ${last}` : `${last}${first}`;

export const signInPage = (language: keyof typeof texts, members: Member[]) => {
  const t = texts[language];
  return html`<!doctype html>
    <html lang="${language}">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <title>${t.title}</title>
        <link rel="stylesheet" href="/fonts/readex-pro/latin.css" />
        <link rel="stylesheet" href="/fonts/noto-sans-hk/400.css" />
        <link rel="stylesheet" href="/auth/form.css" />
        <script type="module" src="/auth/form.js"></script>
      </head>
      <!-- The script removes "inert" when it can react to presses. -->
      <body inert>
        <main>
          <section id="start">
            <h1>${t.welcome}</h1>
            <p>${t.choose}</p>
            ${members.map(
              ({ uid, customer, introduction }) =>
                html`<button class="member" data-uid="${uid}">
                  <span class="face">${fullName(customer).slice(0, 1)}</span>
                  <span>
                    <b>${fullName(customer)}</b>
                    ${introduction?.[language] ?? customer.membership_id}
                  </span>
                </button>`,
            )}
            <button class="primary" data-open="step1">${t.create}</button>
            <button class="plain" data-open="reset" data-post="forgotPasswordClick">${t.forgot}</button>
          </section>

          <form id="step1" data-post="signUpVerify" hidden>
            <h1>${t.create}</h1>
            <label
              >${t.mobile}<input
                name="phone"
                inputmode="tel"
                pattern="[0-9]{4} ?[0-9]{4}"
                placeholder="5123 4567"
                required
            /></label>
            <button class="plain" type="button" id="sendCode">${t.sendCode}</button>
            <p class="note" id="codeSent" hidden>${t.codeSent}</p>
            <label>${t.code}<input name="code" inputmode="numeric" autocomplete="one-time-code" required /></label>
            <p class="error" data-error="invalidCode" hidden>${t.wrongCode}</p>
            <p class="error" data-error="requestCodeLimitReached" hidden>${t.noMoreCodes}</p>
            <button class="primary">${t.next}</button>
          </form>

          <form id="step2" data-post="registerBaseInfo registerStep2" hidden>
            <h1>${t.aboutYou}</h1>
            <label>${t.firstName}<input name="firstName" required /></label>
            <label>${t.lastName}<input name="lastName" required /></label>
            <button class="primary">${t.next}</button>
          </form>

          <form id="step3" data-post="registerStep3" hidden>
            <h1>${t.oneMore}</h1>
            <label>${t.email}<input name="email" type="email" /></label>
            <label>${t.referralCode}<input name="referralCode" id="referCode" /></label>
            <p class="error" data-error="unknownReferralCode" hidden>${t.unknownReferralCode}</p>
            <button class="primary">${t.next}</button>
          </form>

          <form id="step4" data-post="registerStep4" hidden>
            <h1>${t.setPassword}</h1>
            <label>${t.password}<input type="password" minlength="8" autocomplete="new-password" required /></label>
            <p>
              ${t.agree} <a href="#" data-post="termsAndConditions">${t.terms}</a> ${t.and}
              <a href="#" data-post="privacyPolicy">${t.privacy}</a>.
            </p>
            <button class="primary">${t.finish}</button>
          </form>

          <form id="reset" data-post="loginResetPassword" hidden>
            <h1>${t.newPassword}</h1>
            <label>${t.password}<input type="password" minlength="8" autocomplete="new-password" required /></label>
            <button class="primary">${t.save}</button>
            <button class="plain" type="button" data-open="start">${t.back}</button>
          </form>
          <p class="error" data-error="failed" hidden>${t.failed}</p>

          <details>
            <summary>For developers</summary>
            <p>Messages that the page posts to the app</p>
            <div class="chips">${pageMessages.map((text) => html`<button data-post="${text}">${text}</button>`)}</div>
            <p>Addresses that the app must not open here</p>
            <div class="chips">
              <a href="intent://x">intent</a>
              <a href="https://play.google.com/store/apps/details?id=hk.leafora.app">app store</a>
              <a href="/site/faq">web page</a>
              <a href="leafora://faq">app link</a>
              <a href="leafora://home/?code=stolen&amp;state=0">code of another page</a>
            </div>
            <label>Step, written by the app<input id="step" /></label>
          </details>
        </main>
      </body>
    </html>`;
};
