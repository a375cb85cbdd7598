import { useEffect, useState } from 'react';

/**
 * False in a page's first moment. A double tap on the button before it also reaches the one that has taken its place: it
 * would agree to what nobody has read.
 */
export function useTimeToRead() {
  const [isOver, setIsOver] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setIsOver, 500, true);
    return () => clearTimeout(timer);
  }, []);
  return isOver;
}
