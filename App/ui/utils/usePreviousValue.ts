import { useEffect, useRef } from 'react';

/** What the value was at the drawing before; nothing at the first. */
export function usePreviousValue<T>(value: T): T | undefined {
  const previous = useRef<T>(undefined);
  useEffect(() => {
    previous.current = value;
  });
  return previous.current;
}
