import { useRef } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useDebouncedCallback } from './useDebouncedCallback.ts';

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/** Until then a list may still be running on by itself. */
const RETRY_AFTER = 1000;
/** A list draws its rows bit by bit: until then its end seems nearer than it is. */
const SETTLING = 250;

/**
 * What a list needs to get longer as its end comes near. The platform tells of that once for each length, even if the list
 * was shorter in between. So this looks for itself, too: after each page, and whenever somebody drags or scrolls. After a
 * page that brought nothing it does not ask again; after one that failed, the next scrolling does.
 */
export function usePaging(loadNextPage: () => Promise<{ error?: boolean }> | undefined) {
  /** Heights in points: of all rows, of what is above the screen, and of the screen. */
  const place = useRef({ content: 0, above: 0, visible: 0 });
  const latest = useRef({ isLoading: false, failedAt: 0, hasChanged: false });

  const load = async () => {
    if (latest.current.isLoading) return;
    latest.current = { isLoading: true, failedAt: 0, hasChanged: false };
    const page = await loadNextPage();
    latest.current.isLoading = false;
    if (page?.error) latest.current.failedAt = Date.now();
    goOn();
  };
  const goOn = useDebouncedCallback(
    () => {
      const { content, above, visible } = place.current;
      const { failedAt, hasChanged } = latest.current;
      if (hasChanged && !failedAt && content - above - visible < visible / 2) void load();
    },
    SETTLING,
    { trailing: true },
  );

  const move = ({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }: ScrollEvent) => {
    place.current = { content: contentSize.height, above: contentOffset.y, visible: layoutMeasurement.height };
    const { failedAt } = latest.current;
    if (failedAt && Date.now() - failedAt > RETRY_AFTER) void load();
    else goOn();
  };
  return {
    onEndReached: () => void load(),
    onContentSizeChange: (_width: number, height: number) => {
      place.current.content = height;
      latest.current.hasChanged = true;
      goOn();
    },
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      place.current.visible = nativeEvent.layout.height;
    },
    // At its very end a list is dragged without scrolling. A browser tells only of the scrolling.
    onScroll: move,
    onScrollBeginDrag: move,
  };
}
