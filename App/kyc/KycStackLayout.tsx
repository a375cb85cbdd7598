import { CommonActions, type NavigationAction } from '@react-navigation/native';
import { type ReactNode, useEffect, useRef, useState } from 'react';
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
  useEffect(() => {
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
      lead(CommonActions.reset({ routes: [{ name, params }] }));
    },
    hasFinished,
    isVerified,
    setVerified: () => setIsVerified(true),
  };
  return <KycStackContext value={stack}>{children}</KycStackContext>;
}
