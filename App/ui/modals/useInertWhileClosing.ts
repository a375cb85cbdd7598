import { type ComponentRef, useLayoutEffect, useRef } from 'react';
import type { Modal } from 'react-native';

/**
 * The `ref` of a window. In a browser one that slides away still draws all focus into itself: whoever presses Enter on the
 * page below at that moment would press something in the window.
 */
export function useInertWhileClosing(isOpen: boolean) {
  const window = useRef<ComponentRef<typeof Modal>>(null);
  useLayoutEffect(() => {
    if (process.env.EXPO_OS !== 'web') return;
    const dialog = window.current as unknown as Element | null;
    // What traps the focus lies around the dialog.
    dialog?.parentElement?.toggleAttribute('inert', !isOpen);
  }, [isOpen]);
  return window;
}
