import type { Context as Call, Hono } from 'hono';
import { html, raw } from 'hono/html';
import type { HtmlEscapedString } from 'hono/utils/html';
import type { Sandbox } from './context.ts';
import { page } from './page.ts';
import type { Region } from './records.ts';

/** What the page does once its button was pressed: it speaks to the app that shows it, or leads on, or both. */
interface Outcome {
  say?: unknown;
  goTo?: string;
}
interface VendorPage {
  title: string;
  text?: string;
  /** What the visitor fills in. */
  form?: HtmlEscapedString | Promise<HtmlEscapedString>;
  /** One button for each way in which it can end, in this order. Each is given what was filled in. */
  endings: Record<string, (filled: Record<string, string>) => Outcome | undefined>;
}

const isForMachines = (call: Call) => call.req.header('accept')?.includes('json');

/**
 * A page of somebody else's, in the form that all of them share. Gives the address at which it is open; what is said of
 * the visit there stands in its query.
 *
 *     const bank = vendorPage(api, sandbox, '/vendors/bank', (call) => ({
 *       title: 'Your bank',
 *       endings: {
 *         Pay: () => { paid(call.req.query('account')); return { goTo: call.req.query('success') }; },
 *         Cancel: () => ({ say: { type: 'cancelled' } }),
 *       },
 *     }));
 *     signedIn.post('/api/...', (call) => ok(call, { url: bank({ account: call.var.account.id, success: '...' }) }));
 */
export function vendorPage(
  // biome-ignore lint/suspicious/noExplicitAny: whatever else the calls of this server carry does not matter here.
  { everyone, region }: { everyone: Hono<any>; region: Region },
  sandbox: Sandbox,
  path: string,
  describe: (call: Call) => VendorPage,
) {
  everyone.get(path, (call) => {
    const { title, text = 'That is all. You can go back to the app.', form = '', endings } = describe(call);
    const buttons = Object.keys(endings).map(
      (name) => html`<p><button name="ending" value="${name}">${name}</button></p>`,
    );
    return call.html(page(title, html`<p>${text}</p><form method="post">${form}${buttons}</form>`, { plain: true }));
  });
  everyone.post(path, async (call) => {
    const { title, endings } = describe(call);
    const { ending, ...filled } = (await call.req.parseBody()) as Record<string, string>;
    const { say, goTo } = endings[String(ending)]?.(filled) ?? {};
    if (isForMachines(call)) return call.json({ say, goTo });
    const isWebPage = /^(https?:|\/)/.test(goTo ?? '');
    if (say === undefined && isWebPage) return call.redirect(goTo as string);
    const words = typeof say === 'string' || say === undefined ? say : JSON.stringify(say);
    // A phone's web view listens under a name of its own; in a browser whoever framed or opened the page does.
    const script = `const words = ${JSON.stringify(words ?? null)}, next = ${JSON.stringify(goTo ?? null)};
      const app = window.ReactNativeWebView ?? { postMessage: (text) => (window.opener ?? window.parent).postMessage(text, '*') };
      if (words !== null) app.postMessage(words);
      // A browser's frame watches a page's ways once it has loaded.
      if (next) setTimeout(() => location.replace(next), ${isWebPage ? 0 : 300});`.replaceAll('<', '\\u003c');
    return call.html(
      page(title, html`<p>That is all. You can go back to the app.</p><script>${raw(script)}</script>`, {
        plain: true,
      }),
    );
  });
  return (query?: Record<string, string>) =>
    `${sandbox.url}${region === 'TOVRA_US' ? '/us' : '/com'}${path}${query ? `?${new URLSearchParams(query)}` : ''}`;
}
