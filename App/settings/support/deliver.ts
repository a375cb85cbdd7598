import type { Sendable } from '../../core/requests/failureMeta.ts';
import { type Ask, getOutcome, lookFirst, type Watch } from '../../core/requests/outcome.ts';
import { isOutdated } from '../../core/requests/tokenHolder.ts';
import type { RequestAction, Thunk } from '../../core/requests/types.ts';
import { selectExchangeSession } from '../../core/sessions/sessions.ts';
import { showUnsent } from '../../shell/open/showUnsent.ts';

/** Of a letter whose answer never came: all that it says, and the question whether the desk has it. */
export interface LostLetter {
  content: string;
  ask: Ask;
}

interface Letter {
  /** Whoever changes anything writes another letter. */
  content: string;
  create: () => Sendable<unknown>;
  /** Finds the letter among what the desk has received since. */
  watch: Watch;
  /** What the last try has left. */
  lost?: LostLetter;
}

/** Forms and servers have line ends of their own. */
export const isSameText = (one: string | null | undefined, other: string | null | undefined) => {
  const [first, second] = [one, other].map((text) => text?.replace(/\s+/g, ' ').trim() ?? '');
  return first === second;
};

/**
 * Sends a letter to the support desk, unless the last try has brought it there. True once the desk has it. Of everything
 * else the user has been told; where nobody knows, the next try gets what comes back. If nothing can be read then, it goes
 * out again: two letters are better than none.
 */
export const deliver =
  ({ content, create, watch, lost }: Letter): Thunk<Promise<boolean | LostLetter>> =>
  async (dispatch, getState) => {
    const session = selectExchangeSession(getState());
    const isThere = lost?.content === content && (await lost.ask('unknown')) === true;
    const ask = isThere ? undefined : await lookFirst(watch);
    // Whoever has signed in meanwhile has written nothing.
    if (selectExchangeSession(getState()) !== session) return false;
    if (!ask) return true;
    const result = await dispatch(create() as RequestAction);
    if (!result.error) return true;
    const isLost = getOutcome(result) === 'unknown' && !isOutdated(result);
    if (isLost && (await ask('unknown')) === true) return true;
    dispatch(showUnsent(result));
    return isLost && { content, ask };
  };
