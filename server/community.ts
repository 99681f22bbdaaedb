import type { Context } from 'hono';
import { inChinese, memberOf, page, refuse, type Api, type SharedState } from './helpers.ts';
import { communities, messages, messagesFor, news, welcomeId, type Community } from './communityRecords.ts';
import { addActivity } from './history.ts';
import type { Member } from './members.ts';

const referralPoints = 200;

/** Rewards a member and the friend who has joined with the member's code. */
export const rewardReferral = (...pair: Member[]): void => {
  for (const member of pair) {
    addActivity(member, { type: 'CUSTOMER_REWARD_EARNED', points: referralPoints, campaign: 706 });
  }
};

const languageOf = (c: Context) => (c.req.header('accept-language')?.startsWith('zh') ? 'zh-Hant' : 'en');

export const community = (api: Api, { members }: SharedState) => {
  const readMessages = new Set<string>();
  const deletedMessages = new Set<string>();

  const messagesOf = (c: Context) => {
    const member = memberOf(c);
    const { uid } = member;
    return messagesFor(member)
      .filter(({ id }) => !deletedMessages.has(`${uid}/${id}`))
      .map((message) => {
        const { id, received_date, url, is_read = readMessages.has(`${uid}/${id}`) } = message;
        const { bar, ...texts } = message[languageOf(c)];
        return { id, ...texts, received_date, is_read, url, bar };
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
    readMessages.add(`${memberOf(c).uid}/${c.req.param('id')}`);
    return c.json({ is_read: true });
  });
  api.post('/customers/:uid/inbox_messages_deletion', async (c) => {
    const { uid } = memberOf(c);
    const { ids }: { ids: number[] } = await c.req.json();
    ids.forEach((id) => deletedMessages.add(`${uid}/${id}`));
    return c.json({});
  });

  api.get('/customers/:uid/information_bar_messages', (c) =>
    c.json(
      messagesOf(c)
        .filter(({ bar }) => bar !== undefined)
        .map(({ id, bar, ...message }) => ({ message: id, ...message, information_content: bar })),
    ),
  );
  api.get('/guest_messages', (c) => {
    const { id, received_date, ...message } = messages.find(({ id }) => id === welcomeId)!;
    const { title, content } = message[languageOf(c)];
    const details = { id, title, content, scheduled_date: received_date, is_read: false, url: 'leafora://faq' };
    return c.json([{ content: title, message: details }]);
  });

  api.get('/customers/referral_status', (c) => {
    const { customer } = memberOf(c);
    const friends = members.filter((other) => other.customer.referrer === customer.id);
    return c.json({ earned_points: friends.length * referralPoints, joined_friends: friends.length });
  });

  const remindedCommunities = new Set<number>();

  /** The record of a community. For its members it contains more than for others. */
  const recordOf = ({ id, name, terms, logo, rewards }: Community, member?: Member) => ({
    id,
    name: name[0],
    terms_and_condition: terms[0],
    cover_photo_url: `/media/${logo}.png`,
    ...rewards,
    translations: [
      { id, language: 'en', name: name[0], terms_and_condition: terms[0] },
      ...inChinese({ name: name[1], terms_and_condition: terms[1] }),
    ],
    ...(member && {
      join_community_date: member.customer.join_community_date,
      community_hall: member.customer.community_hall,
      show_reminder_button: !remindedCommunities.has(id),
    }),
  });
  const communityOf = ({ customer }: Member) => communities.find(({ id }) => id === customer.community);

  api.post('/community', (c) => {
    memberOf(c);
    const found = communities.find(({ code }) => code === c.req.query('community_code'));
    return found ? c.json({ community: recordOf(found) }) : refuse(404, 'Not found.');
  });
  api.post('/customers/:uid/join_community', async (c) => {
    const member = memberOf(c);
    const { community: id, community_hall } = await c.req.json();
    const joined = communities.find((candidate) => candidate.id === id) ?? refuse(404, 'Not found.');
    if (joined.isFull) refuse(400, 'participants has exceeded the limit');
    // The app repeats the request only if it has lost the response, so the reward is given once.
    if (member.customer.community === id) return c.json({ community: recordOf(joined, member) });
    const join_community_date = new Date().toISOString();
    Object.assign(member.customer, { community: id, community_hall, join_community_date });
    const { reward_points: points, carbon_saving_quantity: carbon, reward_coupon_quantity: quantity } = joined.rewards;
    addActivity(member, {
      type: 'CUSTOMER_REWARD_EARNED',
      points,
      carbon,
      coupons: { quantity },
      content: { transaction_type: 'COMMUNITY', name_en: joined.name[0], name_tc: joined.name[1] },
    });
    return c.json({ community: recordOf(joined, member) });
  });
  api.post('/customers/:uid/get_community', (c) => {
    const member = memberOf(c);
    const own = communityOf(member);
    if (!own) return c.json({ community: null });
    return c.json({ community: recordOf(own, member), ...(c.req.query('community_overview') && own.totals) });
  });
  api.post('/customers/:uid/remind_community', async (c) => {
    memberOf(c);
    const { community: id } = await c.req.json();
    if (remindedCommunities.has(id)) refuse(400, 'user has already sent reminder to the community');
    remindedCommunities.add(id);
    return c.json({});
  });
  api.post('/customers/:uid/update_community_hall', async (c) => {
    const { community_hall } = await c.req.json();
    Object.assign(memberOf(c).customer, { community_hall });
    return c.json({});
  });

  api.get('/community/news_feeds', (c) => {
    const id = Number(c.req.query('filter[community_in]'));
    return page(
      c,
      news.filter(({ community }) => community === id),
    );
  });
  api.get('/community/news_feeds/:id', (c) => {
    const found = news.find(({ id }) => id === Number(c.req.param('id')));
    return found ? c.json(found) : refuse(404, 'Not found.');
  });
};
