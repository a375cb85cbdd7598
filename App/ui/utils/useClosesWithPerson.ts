import { useEffect, useEffectEvent, useRef } from 'react';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectSsoToken, selectTovraAccessToken, selectTovraUser } from '../../core/tovraUser/selectors.ts';
import { useDismiss } from './DismissContext.ts';
import { useLeaveScreen } from './useLeaveScreen.ts';

/**
 * For whatever holds somebody's data: closes the flow around it, or the screen itself, when that person signs out or
 * somebody else signs in. Otherwise the next one would go on with their form, and pay to their bank. Who only signs in
 * anew keeps it. Stacks made by `createFormStackSequence` do so by themselves, unless they are a part of another flow.
 */
export function useClosesWithPerson(isPart = false) {
  const dismiss = useDismiss();
  const leave = useLeaveScreen();
  const isSignedIn = useAppSelector((state) => !!(selectTovraAccessToken(state) || selectSsoToken(state)));
  /** Absent for a moment after each sign-in. */
  const mid = useAppSelector((state) => selectTovraUser(state)?.mid);
  const owner = useRef({ wasSignedIn: isSignedIn, mid });
  const close = useEffectEvent(() => (dismiss ? dismiss(true) : leave()));
  useEffect(() => {
    if (isPart) return;
    const { current } = owner;
    if ((current.wasSignedIn && !isSignedIn) || (current.mid && mid && mid !== current.mid)) return close();
    current.wasSignedIn = isSignedIn;
    current.mid ??= mid;
  }, [isPart, isSignedIn, mid]);
}
