import { CommonActions, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { type ReactNode, useEffect, useRef } from 'react';
import { KycStackContext } from './stack.ts';

interface Props {
  navigation: NavigationProp<ParamListBase>;
  children: ReactNode;
}

/** `layout` of each identity stack: tells its pages how to lead on after a late answer. */
export function KycStackLayout({ navigation, children }: Props) {
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  const stack = {
    open: (name: string, params?: object) => {
      if (isOpen.current) navigation.navigate(name, params);
    },
    finish: (name: string, params?: object) => {
      if (isOpen.current) navigation.dispatch(CommonActions.reset({ routes: [{ name, params }] }));
    },
  };
  return <KycStackContext value={stack}>{children}</KycStackContext>;
}
