/*
 * Hands the pages of an identity stack a context with ways to navigate, two flags and the user as
 * they were at first asking. Navigation passes through one function that does nothing once the
 * layout is gone, so an answer that arrives late cannot move the screens of somebody who has left.
 */
import { CommonActions, type NavigationAction } from '@react-navigation/native';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { useAppStore } from '../core/store/hooks.ts';
import { selectTovraUser } from '../core/tovraUser/selectors.ts';
import type { TovraUserRecord } from '../core/tovraUser/types.ts';
import { KycStackContext } from './stack.ts';

interface Props {
  navigation: { dispatch: (action: NavigationAction) => void };
  children: ReactNode;
}

/** `layout` of each identity stack: tells its pages how to lead on after a late answer. */
export function KycStackLayout({ navigation, children }: Props) {
  const isOpen = useRef(false);
  const [hasFinished, setHasFinished] = useState(false);
  const [isVerified, setIsVerified] = useState(false);
  const { getState } = useAppStore();
  // A ref rather than state: filling it must not render again.
  const applicant = useRef<TovraUserRecord>(undefined);
  useEffect(() => {
    // Set here and not only as an initial value, since an effect may be cleaned up and run again
    // on the same component.
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  const lead = (action: NavigationAction) => {
    if (isOpen.current) navigation.dispatch(action);
  };
  const stack = {
    open: (name: string, params?: object) => lead(CommonActions.navigate(name, params)),
    finish: (name: string, params?: object) => {
      setHasFinished(true);
      // The reset leaves a single route, so there is no way back into the pages already answered.
      lead(CommonActions.reset({ routes: [{ name, params }] }));
    },
    hasFinished,
    isVerified,
    setVerified: () => setIsVerified(true),
    getApplicant: () => {
      // Read from the store at the first call and kept from then on. If the level was one at that
      // time and the store says two later, this still gives one, which lets `useApplyForLevel2`
      // tell a new state from an old one. With no user, the empty object is kept likewise.
      applicant.current ??= selectTovraUser(getState()) ?? {};
      return applicant.current;
    },
  };
  return <KycStackContext value={stack}>{children}</KycStackContext>;
}
