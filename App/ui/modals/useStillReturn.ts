import { useLayoutEffect } from 'react';

/**
 * In a browser a window that closes gives the focus back to whoever had it. They may stand on a page that has been left
 * since: the browser would scroll there, and shift the whole screen.
 */
export function useStillReturn(isOpen: boolean) {
  useLayoutEffect(() => {
    if (process.env.EXPO_OS !== 'web' || !isOpen) return;
    const opener = document.activeElement;
    if (opener instanceof HTMLElement)
      opener.focus = () => HTMLElement.prototype.focus.call(opener, { preventScroll: true });
  }, [isOpen]);
}
