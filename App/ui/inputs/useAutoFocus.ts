import { type RefObject, useLayoutEffect, useRef } from 'react';
import { Platform, type TextInputInstance } from 'react-native';
import { getFocusedField } from '../../device/keyboard';
import { offerFocus } from './offerFocus.ts';

/** Until the page has slid in: a keyboard that comes earlier makes it stutter, or does not come at all. */
const delay = Platform.OS === 'web' ? 0 : 350;

export function useAutoFocus(autoFocus = false, given?: RefObject<TextInputInstance | null>) {
  const own = useRef<TextInputInstance>(null);
  const ref = given ?? own;
  // Before anybody can have touched the new page.
  useLayoutEffect(() => {
    if (!autoFocus) return;
    const before = getFocusedField();
    const timer = setTimeout(() => offerFocus(ref.current, before), delay);
    return () => clearTimeout(timer);
  }, [autoFocus, ref]);
  return ref;
}
