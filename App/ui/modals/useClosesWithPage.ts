import { useEffect, useEffectEvent, useRef } from 'react';
import { useIsPageInFront } from './useIsPageInFront.ts';

/**
 * Closes a sheet when a link or anything else opens a page: a phone would go on showing it above that. One that is to be
 * there again on the way back has its caller clear `isWanted` meanwhile, by `useIsFocused`. Gives whether it is to be seen,
 * and what to do once it is gone: nothing on a page that was left.
 */
export function useClosesWithPage(isWanted: boolean, dismiss: () => void, onHidden?: () => void) {
  const isInFront = useIsPageInFront();
  const wasLeft = useRef(false);
  const leave = useEffectEvent(dismiss);
  useEffect(() => {
    if (!isWanted) return;
    wasLeft.current = !isInFront;
    if (!isInFront) leave();
  }, [isWanted, isInFront]);
  const finish = () => {
    if (!wasLeft.current) onHidden?.();
  };
  return [isWanted && isInFront, finish] as const;
}
