import { type NavigationProp, type ParamListBase, useNavigation, usePreventRemove } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { type Settled, settle } from '../../core/requests/outcome.ts';
import type { RequestAction } from '../../core/requests/types.ts';
import { selectExchangeSession } from '../../core/sessions/sessions.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { type OutcomeSubject, showOutcomeUnknown } from '../../shell/open/outcomeUnknown.ts';
import { useDismiss } from './DismissContext.ts';

interface Options {
  subject: OutcomeSubject;
  /** Reads from the server whether it was carried out, where a read can tell. */
  ask?: () => Promise<boolean | undefined>;
  /** Closes the flow when nobody knows the outcome. The enclosing modal stack, unless told. */
  close?: () => void;
}

/**
 * For a page that moves money or changes who gets in. It sends once: while a request runs, the page cannot be left, and a
 * second press does nothing. Who goes back and types the next code would pay twice.
 */
export function useDecisiveRequest() {
  const { dispatch, getState } = useAppStore();
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const dismiss = useDismiss();
  const isBusy = useRef(false);
  const [isSending, setIsSending] = useState(false);
  // Whoever leaves right after the answer is faster than the next drawing.
  usePreventRemove(isSending, ({ data: { action } }) => {
    if (isBusy.current) return;
    // To whom it was meant for: this page's own stack would only go one page back, where its whole flow is to close.
    let owner: NavigationProp<ParamListBase> | undefined = navigation;
    while (owner && !owner.getState()?.routes.some(({ key }) => key === action.source)) owner = owner.getParent();
    (owner ?? navigation).dispatch(action);
  });

  const send = async <Answer>(
    request: RequestAction<Answer>,
    { subject, ask, close = () => dismiss?.(true) }: Options,
  ): Promise<Settled<Answer>> => {
    if (isBusy.current) return { outcome: 'unsent' };
    isBusy.current = true;
    setIsSending(true);
    const session = selectExchangeSession(getState());
    const settled = await settle(() => dispatch(request), ask);
    isBusy.current = false;
    setIsSending(false);
    if (settled.outcome === 'unknown') {
      close();
      // Whoever is here now did not ask.
      if (selectExchangeSession(getState()) === session) dispatch(showOutcomeUnknown(subject));
    }
    return settled;
  };
  return { isSending, send };
}
