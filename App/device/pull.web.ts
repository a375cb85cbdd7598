// The gesture behind the browser's refresh control. Its frame holds the spinner first and the scrolling element last.

export const SPINNER_HEIGHT = 56;
const START = 8;
/** How far the finger goes until letting go refreshes. */
const ENOUGH = 96;

/** A pull gets heavier the further it goes. */
const followed = (distance: number) => (SPINNER_HEIGHT * 1.6 * distance) / (distance + ENOUGH);

/** Moves the content down by `height`, and the spinner in above it. */
export function placeContent(frame: HTMLElement | null, height: number, isMoving: boolean) {
  const [spinner, content] = [frame?.firstElementChild, frame?.lastElementChild];
  if (!(spinner instanceof HTMLElement) || !(content instanceof HTMLElement)) return;
  const transition = isMoving ? 'none' : 'transform 0.25s ease-out, opacity 0.25s ease-out';
  content.style.transition = transition;
  content.style.transform = height ? `translateY(${height}px)` : '';
  spinner.style.transition = transition;
  spinner.style.transform = `translateY(${height - SPINNER_HEIGHT}px)`;
  spinner.style.opacity = String(Math.min(1, height / SPINNER_HEIGHT));
}

export interface PullHandler {
  canStart: () => boolean;
  onPulled: () => void;
  /** Where the content rests when nobody pulls. */
  restingHeight: () => number;
}

/** Follows a finger or a mouse that pulls down at the top of the content. Gives back what ends it. */
export function followPulls(frame: HTMLElement, { canStart, onPulled, restingHeight }: PullHandler): () => void {
  let from: { x: number; y: number } | null = null;
  let pulled = 0;

  const start = (x: number, y: number, target: EventTarget | null) => {
    const isTyped = target instanceof Element && !!target.closest('input, textarea, select');
    const isAtTop = (frame.lastElementChild?.scrollTop ?? 0) <= 0;
    from = isAtTop && !isTyped && canStart() ? { x, y } : null;
    pulled = 0;
  };
  const move = (x: number, y: number, event: Event) => {
    if (!from) return;
    const down = y - from.y;
    if (!pulled) {
      // The first steps decide whose gesture it is: up or sideways belongs to the content.
      if (down < -START || Math.abs(x - from.x) > START) from = null;
      if (!from || down < START) return;
    }
    pulled = Math.max(1, down);
    if (event.cancelable) event.preventDefault();
    placeContent(frame, followed(pulled), true);
  };
  const end = () => {
    const distance = from ? pulled : 0;
    from = null;
    if (!distance) return;
    if (distance >= ENOUGH) onPulled();
    requestAnimationFrame(() => placeContent(frame, restingHeight(), false));
    // What lies under the mouse was pulled, not clicked.
    const swallow = (event: Event) => event.stopPropagation();
    frame.addEventListener('click', swallow, { capture: true, once: true });
    setTimeout(() => frame.removeEventListener('click', swallow, { capture: true }), 0);
  };

  const stop = new AbortController();
  const { signal } = stop;
  frame.addEventListener(
    'touchstart',
    ({ touches, target }) => {
      const touch = touches.length === 1 ? touches[0] : undefined;
      if (touch) start(touch.clientX, touch.clientY, target);
    },
    { signal, passive: true },
  );
  frame.addEventListener(
    'touchmove',
    (event) => {
      const touch = event.touches[0];
      if (touch) move(touch.clientX, touch.clientY, event);
    },
    { signal, passive: false },
  );
  // A mouse that pulls would mark the text on its way.
  frame.addEventListener('selectstart', (event) => from && event.preventDefault(), { signal });
  frame.addEventListener('touchend', end, { signal });
  frame.addEventListener('touchcancel', end, { signal });
  frame.addEventListener(
    'mousedown',
    (event) => event.button === 0 && start(event.clientX, event.clientY, event.target),
    { signal },
  );
  window.addEventListener('mousemove', (event) => move(event.clientX, event.clientY, event), { signal });
  window.addEventListener('mouseup', end, { signal });
  return () => stop.abort();
}
