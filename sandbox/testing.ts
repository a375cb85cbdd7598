import type { Running } from './app.ts';
import { authenticatorCode } from './mail.ts';
import { personOf } from './people.ts';
import { password } from './seed.ts';

// biome-ignore lint/suspicious/noExplicitAny: an answer is read as the app reads it, field by field.
type Answer = { status: number; result?: any; error?: string };
/** Asks somebody's exchange: `await kai('POST /api/wallet/withdrawals', { coin: 'BTC' })`. */
export type Ask = (line: string, given?: Record<string, unknown> | FormData) => Promise<Answer>;

/** Signs somebody in on their exchange, for tests of the sandbox alone. `mara` and mara@example.com are the same. */
export async function signIn(sandbox: Running, name: string): Promise<Ask> {
  const email = name.includes('@') ? name : `${name}@example.com`;
  const account = sandbox.db.get('account', personOf(sandbox, email).id);
  const base = `${sandbox.url}${account?.region === 'TOVRA_US' ? '/us' : '/com'}`;
  let token = '';
  const ask: Ask = async (line, given) => {
    const [method = 'GET', path = ''] = line.split(' ');
    const json = given && !(given instanceof FormData);
    const answer = await fetch(`${base}${path}`, {
      method,
      headers: {
        authorization: `Bearer ${token}`,
        'x-device-id': 'phone',
        ...(json && { 'content-type': 'application/json' }),
      },
      body: json ? JSON.stringify(given) : (given as FormData | undefined),
    });
    return { ...(await answer.json()), status: answer.status };
  };
  const { result } = await ask('POST /api/users/login', { email, password });
  token = result.token;
  const { devices } = account ?? {};
  if (devices && !devices.includes('phone'))
    token = (await ask('POST /api/users/approve_device', { code: await sandbox.codeFor(email) })).result.token;
  if (!result.mfaRequired) return ask;
  if (result.mfaMethod !== 'totp') await ask(`POST /api/mfa/${result.mfaMethod}/request`);
  const code = result.mfaMethod === 'totp' ? authenticatorCode : await sandbox.codeFor(email);
  token = (await ask('POST /api/login_with_mfa', { code })).result.token;
  return ask;
}
