import { useEffect, useState } from 'react';
import { AccessibilityInfo, type HostInstance, Platform } from 'react-native';

const waiting = new Set<string>();

/**
 * Says a text at once. What comes together is said together: one announcement cuts off the other. In a browser it does
 * nothing, for there the reader says by itself what appears in an alert or a live region.
 */
export function announce(text: string) {
  if (!waiting.size)
    queueMicrotask(() => {
      AccessibilityInfo.announceForAccessibility([...waiting].join('\n'));
      waiting.clear();
    });
  waiting.add(text);
}

/** The phone's reader goes on there, once it is drawn. */
export const readFrom = (view: HostInstance) =>
  requestAnimationFrame(() => AccessibilityInfo.sendAccessibilityEvent(view, 'focus'));

/** For a view whose changes a browser says. iPhones know no such views, so phones are told by `announce`. */
export const liveRegion = Platform.OS === 'web' ? ({ 'aria-live': 'polite' } as const) : undefined;

/** Whether a phone reads the screen out. A browser does not tell. */
export function useScreenReader() {
  const [isOn, setIsOn] = useState(false);
  useEffect(() => {
    if (Platform.OS === 'web') return;
    void AccessibilityInfo.isScreenReaderEnabled().then(setIsOn);
    const listener = AccessibilityInfo.addEventListener('screenReaderChanged', setIsOn);
    return () => listener.remove();
  }, []);
  return isOn;
}
