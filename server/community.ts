import type { Context } from 'hono';
import { daysFromNow, memberOf, page, refuse, type Api, type Ground } from './answers.ts';
import type { Member } from './members.ts';
import { addActivity } from './points.ts';

// Messages of the programme. The server writes them in the language that the request asks for.

type Texts = { title: string; content: string; bar: string | null };
type Message = { id: number; received_date: string; url: string | null; en: Texts; 'zh-Hant': Texts };

const messages: Message[] = [
  {
    id: 55,
    received_date: daysFromNow(-0.1),
    url: 'leafora://myCoupon',
    en: {
      title: 'Your coupon is waiting',
      content:
        'A free oat latte is yours until the end of the month. **Collect** it [in your coupons](leafora://myCoupon).',
      bar: 'A free oat latte is waiting in your coupons',
    },
    'zh-Hant': {
      title: '你的優惠券已準備好',
      content: '你可於本月底前換領燕麥奶咖啡一杯，立即到[我的優惠券](leafora://myCoupon)**領取**。',
      bar: '燕麥奶咖啡優惠券已存入你的帳戶',
    },
  },
  {
    id: 54,
    received_date: daysFromNow(-1),
    url: 'leafora://exploreRecycling',
    en: {
      title: 'New recycling machines in Sha Tin',
      content:
        'Three new machines take your plastic bottles:\n\n- New Town Plaza\n- Sha Tin Town Hall\n- Citylink Plaza',
      bar: null,
    },
    'zh-Hant': {
      title: '沙田新增入樽機',
      content: '三部新入樽機現已投入服務：\n\n- 新城市廣場\n- 沙田大會堂\n- 連城廣場',
      bar: null,
    },
  },
  {
    id: 53,
    received_date: daysFromNow(-9),
    url: null,
    en: { title: 'Welcome to Leafora', content: 'Every green step counts. Thank you for walking with us!', bar: null },
    'zh-Hant': { title: '歡迎加入 Leafora', content: '每一步綠色行動都有意義，感謝你與我們同行！', bar: null },
  },
];

const referralPoints = 200;

/** A friend has joined with a member's code: both are rewarded. */
export const rewardReferral = (...pair: Member[]): void => {
  for (const member of pair) {
    addActivity(member, {
      type: 'CUSTOMER_REWARD_EARNED',
      points: referralPoints,
      info: {
        campaign_name_en: 'Go green with a friend',
        campaign_name_tc: '與好友一起環保',
        campaign_id: 706,
        campaign_type: 'MEMBER_REFERRAL',
      },
      content: { campaign_earning_type: 'MEMBER_REFERRAL' },
    });
  }
};

const languageOf = (c: Context) => (c.req.header('accept-language')?.startsWith('zh') ? 'zh-Hant' : 'en');

export const community = (api: Api, { members }: Ground) => {
  const read = new Set<string>();
  const deleted = new Set<string>();

  const messagesOf = (c: Context) => {
    const { uid } = memberOf(c);
    return messages
      .filter(({ id }) => !deleted.has(`${uid}/${id}`))
      .map((message) => {
        const { id, received_date, url } = message;
        const { bar, ...texts } = message[languageOf(c)];
        return { id, ...texts, received_date, is_read: read.has(`${uid}/${id}`), url, bar };
      });
  };
  const withoutBar = ({ bar, ...message }: ReturnType<typeof messagesOf>[number]) => message;

  api.get('/customers/:uid/inbox_messages', (c) => {
    const scheduled = Number(c.req.query('scheduled_message'));
    const rows = messagesOf(c).map(withoutBar);
    return page(c, scheduled ? rows.filter(({ id }) => id === scheduled) : rows);
  });
  api.get('/customers/:uid/inbox_messages/:id', (c) => {
    const found = messagesOf(c).find(({ id }) => id === Number(c.req.param('id')));
    return found ? c.json(withoutBar(found)) : refuse(404, 'Not found.');
  });
  api.patch('/customers/:uid/inbox_messages/:id', (c) => {
    read.add(`${memberOf(c).uid}/${c.req.param('id')}`);
    return c.json({ is_read: true });
  });
  api.post('/customers/:uid/inbox_messages_deletion', async (c) => {
    const { uid } = memberOf(c);
    const { ids }: { ids: number[] } = await c.req.json();
    ids.forEach((id) => deleted.add(`${uid}/${id}`));
    return c.json({});
  });

  api.get('/customers/:uid/information_bar_messages', (c) =>
    c.json(messagesOf(c).map(({ id, bar, ...message }) => ({ message: id, ...message, information_content: bar }))),
  );
  api.get('/guest_messages', (c) => {
    const { id, received_date, ...message } = messages.at(-1)!;
    const { title, content } = message[languageOf(c)];
    const details = { id, title, content, scheduled_date: received_date, is_read: false, url: 'leafora://faq' };
    return c.json([{ content: title, message: details }]);
  });

  api.get('/customers/referral_status', (c) => {
    const { customer } = memberOf(c);
    const friends = members.filter((other) => other.customer.referrer === customer.id);
    return c.json({ earned_points: friends.length * referralPoints, joined_friends: friends.length });
  });

  api.post('/customers/:uid/get_community', (c) => {
    memberOf(c);
    return c.json({ community: null });
  });
};
