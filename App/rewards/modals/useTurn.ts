import { useEffect, useId, useSyncExternalStore } from 'react';
import { createEvent } from '../../ui/utils/createEvent.ts';

/** Until a window has faded away. */
const LEAVING = 400;

const queue: string[] = [];
const changed = createEvent<void>();

/**
 * What comes up by itself, such as announcements and coach marks, comes up alone: of two windows at once an iPhone shows
 * one, and the other never. True when it is the caller's turn.
 */
export function useTurn(isWanted: boolean): boolean {
  const id = useId();
  useEffect(() => {
    if (!isWanted) return;
    queue.push(id);
    changed.emit();
    return () => {
      setTimeout(() => {
        queue.splice(queue.indexOf(id), 1);
        changed.emit();
      }, LEAVING);
    };
  }, [id, isWanted]);
  return useSyncExternalStore(changed.on, () => queue[0] === id) && isWanted;
}
