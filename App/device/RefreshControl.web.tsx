import { type ReactNode, useEffect, useRef } from 'react';
import { ActivityIndicator, type RefreshControlProps, StyleSheet, View } from 'react-native';

const HEIGHT = 56;
const START = 8;
/** How far the finger goes until letting go refreshes. */
const ENOUGH = 96;

/** A pull gets heavier the further it goes. */
const followed = (distance: number) => (HEIGHT * 1.6 * distance) / (distance + ENOUGH);

/**
 * Pulls down with a finger or a mouse. The scroll view draws itself inside its refresh control and hands it its style,
 * so the scrolling element is the one that stands in here.
 */
export function RefreshControl({
  children,
  style,
  refreshing,
  onRefresh,
  enabled = true,
  tintColor,
  colors,
  progressViewOffset = 0,
}: RefreshControlProps & { children?: ReactNode }) {
  const frame = useRef<View>(null);
  const spinner = useRef<View>(null);
  const latest = useRef({ refreshing, onRefresh, enabled });

  const show = (height: number, isMoving: boolean) => {
    const scroller = (frame.current as unknown as HTMLElement | null)?.lastElementChild;
    const indicator = spinner.current as unknown as HTMLElement | null;
    if (!(scroller instanceof HTMLElement) || !indicator) return;
    const transition = isMoving ? 'none' : 'transform 0.25s ease-out, opacity 0.25s ease-out';
    scroller.style.transition = transition;
    scroller.style.transform = height ? `translateY(${height}px)` : '';
    indicator.style.transition = transition;
    indicator.style.transform = `translateY(${height - HEIGHT}px)`;
    indicator.style.opacity = String(Math.min(1, height / HEIGHT));
  };

  useEffect(() => {
    latest.current = { refreshing, onRefresh, enabled };
  });
  useEffect(() => show(refreshing ? HEIGHT : 0, false), [refreshing]);

  useEffect(() => {
    const element = frame.current as unknown as HTMLElement;
    let from: { x: number; y: number } | null = null;
    let pulled = 0;

    const start = (x: number, y: number, target: EventTarget | null) => {
      const scroller = element.lastElementChild;
      const isTyped = target instanceof Element && target.closest('input, textarea, select');
      const { enabled, refreshing } = latest.current;
      from = enabled && !refreshing && !isTyped && scroller && scroller.scrollTop <= 0 ? { x, y } : null;
      pulled = 0;
    };
    const move = (x: number, y: number, event: Event) => {
      if (!from) return;
      const [right, down] = [Math.abs(x - from.x), y - from.y];
      if (!pulled) {
        // The first steps decide whose gesture it is: up or sideways belongs to the list.
        if (down < -START || right > START) from = null;
        if (!from || down < START) return;
      }
      pulled = Math.max(1, down);
      if (event.cancelable) event.preventDefault();
      show(followed(pulled), true);
    };
    const end = () => {
      if (!from || !pulled) {
        from = null;
        return;
      }
      from = null;
      if (pulled >= ENOUGH) latest.current.onRefresh?.();
      // When the owner takes it up, `refreshing` brings the spinner back to its place.
      requestAnimationFrame(() => show(latest.current.refreshing ? HEIGHT : 0, false));
      const swallow = (event: Event) => event.stopPropagation();
      element.addEventListener('click', swallow, { capture: true, once: true });
      setTimeout(() => element.removeEventListener('click', swallow, { capture: true }), 0);
    };

    const touchStart = (event: TouchEvent) => {
      const touch = event.touches.length === 1 ? event.touches[0] : undefined;
      if (touch) start(touch.clientX, touch.clientY, event.target);
    };
    const touchMove = (event: TouchEvent) => {
      const touch = event.touches[0];
      if (touch) move(touch.clientX, touch.clientY, event);
    };
    const mouseStart = (event: MouseEvent) => event.button === 0 && start(event.clientX, event.clientY, event.target);
    const mouseMove = (event: MouseEvent) => move(event.clientX, event.clientY, event);

    element.addEventListener('touchstart', touchStart, { passive: true });
    element.addEventListener('touchmove', touchMove, { passive: false });
    element.addEventListener('touchend', end);
    element.addEventListener('touchcancel', end);
    element.addEventListener('mousedown', mouseStart);
    window.addEventListener('mousemove', mouseMove);
    window.addEventListener('mouseup', end);
    return () => {
      element.removeEventListener('touchstart', touchStart);
      element.removeEventListener('touchmove', touchMove);
      element.removeEventListener('touchend', end);
      element.removeEventListener('touchcancel', end);
      element.removeEventListener('mousedown', mouseStart);
      window.removeEventListener('mousemove', mouseMove);
      window.removeEventListener('mouseup', end);
    };
  }, []);

  return (
    <View ref={frame} style={[style, styles.frame]}>
      <View
        ref={spinner}
        style={[styles.spinner, { top: progressViewOffset }]}
        aria-hidden={!refreshing}
        pointerEvents="none"
      >
        <ActivityIndicator color={tintColor ?? colors?.[0]} />
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  spinner: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    opacity: 0,
    transform: [{ translateY: -HEIGHT }],
  },
});
