import type { Fault } from '../../../sandbox/faults.ts';
import { selectGlobalDialogsVisibilityMap } from '../globalDialogs/selectors.ts';
import { sendTwice } from './sendTwice.ts';
import type { startWithSandbox } from './startApp.ts';

// For tests only.

type App = Pick<Awaited<ReturnType<typeof startWithSandbox>>, 'dispatch' | 'getState' | 'sandbox'>;

/**
 * What may become of a request that matters, besides the sandbox's own faults. "twice": carried out, and refused when the
 * network repeats it. "doubtful": refused, and nothing can be read after that. "signed out": the session has run out.
 */
export type BadDay = Omit<Fault, 'match'> | 'twice' | 'doubtful' | 'signed out';

/** `call` is the whole "METHOD /path". */
export function spoil(app: App, call: string, day: BadDay) {
  const { db, faults } = app.sandbox;
  const refusal = { match: call, kind: 'fail', status: 400, body: 'Invalid code' } as const;
  if (day === 'twice') {
    sendTwice(app, call.split(' ')[1] as string);
    faults.push({ match: call, kind: 'late', ms: 0, times: 1 }, refusal);
  } else if (day === 'signed out') {
    for (const { id } of db.all('session')) db.drop('session', id);
  } else if (day === 'doubtful') {
    faults.push(refusal, { match: 'GET /', kind: 'fail', status: 502 });
  } else faults.push({ match: call, ...day });
}

export const isAskedToSignIn = ({ getState }: Pick<App, 'getState'>) =>
  !!selectGlobalDialogsVisibilityMap(getState()).invalidSessionReauthenticationDialog;
