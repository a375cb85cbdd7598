import { type Context as Call, Hono } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import { Refusal, refuse, type Sandbox } from '../context.ts';
import type { Account, Region, Session, User } from '../records.ts';
import { exchangeUser } from '../sessions.ts';
import { matches } from '../tokens.ts';

/** Of whoever calls; `account` and `user` are there once they are signed in, with the second factor if they have one. */
type ExchangeEnv = {
  Variables: {
    session?: Session;
    account: Account;
    user: User;
    body: Record<string, unknown>;
    /** Set by a handler that recognised a call which came before, and did nothing more. */
    repeated?: boolean;
  };
};
export type Here = Call<ExchangeEnv>;
type Api = Hono<ExchangeEnv>;

/** What every area of the exchange is given: where it adds its calls, and for which region. */
export interface Exchange {
  everyone: Api;
  /** For those who are signed in, with the second factor if they have one; all others are refused. */
  signedIn: Api;
  region: Region;
}

export const ok = (call: Call, result: unknown = null) => call.json({ success: true, result });
export const text = (value: unknown) => (typeof value === 'string' ? value : '');

/** The exchange API of one region: JSON in, and every answer under `result`. */
export function exchangeApi(sandbox: Sandbox): Api {
  const { db, tokens } = sandbox;
  const app = new Hono<ExchangeEnv>();
  app.onError((error, call) => {
    const known = error instanceof Refusal;
    if (!known) console.error(error);
    const status: ContentfulStatusCode = known ? error.status : 500;
    return call.json({ success: false, error: known ? error.message : 'Internal error' }, status);
  });
  let last = 0;
  app.use('/api/*', async (call, next) => {
    if (sandbox.now() - last >= 1000) {
      last = sandbox.now();
      for (const chore of sandbox.chores.values()) chore();
    }
    const json = call.req.header('content-type')?.includes('json');
    const body =
      call.req.method === 'GET' ? {} : await (json ? call.req.json() : call.req.parseBody()).catch(() => ({}));
    call.set('body', body as Record<string, unknown>);
    const token = call.req.header('authorization')?.replace('Bearer ', '');
    const claims = tokens.read(token);
    if (claims && Number(claims.exp) * 1000 > sandbox.now())
      call.set('session', db.get('session', claims.jti as string));
    await next();
  });
  return app;
}

export function signedInApi({ db }: Sandbox): Api {
  const app = new Hono<ExchangeEnv>();
  app.use('/api/*', async (call, next) => {
    const { userId, exchange } = call.var.session ?? {};
    const account = db.get('account', userId);
    const user = db.get('user', userId);
    if (!account || !user || !exchange || exchange.waitsForApproval || exchange.owesFactor)
      return refuse(401, 'Not logged in');
    call.set('account', account);
    call.set('user', user);
    await next();
  });
  return app;
}

export const checkPassword = ({ var: { account, body } }: Here) => {
  if (account.withdrawalPassword && !matches(String(body.password), account.withdrawalPassword))
    refuse(400, 'Incorrect withdrawal password');
};

/** Changes the account of whoever calls. */
export const change = ({ db }: Sandbox, call: Here, changes: Partial<Account>) => {
  const account = db.put('account', '', { ...call.var.account, ...changes });
  call.set('account', account);
  return account;
};
/** The same for the user record, and answers with it. */
export const changeUser = (sandbox: Sandbox, call: Here, changes: Record<string, unknown>) =>
  ok(call, exchangeUser(sandbox, change(sandbox, call, { user: { ...call.var.account.user, ...changes } })));

/** Reads that answer the same until `keep` changes it for an account; `answers` says what a new account is told, by path. */
export function kept({ signedIn }: Exchange, sandbox: Sandbox, answers: Record<string, unknown>) {
  const read = <T>({ var: { account } }: Here, path: string) =>
    (path in account.data ? account.data[path] : answers[path]) as T;
  for (const path of Object.keys(answers)) signedIn.get(path, (call) => ok(call, read(call, path)));
  return {
    read,
    keep: (call: Here, path: string, value: unknown) =>
      change(sandbox, call, { data: { ...call.var.account.data, [path]: value } }),
  };
}
