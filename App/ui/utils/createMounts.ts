import { useEffect, useState, useSyncExternalStore } from 'react';
import { createEvent } from './createEvent.ts';

/** For what several places mount and only one may draw. Gives a hook that tells whether this is the first or last of them. */
export function createMounts() {
  const mounted: object[] = [];
  const changed = createEvent<void>();
  return (which: 'first' | 'last'): boolean => {
    const [self] = useState(() => ({}));
    useEffect(() => {
      mounted.push(self);
      changed.emit();
      return () => {
        mounted.splice(mounted.indexOf(self), 1);
        changed.emit();
      };
    }, [self]);
    return useSyncExternalStore(changed.on, () => mounted.at(which === 'first' ? 0 : -1) === self);
  };
}
