import { useEffect, useEffectEvent, useRef } from 'react';
import { selectExchangeSession, selectSignedInExchangeSession } from '../core/sessions/sessions.ts';
import { useAppSelector } from '../core/store/hooks.ts';
import { useDismiss } from '../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../ui/utils/useLeaveScreen.ts';

/**
 * For stacks that hold somebody's data: closes the flow around them, or the screen itself, when that person signs out or
 * somebody else signs in. Otherwise the next one would go on with their form.
 */
export function useClosesWithPerson() {
  const dismiss = useDismiss();
  const leave = useLeaveScreen();
  const session = useAppSelector(selectExchangeSession);
  const signedIn = useAppSelector(selectSignedInExchangeSession);
  /** Null as long as nobody was signed in: whoever comes then has typed this. */
  const owner = useRef(signedIn);
  const close = useEffectEvent(() => (dismiss ? dismiss(true) : leave()));
  useEffect(() => {
    if (owner.current === null) owner.current = signedIn;
    else if (owner.current !== session) close();
  }, [session, signedIn]);
}
