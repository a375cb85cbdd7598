import type { Sendable } from '../../core/requests/failureMeta.ts';
import { type Settled, settle, type Watch } from '../../core/requests/outcome.ts';
import { selectExchangeSession } from '../../core/sessions/sessions.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { type OutcomeSubject, showOutcomeUnknown } from '../../shell/open/outcomeUnknown.ts';
import { useDismiss } from './DismissContext.ts';
import { useStayingTask } from './useStayingTask.ts';

interface Options {
  subject: OutcomeSubject;
  /** Where the server can tell how it ended. */
  watch?: Watch;
  /** Closes the flow when nobody knows the outcome. The enclosing modal stack, unless told. */
  close?: () => void;
}

/**
 * For a page that moves money or changes who gets in. It sends once: while a request runs, the page cannot be left, and a
 * second press does nothing. Who goes back and types the next code would pay twice.
 */
export function useDecisiveRequest() {
  const { dispatch, getState } = useAppStore();
  const dismiss = useDismiss();
  const { isRunning, run } = useStayingTask();

  const send = async <Answer>(
    request: Sendable<Answer>,
    { subject, watch, close = () => dismiss?.(true) }: Options,
  ): Promise<Settled<Answer>> => {
    const session = selectExchangeSession(getState());
    const settled = await run(() => settle(dispatch, request, watch));
    if (!settled) return { outcome: 'unsent' };
    if (settled.outcome === 'unknown') {
      close();
      // Whoever is here now did not ask.
      if (selectExchangeSession(getState()) === session) dispatch(showOutcomeUnknown(subject));
    }
    return settled;
  };
  return { isSending: isRunning, send };
}
