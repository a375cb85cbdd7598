import { Hono } from 'hono';
import { html } from 'hono/html';
import type { Sandbox } from './context.ts';
import { newId } from './db.ts';

/** Every second factor, whether it comes by e-mail, by SMS or from an authenticator. Any other code is wrong. */
export const code = process.env.SANDBOX_CODE ?? '123456';

/** What the real servers would send by e-mail, SMS or push notification. In the link, "@code@" stands for the code. */
export function send(
  { db, now }: Sandbox,
  to: string,
  subject: string,
  { text = '', link, linkCode = code }: { text?: string; link?: string; linkCode?: string },
) {
  db.put('mail', to, { id: newId(), to, subject, text, link: link?.replaceAll('@code@', linkCode), time: now() });
}

export function mailPage({ db, appUrl }: Sandbox) {
  const app = new Hono();
  const opening = (link: string) => (appUrl ? `${appUrl}/?link=${encodeURIComponent(link)}` : link);
  const newest = () => db.all('mail').reverse().slice(0, 100);
  app.get('/mail.json', (call) => call.json(newest()));
  app.get('/mail', (call) =>
    call.html(html`<!doctype html><meta charset="utf-8" /><meta http-equiv="refresh" content="5" /><title>Mail</title>
      <style>
        body { font: 16px/1.5 system-ui; max-width: 640px; margin: 32px auto; padding: 0 16px; color-scheme: light dark }
        article { border-top: 1px solid #8885; padding: 12px 0 } small { opacity: .7 } p { margin: 4px 0 }
      </style>
      <h1>Mail</h1>
      <p>What the real servers would send by e-mail, SMS or notification, newest first. Every code is <b>${code}</b>.</p>
      ${newest().map(
        (mail) => html`<article>
          <small>${new Date(mail.time).toLocaleString()} · ${mail.to}</small>
          <p><b>${mail.subject}</b></p>
          <p>${mail.text}</p>
          ${mail.link?.startsWith('http') ? html`<a href="${opening(mail.link)}">Open the link</a>` : ''}
        </article>`,
      )}`),
  );
  return app;
}
