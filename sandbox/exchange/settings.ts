/*
 * Serves an account's API keys, preferences, withdrawal password and statements. Lists such as the
 * keys are kept by route path, while the withdrawal password is changed through the shared account
 * helpers after a password check or a mailed code. Statements are fixed entries shown to accounts
 * with a ledger history, and they open through a signed link that carries its own deadline.
 */
import { html } from 'hono/html';
import { refuse, type Sandbox } from '../context.ts';
import { newId } from '../db.ts';
import { historyOf } from '../ledger.ts';
import { sendCode, takeCode } from '../mail.ts';
import { utc } from '../market/market.ts';
import { page } from '../page.ts';
import { hidden } from '../tokens.ts';
import { change, changeUser, checkPassword, type Exchange, type Here, kept, ok } from './api.ts';

/** What people set up for their account, and what they can read of it: keys, preferences, passwords, documents. */
export function settings(api: Exchange, sandbox: Sandbox) {
  const { signedIn } = api;
  documents(api, sandbox);
  const { now } = sandbox;
  const { read, keep } = kept(api, sandbox, {
    '/api/api_keys': [],
    '/api/subaccounts': [{ nickname: 'ZarorIri' }],
    '/api/subaccounts/non_zaroriri_balance': false,
  });

  type ApiKey = { key: string; createdAt: string; readOnly: boolean };
  signedIn.post('/api/api_keys', (call) => {
    // A key can only read unless the body says readOnly: false; leaving the field out is not
    // enough.
    const made = { key: newId(), createdAt: utc(now()), readOnly: call.var.body.readOnly !== false };
    keep(call, '/api/api_keys', [...read<ApiKey[]>(call, '/api/api_keys'), made]);
    // The secret is part of this answer alone. The list stores just the key, its date and its
    // rights, so the secret cannot be read again later.
    return ok(call, { ...made, secret: newId() + newId() });
  });
  signedIn.delete('/api/api_keys/:key', (call) => {
    const keys = read<ApiKey[]>(call, '/api/api_keys');
    keep(
      call,
      '/api/api_keys',
      keys.filter(({ key }) => key !== call.req.param('key')),
    );
    return ok(call);
  });

  // Settings
  signedIn.post('/api/user/settings', (call) =>
    changeUser(sandbox, call, { [String(call.var.body.setting)]: call.var.body.value }),
  );
  signedIn.post('/api/user/language', (call) => ok(call));
  signedIn.post('/api/wallet/withdrawal_password', (call) => {
    checkPassword(call);
    const { newPassword, password } = call.var.body;
    // Without a newPassword the body's password is used, and either one goes through hidden before
    // it is stored.
    change(sandbox, call, { withdrawalPassword: hidden(String(newPassword ?? password)) });
    return ok(call);
  });
  signedIn.post('/api/wallet/withdrawal_password_reset', (call) => {
    const { id: userId, email: to } = call.var.user;
    // The purpose and the address have to agree with those that the delete route passes to
    // takeCode.
    sendCode(sandbox, { to, purpose: 'withdrawalPassword', userId }, 'Reset your withdrawal password', {
      text: 'Your reset code is @code@.',
      link: `${sandbox.url}/www/reset-withdrawal-password/@code@`,
    });
    return ok(call);
  });
  signedIn.delete('/api/wallet/withdrawal_password', (call) => {
    const { reset_token: token } = call.var.body;
    // A mailed code replaces the password check, which is how someone who forgot the password can
    // still remove it.
    if (token) takeCode(sandbox, token, 'withdrawalPassword', call.var.user.email);
    else checkPassword(call);
    change(sandbox, call, { withdrawalPassword: undefined });
    return ok(call);
  });
}

const minute = 60_000;

/** Statements of whoever has a history, and no tax documents. An address of one leads to it for a minute. */
function documents({ everyone, signedIn, region }: Exchange, sandbox: Sandbox) {
  const { now, tokens } = sandbox;
  const statements = [
    { id: 11, name: 'Activity statement 2025', createdAt: '2026-01-05T18:30:00' },
    { id: 12, name: 'Activity statement 2026', createdAt: null },
  ];
  // An account without ledger entries gets empty lists and a 404 for each document, even with a
  // valid id.
  const hasAny = (call: Here) => historyOf(sandbox, call.var.account.id).length > 0;

  signedIn.get('/api/users/user_document_categories', (call) =>
    ok(
      call,
      hasAny(call)
        ? [
            { category: 'statements', name: 'Account statements' },
            { category: 'tax', name: 'Tax documents' },
          ]
        : [],
    ),
  );
  // The result is keyed by category. The tax category is listed above but has no key here.
  signedIn.get('/api/users/user_documents', (call) => ok(call, hasAny(call) ? { statements } : {}));
  signedIn.post('/api/users/user_documents/:id', (call) => {
    const name = statements.find(({ id }) => String(id) === call.req.param('id'))?.name;
    if (!name || !hasAny(call)) return refuse(404, 'Document not found');
    // Name and deadline travel inside the signed key, so no record of the link is stored.
    const key = tokens.sign({ document: name, until: now() + minute });
    // The part after the host depends on the region: /us for TOVRA_US and /com for any other.
    return ok(call, `${sandbox.url}${region === 'TOVRA_US' ? '/us' : '/com'}/documents/${key}`);
  });
  everyone.get('/documents/:key', (call) => {
    // A key that yields nothing becomes an empty object, which leaves the document undefined and
    // ends in the same 410 page as a link past its time.
    const { document, until } = tokens.read(call.req.param('key')) ?? {};
    if (!document || Number(until) < now())
      return call.html(
        page('This link has expired', html`<p>Open the document in the app again.</p>`, { plain: true }),
        410,
      );
    return call.html(page(String(document), html`<p>All that went in and out.</p>`, { plain: true }));
  });
}
