import { randomInt } from 'node:crypto';
import { Hono } from 'hono';
import { html } from 'hono/html';
import { refuse, type Sandbox } from './context.ts';
import { newId } from './db.ts';
import { page } from './page.ts';
import type { Code, User } from './records.ts';

/** What every authenticator shows, at any time. Codes that are mailed or texted are others, and count once. */
export const authenticatorCode = process.env.SANDBOX_CODE ?? '123456';

interface Message {
  text?: string;
  link?: string;
  /** Stands in place of "@code@", in the text as in the link. */
  code?: string;
  /** Whose message it is, when it goes to a phone or to a new address. */
  userId?: string;
}

/** What the real servers would send by e-mail, SMS or push notification. */
export function send({ db, now }: Sandbox, to: string, subject: string, message: Message = {}) {
  const { code = '', userId } = message;
  const filled = (text?: string) => text?.replaceAll('@code@', code);
  db.put('mail', to, {
    id: newId(),
    to,
    subject,
    text: filled(message.text) ?? '',
    link: filled(message.link),
    code: message.code,
    userId,
    time: now(),
  });
}

/**
 * Sends a code of its own, which counts once; a newer one for the same purpose ends it. A link is filled in like the
 * text.
 */
export function sendCode(
  sandbox: Sandbox,
  { to, purpose, userId }: Pick<Code, 'to' | 'purpose' | 'userId'>,
  subject: string,
  { text = 'Your code is @code@.', link }: Pick<Message, 'text' | 'link'> = {},
) {
  const taken = new Set([authenticatorCode, ...sandbox.db.all('code').map(({ code }) => code)]);
  let code = authenticatorCode;
  while (taken.has(code)) code = String(randomInt(1_000_000)).padStart(6, '0');
  sandbox.db.drop('code', `${purpose} ${to}`);
  sandbox.db.put('code', '', { id: `${purpose} ${to}`, to, purpose, userId, code });
  send(sandbox, to, subject, { text, link, code, userId });
  return code;
}

/** The code that was sent for this purpose, to this address if one is named. It holds on, until another call takes it. */
export const readCode = ({ db }: Sandbox, given: unknown, purpose: Code['purpose'], to?: string): Code =>
  db.all('code').find((one) => one.code === given && one.purpose === purpose && (to === undefined || one.to === to)) ??
  refuse(400, 'Invalid code');

/** The same, and the code has had its turn. Check all else first: a call that is refused leaves the code as it was. */
export function takeCode(sandbox: Sandbox, given: unknown, purpose: Code['purpose'], to?: string): Code {
  const code = readCode(sandbox, given, purpose, to);
  sandbox.db.drop('code', code.id);
  return code;
}

/** Proof of the second factor: the authenticator's code, or the newest one mailed or texted to confirm something. */
export function checkFactor(sandbox: Sandbox, user: User, given: unknown) {
  const account = sandbox.db.get('account', user.id);
  const mfa = account?.mfa ?? user.mfa;
  if (mfa !== 'totp') takeCode(sandbox, given, 'confirm', mfa === 'sms' && account ? account.phone : user.email);
  else if (given !== authenticatorCode) refuse(400, 'Invalid code');
}

export function mailPage({ db, appUrl }: Sandbox) {
  const app = new Hono();
  const opening = (link: string) => (appUrl ? `${appUrl}/?link=${encodeURIComponent(link)}` : link);
  const newest = (of?: string) => {
    const user = of ? db.all('user').find(({ email }) => email === of) : undefined;
    const theirs = db.all('mail').filter(({ to, userId }) => !of || to === of || (user && userId === user.id));
    return theirs.reverse().slice(0, 100);
  };
  app.get('/mail.json', (call) => call.json(newest(call.req.query('of'))));
  app.get('/mail', (call) =>
    call.html(
      page(
        'Mail',
        html`<p>What the real servers would send by e-mail, SMS or notification, newest first. Authenticators always show <b>${authenticatorCode}</b>.</p>
          ${newest().map(
            (mail) => html`<article>
              <small>${new Date(mail.time).toLocaleString()} · ${mail.to}</small>
              <p><b>${mail.subject}</b></p>
              <p>${mail.text}</p>
              ${mail.link?.startsWith('http') ? html`<a href="${opening(mail.link)}">Open the link</a>` : ''}
            </article>`,
          )}`,
        { refresh: 5 },
      ),
    ),
  );
  return app;
}
