import { useRef } from 'react';
import { useDebouncedCallback } from './useDebouncedCallback.ts';

/** Until then a list may still be running on by itself. */
const RETRY_AFTER = 1000;
const putOff = { leading: true, trailing: true };

/**
 * What a list needs to get longer as its end comes near. The platform tells of that once for each length: whoever comes
 * too early is put off, not dropped, and a page that failed is asked for again by the next scrolling.
 */
export function usePaging(loadNextPage: () => Promise<{ error?: boolean }> | undefined, wait?: number) {
  const failedAt = useRef(0);
  const load = useDebouncedCallback(
    async () => {
      failedAt.current = 0;
      const page = await loadNextPage();
      if (page?.error) failedAt.current = Date.now();
    },
    wait,
    putOff,
  );
  const retry = () => {
    if (failedAt.current && Date.now() - failedAt.current > RETRY_AFTER) load();
  };
  // At its very end a list is dragged without scrolling. A browser tells only of the scrolling.
  return { onEndReached: load, onScroll: retry, onScrollBeginDrag: retry };
}
