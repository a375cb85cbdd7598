import { useEffect, useRef, useState } from 'react';
import { type DebounceOptions, debounce } from './debounce.ts';

/** Stays the same function, and always runs the callback of the latest drawing. By default the first call acts. */
export function useDebouncedCallback<Args extends unknown[]>(
  callback: (...args: Args) => void,
  wait?: number,
  options?: DebounceOptions,
) {
  const latest = useRef(callback);
  useEffect(() => {
    latest.current = callback;
  });
  const [debounced] = useState(() => debounce((...args: Args) => latest.current(...args), wait, options));
  return debounced;
}
