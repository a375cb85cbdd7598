import { mainNavRef } from './open/mainNav.ts';

/** For those who use the app in a browser without touching it. Phones see to all of it themselves. */
export function helpKeyboard(): () => void {
  /** Enter presses what has an address. Our links have none. */
  const press = ({ key, repeat, target }: KeyboardEvent) => {
    if (key === 'Enter' && !repeat && target instanceof HTMLElement && target.matches('[role=link]:not(a)'))
      target.click();
  };

  // Who comes back to a screen goes on where it was left. In a field, the keyboard would come up.
  const isField = (element: Element | null) => !!element?.matches('input, textarea');
  const places = new Map<string, HTMLElement>();
  const currentKey = () => (mainNavRef.isReady() && mainNavRef.getCurrentRoute()?.key) || '';
  const remember = ({ target }: FocusEvent) => {
    if (target instanceof HTMLElement && !isField(target)) places.set(currentKey(), target);
  };
  const returnFocus = () => {
    // Its screen has just asked for it.
    if (isField(document.activeElement)) return;
    for (const [key, place] of places) if (!place.isConnected) places.delete(key);
    places.get(currentKey())?.focus({ preventScroll: true });
  };

  document.addEventListener('keydown', press, true);
  document.addEventListener('focusin', remember);
  const stop = mainNavRef.addListener('state', returnFocus);
  return () => {
    document.removeEventListener('keydown', press, true);
    document.removeEventListener('focusin', remember);
    stop();
  };
}
