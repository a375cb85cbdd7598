import { warnWhenOffline } from '../sideEffects/offlineAlertMiddleware.ts';
import type { FailurePayload, ResultAction, TypeDescriptor } from './types.ts';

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
  /** "unsent": the phone has no network. The user has been told, and everything stays as it is. */
  outcome: Outcome | 'unsent';
  /** Missing when nothing was sent. An outcome that the server told later has a failure here. */
  result?: ResultAction<Answer>;
}

/**
 * Reads from the server whether a request was carried out, where a read can tell. True counts as accepted; "unknown"
 * casts doubt on a refusal; anything else leaves the outcome as it is.
 */
export type Ask = (outcome: Outcome) => Promise<boolean | 'unknown' | undefined>;

/**
 * Sends a decisive request once, and finds out how it ended. With `asksAfterRefusal` a refusal is not taken for the whole
 * truth: the network may have sent the request twice.
 */
export async function settle<Answer>(
  send: () => Promise<ResultAction<Answer>>,
  ask?: Ask,
  asksAfterRefusal = false,
): Promise<Settled<Answer>> {
  if (await warnWhenOffline()) return { outcome: 'unsent' };
  const result = await send();
  const outcome = getOutcome(result);
  const isOpen = outcome === 'unknown' || (asksAfterRefusal && outcome === 'refused');
  const told = isOpen && (await ask?.(outcome));
  return { outcome: told === true ? 'accepted' : told || outcome, result };
}
