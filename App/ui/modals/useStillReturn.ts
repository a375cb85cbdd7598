import { useLayoutEffect } from 'react';
import { offerFocus } from '../inputs/offerFocus.ts';

/**
 * In a browser a window that closes gives the focus back to whoever had it, though somebody may type elsewhere by then. And
 * they may stand on a page that has been left since: the browser would scroll there, and shift the whole screen.
 */
export function useStillReturn(isOpen: boolean) {
  useLayoutEffect(() => {
    if (process.env.EXPO_OS !== 'web' || !isOpen) return;
    const opener = document.activeElement;
    if (!(opener instanceof HTMLElement)) return;
    opener.focus = () => {
      // Whoever asks after the window means it.
      Reflect.deleteProperty(opener, 'focus');
      offerFocus({ focus: () => opener.focus({ preventScroll: true }) });
    };
  }, [isOpen]);
}
