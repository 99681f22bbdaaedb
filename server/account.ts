import { memberOf, refuse, type Api, type SharedState } from './helpers.ts';
import { profilingPoints } from './onboarding.ts';

export const account = (api: Api, { members }: SharedState) => {
  const installations: Record<string, unknown>[] = [];
  const ratings: Record<string, unknown>[] = [];

  api.get('/customers/:uid/profile-bundle', (c) => {
    const { points, carbon, customer } = memberOf(c);
    return c.json({
      point_account: points,
      carbon_account: { data: carbon },
      profile: customer,
      lifetime: profilingPoints,
    });
  });
  api.get('/customers/:uid/nps', (c) => {
    memberOf(c);
    return c.json({ popup_status: false, popup_recycling_status: false });
  });
  api.put('/users/:uid/password', (c) => c.json({ uid: memberOf(c).uid }));

  api.post('/afc/app-rating', async (c) => {
    memberOf(c);
    const rating = { id: ratings.length + 1, ...(await c.req.json()) };
    ratings.push(rating);
    return c.json(rating);
  });
  api.patch('/afc/app-rating/:id', async (c) => {
    memberOf(c);
    const rating = ratings[Number(c.req.param('id')) - 1] ?? refuse(404, 'Not found.');
    return c.json(Object.assign(rating, await c.req.json()));
  });

  /** Updates an installation. Its record contains the last sign-in of the customer who uses it. */
  const update = (installation: Record<string, unknown>, fields: Record<string, unknown>) => {
    Object.assign(installation, fields);
    const owner = members.find(({ customer }) => customer.id === fields.customer);
    if (owner) installation.last_signed_in_date = owner.customer.last_signed_in_date;
    return installation;
  };
  api.post('/app_installations', async (c) => {
    const installation = { id: 900 + installations.length + 1, last_signed_in_date: null, customer: null };
    installations.push(installation);
    return c.json(update(installation, await c.req.json()), 201);
  });
  api.patch('/app_installations/:id', async (c) => {
    const id = Number(c.req.param('id'));
    // After a restart, the mock server no longer knows the installations. A phone keeps its id, so it is added again.
    const existing = installations.find((installation) => installation.id === id);
    const installation = existing ?? { id, last_signed_in_date: null, customer: null };
    if (!existing) installations.push(installation);
    return c.json(update(installation, await c.req.json()));
  });

  api.get('/customers/:uid', (c) => c.json(memberOf(c).customer));
  api.patch('/customers/:uid', async (c) => {
    const { customer } = memberOf(c);
    const text = await c.req.text();
    const { id, membership_id, ...fields } = text ? JSON.parse(text) : {};
    const email = fields.email_address;
    if (email && members.some((other) => other.customer !== customer && other.customer.email_address === email)) {
      refuse(400, { email_address: ['customer with this email address already exists.'] });
    }
    return c.json(Object.assign(customer, fields));
  });
};
