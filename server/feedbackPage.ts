import { html } from 'hono/html';

/** The form for reporting wrong or missing stores. It posts messages to the app, which shows it in a web view. */
export const feedbackPage = (isChinese: boolean) => {
  const [title, question, photo, submit, thanks] = isChinese
    ? ['減碳地點意見', '哪些資料需要更新？', '加入相片', '提交', '多謝你的意見！']
    : ['About this place', 'What should we know?', 'Add a photo', 'Submit', 'Thank you for telling us!'];
  return html`<!doctype html>
    <html lang="${isChinese ? 'zh-Hant' : 'en'}">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <title>${title}</title>
        <link rel="stylesheet" href="/fonts/readex-pro/latin.css" />
        <link rel="stylesheet" href="/fonts/noto-sans-hk/400.css" />
        <link rel="stylesheet" href="/auth/form.css" />
      </head>
      <body>
        <main>
          <h1>${title}</h1>
          <form onsubmit="post('feebbackMissionSubmit'); this.innerHTML = '<p>${thanks}</p>'; return false">
            <label for="text">${question}</label>
            <textarea id="text" rows="5" required></textarea>
            <button class="plain" type="button" onclick="post('cameraPermissionCheck')">${photo}</button>
            <button class="primary">${submit}</button>
          </form>
        </main>
        <script>
          const post = (message) => (window.ReactNativeWebView ?? window.parent).postMessage(message);
        </script>
      </body>
    </html>`;
};
