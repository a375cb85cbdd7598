import { refuse, type Sandbox } from './context.ts';
import { setBalances } from './ledger.ts';
import type { Account, User } from './records.ts';
import { openAccount, userByEmail } from './sessions.ts';
import { hidden } from './tokens.ts';

/** What can be said of somebody's account at any time. What is not named stays as it is. */
export interface AccountState extends Partial<Pick<Account, 'region' | 'mfa' | 'phone' | 'devices' | 'user' | 'data'>> {
  balances?: Record<string, number>;
  /** For signing in. */
  password?: string;
  /** Asked when money leaves; null takes it away. */
  withdrawalPassword?: string | null;
}

export const personOf = (sandbox: Sandbox, email: string): User =>
  userByEmail(sandbox, email) ?? refuse(404, `Nobody here is called ${email}`);

/**
 * Changes what an account is: `user` are fields of the user record, as the exchange words them, `data` are answers by
 * their path. Whoever has no account yet gets one.
 */
export function setAccount(sandbox: Sandbox, email: string, state: AccountState): Account {
  const { db } = sandbox;
  const { password, withdrawalPassword, user = {}, data = {}, balances, ...rest } = state;
  const person = personOf(sandbox, email);
  if (!db.get('account', person.id)) openAccount(sandbox, person, rest.region ?? 'TOVRA_COM', '');
  const account = db.get('account', person.id) as Account;
  if (password || rest.region)
    db.put('user', '', {
      ...person,
      ...(password && { password: hidden(password) }),
      ...(person.home && rest.region && { home: rest.region }),
    });
  if (balances) setBalances(sandbox, person.id, balances);
  return db.put('account', '', {
    ...account,
    ...rest,
    ...(withdrawalPassword !== undefined && {
      withdrawalPassword: withdrawalPassword ? hidden(withdrawalPassword) : undefined,
    }),
    user: { ...account.user, ...user },
    data: { ...account.data, ...data },
  });
}

/** The newest code that somebody was sent and has not used, by mail or by text: waits for one when there is none yet. */
export async function codeFor(sandbox: Sandbox, email: string): Promise<string> {
  const { id } = personOf(sandbox, email);
  for (let waited = 0; waited < 200; waited++) {
    const sent = sandbox.db.all('code').findLast(({ to, userId }) => to === email || userId === id);
    if (sent) return sent.code;
    await new Promise((done) => setTimeout(done, 100));
  }
  throw new Error(`No code was sent to ${email}`);
}
