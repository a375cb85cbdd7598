import { html } from 'hono/html';
import type { Sandbox } from '../context.ts';
import { vendorPage } from '../vendorPage.ts';
import type { Exchange } from './api.ts';

const encoded = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');
/** It only has to look like one: the exchange here believes it. */
const tokenFor = (email: string, nonce?: string) => `${encoded({ alg: 'none' })}.${encoded({ email, nonce })}.sandbox`;

/** Google and Apple, who take everybody for whom they say they are. */
export function signInVendors(api: Exchange, sandbox: Sandbox) {
  const form = html`<p><input name="email" type="email" value="gina@example.com" aria-label="E-mail address" /></p>`;
  vendorPage(api, sandbox, '/vendors/google', () => ({
    title: 'Sign in with Google',
    form,
    endings: {
      Continue: ({ email = '' }) => ({ say: { token: tokenFor(email) } }),
      Cancel: () => ({ say: {} }),
      Fail: () => ({ say: { code: 'SIGN_IN_FAILED' } }),
    },
  }));
  vendorPage(api, sandbox, '/vendors/apple', (call) => ({
    title: 'Sign in with Apple',
    form,
    endings: {
      Continue: ({ email = '' }) => ({ say: { token: tokenFor(email, call.req.query('nonce')) } }),
      Cancel: () => ({ say: {} }),
    },
  }));
}
