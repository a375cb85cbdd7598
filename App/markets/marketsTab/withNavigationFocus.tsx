import { type NavigationProp, type ParamListBase, useIsFocused, useNavigation } from '@react-navigation/native';
import type { ComponentType } from 'react';

interface FocusProps {
  /** The screen's route is the one in front. */
  isFocused: boolean;
}
export interface FocusWithNavProps extends FocusProps {
  navigation: NavigationProp<ParamListBase>;
}

/** What the parent gives wins, and a reference reaches the wrapped screen. */
export const withNavigationFocus = <Props extends FocusProps>(Screen: ComponentType<Props>) =>
  function WithNavigationFocus(props: Omit<Props, 'isFocused'> & Partial<FocusProps>) {
    const all = { isFocused: useIsFocused(), ...props } as unknown as Props;
    return <Screen {...all} />;
  };

export const withNavigationFocusWithNav = <Props extends FocusWithNavProps>(Screen: ComponentType<Props>) =>
  withNavigationFocus<Omit<Props, 'navigation'> & Partial<FocusWithNavProps> & FocusProps>(function WithNav(props) {
    const all = { navigation: useNavigation(), ...props } as unknown as Props;
    return <Screen {...all} />;
  });
