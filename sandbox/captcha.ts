import { html, raw } from 'hono/html';
import { refuse, type Sandbox } from './context.ts';
import { newId } from './db.ts';
import type { Exchange } from './exchange/api.ts';
import { page } from './page.ts';
import { vendorPage } from './vendorPage.ts';

/**
 * What signing in asks of a captcha. "none": anything passes. "once": whatever was given here passes, a single time.
 * "puzzle": the exchange believes no hidden captcha, only one that was solved.
 */
export const captchaRules = ['none', 'once', 'puzzle'] as const;
export type CaptchaRule = (typeof captchaRules)[number];

type Kind = 'token' | 'challenge' | 'solution' | 'substitute';
export interface Captcha {
  rule: CaptchaRule;
  /** What was given out and has not been used. */
  given: Map<unknown, Kind>;
}

const give = ({ captcha }: Sandbox, kind: Kind) => {
  const id = newId();
  captcha.given.set(id, kind);
  return id;
};
const take = ({ captcha }: Sandbox, kind: Kind, id: unknown) =>
  captcha.given.get(id) === kind && captcha.given.delete(id);

/** Stands in for one captcha when this device signs in again. */
export const giveSubstitute = (sandbox: Sandbox) => give(sandbox, 'substitute');

/** For the tracker, which knows only the hidden kind. */
export function checkTrackerCaptcha(sandbox: Sandbox, token: unknown) {
  if (sandbox.captcha.rule !== 'none' && !take(sandbox, 'token', token)) refuse(400, 'Invalid captcha');
}

export function checkCaptcha(sandbox: Sandbox, { captcha, captchaSubstitute }: Record<string, unknown>) {
  const { rule } = sandbox.captcha;
  if (rule === 'none' || take(sandbox, 'substitute', captchaSubstitute)) return;
  const { recaptcha_challenge, geetest_validate } = (captcha ?? {}) as Record<string, unknown>;
  const isBelieved = take(sandbox, 'token', recaptcha_challenge) && rule === 'once';
  if (!isBelieved && !take(sandbox, 'solution', geetest_validate)) refuse(400, 'Invalid captcha');
}

/** The vendors' pages, and what the exchange says about captchas. */
export function captchas(api: Exchange, sandbox: Sandbox) {
  const { everyone } = api;
  everyone.get('/api/users/c_status', (call) => call.json({ success: true, result: sandbox.captcha.rule === 'none' }));
  everyone.post('/api/geetest/challenge', (call) =>
    call.json({ success: true, result: { challenge: give(sandbox, 'challenge'), gt: newId() } }),
  );

  everyone.get('/vendors/recaptcha', (call) => {
    const script = `(window.ReactNativeWebView ?? { postMessage: (text) => window.parent.postMessage(text, '*') })
      .postMessage('${give(sandbox, 'token')}');
      setTimeout(() => location.reload(), 110_000);`;
    return call.html(page('Captcha', html`<script>${raw(script)}</script>`, { plain: true }));
  });
  vendorPage(api, sandbox, '/vendors/geetest', (call) => ({
    title: 'Are you a person?',
    text: 'Here somebody would push a piece into a picture.',
    endings: {
      Solve: () => ({
        say: take(sandbox, 'challenge', call.req.query('challenge'))
          ? { solved: { geetest_validate: give(sandbox, 'solution') } }
          : 'failed',
      }),
      Close: () => ({ say: 'closed' }),
      Fail: () => ({ say: 'failed' }),
    },
  }));
}
