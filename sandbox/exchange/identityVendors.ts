/*
 * Plays the outside services that check documents and faces. An account's data holds each result
 * under the path of its call: opening a session resets it and hands out a page's address, the
 * page's buttons write the outcome, and the status calls derive their answer from that and the
 * clock. The page for Japan writes its own entry, and finds its user through a token in the
 * browser's storage.
 */
import { html, raw } from 'hono/html';
import { refuse, type Sandbox } from '../context.ts';
import { setAccount } from '../people.ts';
import { vendorPage } from '../vendorPage.ts';
import { type Exchange, kept, ok } from './api.ts';

/**
 * Milliseconds from pressing Finish until the check counts as a success.
 */
const checkTime = 5000;
const stripe = '/api/kyc/stripe_verification_status';
const session = '/api/kyc/create_stripe_session';
const docs = '/api/kyc/docs';
const jumio = '/api/kyc/jumio';
const japan = '/api/kyc/japan_kyc_data';

/**
 * Who looks at documents and faces. What the vendors answer can be set on an account, by the call's path: a check that is
 * verified already is `{ '/api/kyc/create_stripe_session': { status: 'verified' } }`, one without a page has `url: null`.
 */
export function identityVendors(api: Exchange, sandbox: Sandbox) {
  const { signedIn } = api;
  const { db, now, tokens } = sandbox;
  // The vendor's page has no signed-in user, only an id in its address. An account shares its id
  // with its user, and an id that finds nobody ends in a 404.
  const emailOf = (id: unknown) => db.get('user', String(id))?.email ?? refuse(404, 'This check has ended');
  /** The same machine under another name: for a browser and a phone, a site of somebody else's. */
  const elsewhere = () => sandbox.url.replace('//127.0.0.1', '//localhost');
  const outside = () => html`<p><a href="${elsewhere()}/media/page/elsewhere">A page of somebody else's</a></p>
    <iframe title="Somebody else's" src="${elsewhere()}/media/page/frame" width="100%" height="60"></iframe>`;

  vendorPage(api, sandbox, '/vendors/identity/success', () => ({ title: 'Thank you', endings: {} }));
  const left = vendorPage(api, sandbox, '/vendors/left', () => ({ title: 'You have left the check', endings: {} }));
  const identity = vendorPage(api, sandbox, '/vendors/identity', (call) => {
    const email = emailOf(call.req.query('account'));
    // The outer call only prepares the button. The inner one runs when it is pressed, so the
    // waiting time counts from there: pressed at 1000, the check succeeds from 6000 on.
    const end = (result: string) => () => {
      const { data } = setAccount(sandbox, email, { data: { [stripe]: result, identityDue: now() + checkTime } });
      // The vendor hands over what it has photographed.
      const seen = { idDocFront: true, idDocBack: true, idSelfie: true };
      // The order of the spreads matters: false is the default, what the account already has
      // replaces it, and the three pictures win last. A proof of address handed in earlier thus
      // survives. A failed check adds no documents.
      if (result !== 'failure')
        setAccount(sandbox, email, { data: { [docs]: { proofOfAddress: false, ...(data[docs] as object), ...seen } } });
      // Stripe has one site for both exchanges.
      return { goTo: result === 'failure' ? undefined : `${sandbox.url}/com/vendors/identity/success` };
    };
    return {
      title: 'Identity check',
      text: 'Here somebody would photograph a passport and their face.',
      form: outside(),
      endings: { Finish: end('in_progress'), 'Give up': () => ({ goTo: left() }), Fail: end('failure') },
    };
  });
  // Success is derived at reading and not written back: with `identityDue` at 6000 the answer is
  // `in_progress` at 5999 and `success` at 6000. An account without an entry has not started.
  const resultOf = ({ data }: { data: Record<string, unknown> }) =>
    data[stripe] === 'in_progress' && now() >= Number(data.identityDue) ? 'success' : (data[stripe] ?? 'not_started');
  const beginAnew = (id: string) => {
    setAccount(sandbox, emailOf(id), { data: { [stripe]: 'not_started' } });
    return identity({ account: id });
  };

  signedIn.get(stripe, (call) => ok(call, resultOf(call.var.account)));
  signedIn.get(session, (call) => {
    const { id, data } = call.var.account;
    // Each call starts the check over, even one that was finished. What is set on the account is
    // spread last, so `{ url: null }` there replaces the fresh address.
    const created = { url: beginAnew(id), return_url: left(), last_error: null, status: 'requires_input' };
    return ok(call, { ...created, ...(data[session] as object) });
  });
  signedIn.get(jumio, (call) => {
    const { id, data } = call.var.account;
    // Read before `beginAnew` can reset it. An answer set on the account still goes first.
    const result = resultOf(call.var.account);
    if (data[jumio]) return ok(call, data[jumio]);
    if (result === 'success') return ok(call, { status: 'success' });
    if (result === 'failure') {
      // The failure is told once: after this reset the next call answers `pending` with an address
      // for another try.
      beginAnew(id);
      return ok(call, { status: 'error' });
    }
    // Covers a check not begun and one in progress; neither is reset by asking.
    return ok(call, { status: 'pending', url: identity({ account: id }) });
  });

  // The exchange's own page for Japan: it knows the user by what the app has put into its storage.
  kept(api, sandbox, { [japan]: { eKycStatus: 'pending' } });
  vendorPage(api, sandbox, '/jp/kyc', (call) => {
    const end = (eKycStatus: string) => (filled: Record<string, string>) => {
      // The token names a session by its `jti`, and the session its user. Without a user `emailOf`
      // refuses, and nothing is stored.
      const owner = db.get('session', tokens.read(filled.authToken)?.jti as string)?.userId;
      setAccount(sandbox, emailOf(owner), { data: { [japan]: { eKycStatus } } });
      return eKycStatus === 'complete' ? { say: 'kyc_success' } : {};
    };
    // Repeats every 100 milliseconds, so a token that reaches the storage after the page has
    // loaded still gets into the hidden field. `raw` below keeps the quotes in the script from
    // being escaped.
    const script = `setInterval(() => {
      const [token, device] = ['authToken', 'deviceId'].map((key) => localStorage.getItem(key));
      document.forms[0].authToken.value = token ?? '';
      document.getElementById('given').textContent =
        (token ? 'Signed in' : 'Not signed in') + (device ? ', on a known device' : ', on an unknown device');
    }, 100);`;
    return {
      title: 'Identity check for Japan',
      text: `In the language "${call.req.query('lng') ?? ''}".`,
      form: html`<p id="given"></p><input type="hidden" name="authToken" />
        <p><a href="${elsewhere()}/com/jp/kyc">The same page on somebody else's site</a></p>
        <script>${raw(script)}</script>`,
      endings: { Finish: end('complete'), Fail: end('failed') },
    };
  });
}
