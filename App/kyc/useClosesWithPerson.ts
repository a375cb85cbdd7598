import { useEffect, useEffectEvent, useRef } from 'react';
import { useAppSelector } from '../core/store/hooks.ts';
import { selectSsoToken, selectTovraAccessToken, selectTovraUser } from '../core/tovraUser/selectors.ts';
import { useDismiss } from '../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../ui/utils/useLeaveScreen.ts';

/**
 * For stacks that hold somebody's data: closes the flow around them, or the screen itself, when that person signs out or
 * somebody else signs in. Otherwise the next one would go on with their form. Who only signs in anew keeps it.
 */
export function useClosesWithPerson() {
  const dismiss = useDismiss();
  const leave = useLeaveScreen();
  const isSignedIn = useAppSelector((state) => !!(selectTovraAccessToken(state) || selectSsoToken(state)));
  /** Absent for a moment after each sign-in. */
  const mid = useAppSelector((state) => selectTovraUser(state)?.mid);
  const owner = useRef({ wasSignedIn: isSignedIn, mid });
  const close = useEffectEvent(() => (dismiss ? dismiss(true) : leave()));
  useEffect(() => {
    const { current } = owner;
    if ((current.wasSignedIn && !isSignedIn) || (current.mid && mid && mid !== current.mid)) return close();
    current.wasSignedIn = isSignedIn;
    current.mid ??= mid;
  }, [isSignedIn, mid]);
}
