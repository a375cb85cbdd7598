import { NavigationContext } from '@react-navigation/native';
import { use, useSyncExternalStore } from 'react';

/** Whether nothing covers the page around. What stands outside of all pages, or over any of them, is always in front. */
export function useIsPageInFront(): boolean {
  const page = use(NavigationContext);
  return useSyncExternalStore(
    (onChange) => {
      const stops = (['focus', 'blur'] as const).map((event) => page?.addListener(event, onChange));
      return () => {
        for (const stop of stops) stop?.();
      };
    },
    () => page?.isFocused() ?? true,
  );
}
