import { type RefObject, useEffect, useRef } from 'react';
import { Platform, type TextInputInstance } from 'react-native';

/** Until the page has slid in: a keyboard that comes earlier makes it stutter, or does not come at all. */
const delay = Platform.OS === 'web' ? 0 : 350;

export function useAutoFocus(autoFocus = false, given?: RefObject<TextInputInstance | null>) {
  const own = useRef<TextInputInstance>(null);
  const ref = given ?? own;
  useEffect(() => {
    if (!autoFocus) return;
    const timer = setTimeout(() => ref.current?.focus(), delay);
    return () => clearTimeout(timer);
  }, [autoFocus, ref]);
  return ref;
}
