import { Hono } from 'hono';
import { html } from 'hono/html';

// The pages of the programme's web site that the app shows in its web view.

type Text = { title: string; lines: string[] };
type Language = 'en' | 'zh';

const pages: Record<string, Record<Language, Text>> = {
  '': {
    en: {
      title: 'Leafora',
      lines: ['We reward green living in Hong Kong.', 'Recycle, walk, refill and eat green with us.'],
    },
    zh: { title: 'Leafora', lines: ['我們獎勵香港的綠色生活。', '與我們一起回收、步行、斟水和素食。'] },
  },
  'terms-and-conditions': {
    en: {
      title: 'Terms and Conditions',
      lines: ['Membership is free and open to everyone who lives in Hong Kong.', 'Points have no cash value.'],
    },
    zh: { title: '條款及細則', lines: ['所有香港居民均可免費成為會員。', '積分不可兌換現金。'] },
  },
  'terms-and-conditions-lfpoints': {
    en: {
      title: 'Terms and Conditions of VI Vovavu Promotion',
      lines: [
        'By linking your Octopus, you let the railway tell us how far you ride.',
        'One card counts for one member. You can unlink it at any time.',
        'Rewards of a month can be collected from the 5th of the next month on, for two months.',
      ],
    },
    zh: {
      title: 'LF分推廣條款及細則',
      lines: [
        '連結八達通即表示你同意鐵路公司向我們提供你的乘車里程。',
        '每張八達通只可連結一位會員，並可隨時解除連結。',
        '每月獎賞可由下月5號起兩個月內領取。',
      ],
    },
  },
  'privacy-policy': {
    en: {
      title: 'Privacy Policy',
      lines: ['We keep what we need to reward you, and no more.', 'You can ask us to delete your account at any time.'],
    },
    zh: { title: '私隱政策', lines: ['我們只保留發放獎賞所需的資料。', '你可隨時要求刪除帳戶。'] },
  },
  'carbon-savings-methodology': {
    en: {
      title: 'How we count carbon savings',
      lines: ['A recycled drink bottle saves 38 g of carbon, a green lunch 610 g.'],
    },
    zh: { title: '減碳量計算方法', lines: ['回收一個飲品膠樽可減碳38克，一頓素食午餐可減碳610克。'] },
  },
  faq: {
    en: { title: 'Frequently asked questions', lines: ['How do I earn points? Recycle, refill, walk or eat green.'] },
    zh: { title: '常見問題', lines: ['如何賺取積分？回收、斟水、步行或素食。'] },
  },
};

const faqLinks = (language: Language) => {
  const [guide, partners, terms, chat] =
    language === 'en'
      ? ['Recycling guide (PDF)', 'Our partners', 'Terms and Conditions', 'Chat with us']
      : ['回收指南（PDF）', '我們的夥伴', '條款及細則', '與我們對話'];
  return html`<ul>
      <li><a href="/site/recycling-guide.pdf">${guide}</a></li>
      <li><a href="https://www.example.com/partners" target="_blank">${partners}</a></li>
      <li><a href="/site/terms-and-conditions?lang=${language}">${terms}</a></li>
    </ul>
    <button class="primary" onclick="(window.ReactNativeWebView ?? window.parent).postMessage('openLiveChat')">
      ${chat}
    </button>`;
};

const pdf = () => {
  const words = 'BT /F1 28 Tf 60 700 Td (Rinse it. Sort it. Recycle it.) Tj ET';
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> >>',
    `<< /Length ${words.length} >>\nstream\n${words}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
  ];
  let text = '%PDF-1.4\n';
  const offsets = objects.map((object, i) => {
    const offset = text.length;
    text += `${i + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(offset).padStart(10, '0')} 00000 n \n`;
  });
  const table = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${offsets.join('')}`;
  return `${text}${table}trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${text.length}\n%%EOF`;
};

export const site = new Hono();

site.get('/recycling-guide.pdf', (c) => c.body(pdf(), 200, { 'content-type': 'application/pdf' }));

site.get('/:page{[a-z-]*}', (c) => {
  const name = c.req.param('page');
  const language = c.req.query('lang') === 'zh' ? 'zh' : 'en';
  const text = pages[name]?.[language];
  if (!text) return c.notFound();
  return c.html(
    html`<!doctype html>
      <html lang="${language === 'zh' ? 'zh-Hant' : 'en'}">
        <head>
          <meta charset="utf-8" />
          <meta name="viewport" content="width=device-width, initial-scale=1" />
          <title>${text.title}</title>
          <link rel="stylesheet" href="/fonts/readex-pro/latin.css" />
          <link rel="stylesheet" href="/fonts/noto-sans-hk/400.css" />
          <link rel="stylesheet" href="/auth/form.css" />
        </head>
        <body>
          <main>
            <h1>${text.title}</h1>
            ${text.lines.map((line) => html`<p>${line}</p>`)} ${name === 'faq' && faqLinks(language)}
          </main>
        </body>
      </html>`,
  );
});
