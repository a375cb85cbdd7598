import { Deferred } from '../Deferred.ts';
import { asyncTimeout } from '../data.ts';
import { showGlobalDialog } from '../globalDialogs/actions.ts';
import { selectExchangeSession } from '../sessions/sessions.ts';
import { warnWhenOffline } from '../sideEffects/offlineAlertMiddleware.ts';
import { type Sendable, withFailureMeta } from './failureMeta.ts';
import { isOutdated } from './tokenHolder.ts';
import type { Dispatch, FailureAction, FailurePayload, RequestAction, ResultAction, TypeDescriptor } from './types.ts';

/**
 * How a request ended. Silence is not a "no": without an answer, after a fault of the server, or with an answer that
 * cannot be read, nobody knows what has been carried out.
 */
export type Outcome = 'accepted' | 'refused' | 'unknown';

/**
 * In the meta of a failure, for requests that move money or change who gets in. A refusal shows its text as usual; of an
 * unknown end the central handler says nothing, because whoever sent the request finds out first: see `settle`.
 */
export const decisive = { isDecisive: true } as const;

export const isDecisive = (failure: TypeDescriptor): boolean =>
  typeof failure === 'object' && (failure.meta as { isDecisive?: boolean } | undefined)?.isDecisive === true;

/** The server has said no. After any other failure nobody knows what it has done. */
export const isRefusal = (failure: FailurePayload): boolean =>
  'status' in failure && !!failure.status && failure.status >= 400 && failure.status < 500;

/** A refusal of what was asked. Too many requests, or a session that has run out, say nothing about that. */
export const isVerdict = (failure: FailurePayload): boolean =>
  isRefusal(failure) && 'status' in failure && failure.status !== 401 && failure.status !== 429;

/** Nothing came back at all, or nothing that can be read. */
export const hasNoAnswer = (failure: FailurePayload): boolean => !('status' in failure && failure.status);

/** An upload tells its status in the meta as well: an answer that is no JSON has none in its payload. */
export const getOutcome = ({ error, payload, meta }: Pick<ResultAction, 'error' | 'payload' | 'meta'>): Outcome => {
  if (!error) return 'accepted';
  const failure = payload as FailurePayload;
  return isRefusal({ ...failure, status: ('status' in failure && failure.status) || meta?.status } as FailurePayload)
    ? 'refused'
    : 'unknown';
};

export interface Settled<Answer> {
  /**
   * "unsent": nobody has judged it, and everything stays as it is. The phone has no network or the session has run out, of
   * which the user has been told; or somebody else is signed in by now.
   */
  outcome: Outcome | 'unsent';
  /** Missing when nothing was sent. An outcome that the server told later has a failure here. */
  result?: ResultAction<Answer>;
}

/**
 * What a question has found out: whether the request was carried out; "unknown" where nobody can tell; "signedOut" where
 * the server knows no session any more. Whoever could not read the answer gives back the failure of that read.
 */
export type Finding = boolean | 'unknown' | 'signedOut' | FailureAction;
export type Ask = (heard: 'refused' | 'unknown') => Promise<Finding>;

/**
 * Looks how things stand before a request is sent, and reads what is not known yet. The question that it gives back can so
 * tell "done just now" from "was so before".
 */
export type Watch = () => Ask | Promise<Ask>;

export const isFailure = (read: unknown): read is FailureAction =>
  typeof read === 'object' && read !== null && (read as Partial<FailureAction>).error === true;

export type Read<Known> = () => Promise<Known | FailureAction>;

/** Reads the same before and after, for questions that compare. `first` may have begun when the page opened. */
export const compare =
  <Known>(
    read: Read<Known>,
    judge: (now: Known, before: Known, ...heard: Parameters<Ask>) => Finding,
    first = read,
  ): Watch =>
  async () => {
    const before = await first();
    return async (heard) => {
      // Comes first: of a session that has run out, this failure tells.
      const now = await read();
      if (isFailure(now)) return now;
      return isFailure(before) ? 'unknown' : judge(now, before, heard);
    };
  };

/** Milliseconds that an order waits for what it looks at first. A code can run out, and a price. */
const LONGEST_LOOK = 3000;

/** Nothing when it does not come in time. */
const soon = <Value>(value: Value | Promise<Value>): Promise<Value | undefined> =>
  Promise.race([value, asyncTimeout(LONGEST_LOOK).then(() => undefined)]);

/**
 * Looks how things stand, but not for long. What is read later may hold the order itself: that nothing has changed since
 * proves nothing then.
 */
export async function lookFirst(watch: Watch): Promise<Ask> {
  const look = watch();
  return (await soon(look)) ?? (async (heard) => (await (await soon(look))?.(heard)) || 'unknown');
}

/** The session has run out. */
export const isSignedOut = ({ payload }: FailureAction) => 'status' in payload && payload.status === 401;

/** "signedOut": the session has run out, and refuses the question as well. */
async function find(result: ResultAction, ask: Ask, heard: Outcome): Promise<Outcome | 'signedOut'> {
  // Whoever is here by now would be asked about somebody else's affairs.
  if (heard === 'accepted' || (result.error && isOutdated(result))) return heard;
  const found = await ask(heard);
  if (typeof found === 'boolean') return found ? 'accepted' : heard;
  const hasEnded = found === 'signedOut' || (isFailure(found) && isSignedOut(found));
  return hasEnded && result.error && isSignedOut(result) ? 'signedOut' : 'unknown';
}

interface Road<Answer> {
  send?: (request: Sendable<Answer>) => Promise<ResultAction<Answer>>;
  hear?: (result: ResultAction<Answer>) => Outcome;
}

/**
 * Sends a request, and finds out how it ended in truth. A refusal is not the whole of it: when a connection breaks, phones
 * and browsers send a request again by themselves, and the server refuses the second of what it has carried out. The user
 * hears of a refusal once it is believed.
 */
export async function findOut<Answer>(
  dispatch: Dispatch,
  request: Sendable<Answer>,
  ask: Ask,
  { send = (sent) => dispatch(sent as RequestAction<Answer>), hear = getOutcome }: Road<Answer> = {},
): Promise<Settled<Answer>> {
  const isBelieved = new Deferred<boolean>();
  const result = await send(withFailureMeta(request, { isBelieved: isBelieved.promise }));
  const outcome = await find(result, ask, hear(result)).catch((error) => {
    console.error(error);
    return 'unknown' as const;
  });
  isBelieved.resolve(outcome === 'refused');
  if (outcome !== 'signedOut') return { outcome, result };
  // The order alone does not tell: there it may mean that a password is wrong.
  dispatch(showGlobalDialog('invalidSessionReauthenticationDialog'));
  return { outcome: 'unsent' };
}

/**
 * Sends a decisive request once, and finds out how it ended where a question can tell. `isPatient` waits for whatever is to
 * be known before, however long that takes.
 */
export async function settle<Answer>(
  dispatch: Dispatch,
  request: Sendable<Answer>,
  watch?: Watch,
  { isPatient = false } = {},
): Promise<Settled<Answer>> {
  if (await warnWhenOffline()) return { outcome: 'unsent' };
  const getSession = () => dispatch((_, getState) => selectExchangeSession(getState()));
  const session = getSession();
  const ask = watch && (await (isPatient ? watch() : lookFirst(watch)));
  // What was to be known first may take its time. Whoever has signed in meanwhile has ordered nothing.
  if (getSession() !== session) return { outcome: 'unsent' };
  if (ask) return findOut(dispatch, request, ask);
  const result = await dispatch(request as RequestAction<Answer>);
  return { outcome: getOutcome(result), result };
}
