import { Hono } from 'hono';
import { html } from 'hono/html';
import { type CaptchaRule, captchaRules } from './captcha.ts';
import { type Matter, refuse, type Sandbox } from './context.ts';
import { historyOf, proceed, receive, undo } from './ledger.ts';
import { page } from './page.ts';
import type { createRemoteConfig } from './remoteConfig.ts';

/** Whatever has left or arrived, and has not ended yet. */
const money = (sandbox: Sandbox) => (): Matter[] =>
  sandbox.db.all('account').flatMap(({ id: accountId }) =>
    historyOf(sandbox, accountId)
      .filter(({ next }) => next.length)
      .map(({ type, data }) => ({
        id: String(data.id),
        accountId,
        text: `${type} of ${data.size} ${data.coin}, ${data.status}`,
        actions: {
          'Next step': () => proceed(sandbox, data.id),
          Cancel: () => undo(sandbox, data.id, 'cancelled'),
          Fail: () => undo(sandbox, data.id, 'failed'),
        },
      })),
  );

const [minute, hour, day] = [60_000, 3_600_000, 86_400_000];
const spans = { 'A minute': minute, 'An hour': hour, 'A day': day, 'A week': 7 * day, 'A month': 31 * day };

/** The exchange's back office, and the hands of fate: whoever tries the app out approves, refuses and speeds up here. */
export function backOffice(sandbox: Sandbox, { read, configure }: ReturnType<typeof createRemoteConfig>) {
  const { db, now, forward, office } = sandbox;
  office.set('Money on its way', money(sandbox));
  const nameOf = (id: string) => db.get('user', id)?.email ?? id;

  const app = new Hono();
  app.get('/office', (call) =>
    call.html(
      page(
        'Office',
        html`<h2>The clock</h2>
          <p>Here it is ${new Date(now()).toLocaleString()}. Move it on by</p>
          <form method="post">${Object.keys(spans).map((span) => html`<button name="span" value="${span}">${span}</button> `)}</form>
          ${[...office].map(([subject, list]) => {
            const matters = list();
            return html`<h2>${subject}</h2>
              ${matters.length ? '' : html`<p>Nothing waits.</p>`}
              <table>${matters.map(
                ({ id, accountId, text, actions }) => html`<tr>
                  <td>${nameOf(accountId)}<br /><small>${text}</small></td>
                  <td><form class="line" method="post">
                    <input type="hidden" name="subject" value="${subject}" /><input type="hidden" name="id" value="${id}" />
                    ${Object.keys(actions).map((action) => html`<button name="action" value="${action}">${action}</button> `)}
                  </form></td>
                </tr>`,
              )}</table>`;
          })}
          <h2>Let coins arrive</h2>
          <form method="post">
            <select name="receiver">${db.all('account').map(({ id }) => html`<option value="${id}">${nameOf(id)}</option>`)}</select>
            <input name="size" size="8" value="0.1" /> <input name="coin" size="6" value="BTC" /> <button>Send</button>
          </form>
          <h2>Captchas</h2>
          <p>Signing in asks of them: ${sandbox.captcha.rule}.</p>
          <form method="post">${captchaRules.map((rule) => html`<button name="rule" value="${rule}">${rule}</button> `)}</form>
          <h2>Remote configuration</h2>
          <p>The app asks for it every five minutes, and when it starts.</p>
          <ul>${Object.entries(read()).map(([key, value]) => html`<li><code>${key}</code>: <code>${value}</code></li>`)}</ul>
          <form method="post">
            <input name="key" required placeholder="nftEnabledVersion" size="30" /> <input name="value" placeholder="empty: its default" /> <button>Set</button>
          </form>`,
      ),
    ),
  );
  app.post('/office', async (call) => {
    const given = (await call.req.parseBody()) as Record<string, string>;
    const { span, subject = '', id, action = '', receiver, coin = '', size, key, value = '', rule } = given;
    if (span) forward(spans[span as keyof typeof spans] ?? 0);
    if (rule) sandbox.captcha.rule = rule as CaptchaRule;
    if (key) configure({ [key]: value });
    if (receiver && Number(size) > 0) receive(sandbox, receiver, coin.toUpperCase(), Number(size));
    // A page that was left open may name what has ended in the meantime.
    office
      .get(subject)?.()
      .find((matter) => matter.id === id)
      ?.actions[action]?.();
    return call.redirect('/office');
  });
  return app;
}

/** Does for one person what the page's button would: the newest matter that offers this action. */
export function decide({ office }: Sandbox, accountId: string, action: string, about = '') {
  const matters = [...office].flatMap(([subject, list]) =>
    list()
      .filter((one) => one.accountId === accountId && one.actions[action])
      .filter(({ text }) => `${subject} ${text}`.includes(about)),
  );
  const [newest] = matters.sort((a, b) => Number(b.id) - Number(a.id) || 0);
  if (!newest) return refuse(404, `Nothing of theirs can be answered with "${action}"`);
  return newest.actions[action]?.();
}
