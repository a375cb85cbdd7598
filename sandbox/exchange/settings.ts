import type { Sandbox } from '../context.ts';
import { newId } from '../db.ts';
import { sendCode, takeCode } from '../mail.ts';
import { utc } from '../market/market.ts';
import { hidden } from '../tokens.ts';
import { change, changeUser, checkPassword, type Exchange, kept, ok } from './api.ts';

/** What people set up for their account: keys, subaccounts, preferences, the withdrawal password. */
export function settings(api: Exchange, sandbox: Sandbox) {
  const { signedIn } = api;
  const { now } = sandbox;
  const { read, keep } = kept(api, sandbox, {
    '/api/api_keys': [],
    '/api/subaccounts': [{ nickname: 'ZarorIri' }],
    '/api/subaccounts/non_zaroriri_balance': false,
  });

  type ApiKey = { key: string; createdAt: string; readOnly: boolean };
  signedIn.post('/api/api_keys', (call) => {
    const made = { key: newId(), createdAt: utc(now()), readOnly: call.var.body.readOnly !== false };
    keep(call, '/api/api_keys', [...read<ApiKey[]>(call, '/api/api_keys'), made]);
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
    change(sandbox, call, { withdrawalPassword: hidden(String(newPassword ?? password)) });
    return ok(call);
  });
  signedIn.post('/api/wallet/withdrawal_password_reset', (call) => {
    const { id: userId, email: to } = call.var.user;
    sendCode(sandbox, { to, purpose: 'withdrawalPassword', userId }, 'Reset your withdrawal password', {
      text: 'Your reset code is @code@.',
      link: `${sandbox.url}/www/reset-withdrawal-password/@code@`,
    });
    return ok(call);
  });
  signedIn.delete('/api/wallet/withdrawal_password', (call) => {
    const { reset_token: token } = call.var.body;
    if (token) takeCode(sandbox, token, 'withdrawalPassword', call.var.user.email);
    else checkPassword(call);
    change(sandbox, call, { withdrawalPassword: undefined });
    return ok(call);
  });
}
