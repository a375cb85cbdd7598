import { Hono } from 'hono';
import { html } from 'hono/html';
import type { Sandbox } from './context.ts';
import { balancesOf } from './ledger.ts';
import { page } from './page.ts';
import { personOf, setAccount } from './people.ts';
import type { Account } from './records.ts';
import { exchangeUser } from './sessions.ts';

/** What is said of an account in the words of the exchange, and can be said differently. */
const factsOf = (sandbox: Sandbox, account: Account) => {
  const { mid, email, displayName, mfa, requireWithdrawalPassword, ...facts } = exchangeUser(sandbox, account);
  return Object.entries(facts);
};

/** Who has an account on the exchange, and a form that makes it anything that a newcomer may meet. */
export function peoplePage(sandbox: Sandbox) {
  const { db } = sandbox;
  const app = new Hono();
  app.get('/people', (call) =>
    call.html(
      page(
        'People',
        html`<p>Whoever has an account on the exchange. A tap opens what can be changed about it.</p>
          ${db.all('account').map((account) => {
            const email = db.get('user', account.id)?.email;
            const held = Object.entries(balancesOf(sandbox, account.id)).filter(([, size]) => size);
            return html`<article>
              <p><a href="/people/${email}">${email}</a></p>
              <small>${account.region === 'TOVRA_US' ? 'United States' : 'International'} ·
                ${account.mfa ? `codes by ${account.mfa}` : 'no second factor'} ·
                ${held.map(([coin, size]) => `${size} ${coin}`).join(', ') || 'nothing in the wallet'}</small>
            </article>`;
          })}`,
      ),
    ),
  );

  app.get('/people/:email', (call) => {
    const person = personOf(sandbox, call.req.param('email'));
    const account = db.get('account', person.id);
    if (!account) return call.redirect('/people');
    const option = (value: string, chosen: string) =>
      html`<option value="${value}" ${value === chosen ? 'selected' : ''}>${value || 'none'}</option>`;
    const facts = factsOf(sandbox, account);
    const flags = facts.filter(([, value]) => typeof value === 'boolean');
    return call.html(
      page(
        person.email,
        html`<form method="post">
          <label>Second factor <select name="mfa">${['', 'email', 'sms', 'totp'].map((one) => option(one, account.mfa ?? ''))}</select></label>
          <label>Phone <input name="phone" value="${account.phone}" /></label>
          <label>Withdrawal password <input name="withdrawalPassword" placeholder="${account.withdrawalPassword ? 'as it is' : 'none'}" />
            <input type="checkbox" name="withoutPassword" /> none</label>
          <h2>Balances</h2>
          ${Object.entries(balancesOf(sandbox, account.id)).map(
            ([coin, size]) => html`<label><input name="balance ${coin}" value="${size}" size="16" /> ${coin}</label>`,
          )}
          <label><input name="size" size="16" /> <input name="coin" size="6" placeholder="coin" /></label>
          <h2>User record</h2>
          ${facts
            .filter(([, value]) => typeof value !== 'boolean')
            .map(([key, value]) => html`<label><input name="fact ${key}" value="${value ?? ''}" /> ${key}</label>`)}
          ${flags.map(
            ([key, value]) =>
              html`<label><input type="checkbox" name="flag ${key}" ${value ? 'checked' : ''} /> ${key}</label>`,
          )}
          <h2>Answers</h2>
          <p>By their path, as JSON: <code>{"/api/kyc/dag": "rejected"}</code></p>
          <textarea name="data" rows="6" cols="70">${JSON.stringify(account.data, null, 2)}</textarea>
          <p><button>Save</button></p>
        </form>`,
      ),
    );
  });

  app.post('/people/:email', async (call) => {
    const { email, id } = personOf(sandbox, call.req.param('email'));
    const given = (await call.req.parseBody()) as Record<string, string>;
    const account = db.get('account', id) as Account;
    const user: Record<string, unknown> = {};
    for (const [key, value] of factsOf(sandbox, account)) {
      const text = given[`fact ${key}`];
      const now =
        typeof value === 'boolean' ? given[`flag ${key}`] === 'on' : typeof value === 'number' ? Number(text) : text;
      if (now !== value && (now || value)) user[key] = now;
    }
    const balances = Object.entries(given).flatMap(([key, size]) =>
      key.startsWith('balance ') ? [[key.slice(8), Number(size)]] : [],
    );
    if (given.coin) balances.push([given.coin.toUpperCase(), Number(given.size)]);
    const { mfa, phone = '', withdrawalPassword, withoutPassword, data = '{}' } = given;
    setAccount(sandbox, email, {
      mfa: (mfa || null) as Account['mfa'],
      phone,
      user,
      balances: Object.fromEntries(balances),
      data: JSON.parse(data),
      ...(withoutPassword ? { withdrawalPassword: null } : withdrawalPassword && { withdrawalPassword }),
    });
    return call.redirect(`/people/${email}`);
  });
  return app;
}
