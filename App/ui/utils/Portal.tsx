import { Fragment, type ReactNode, useEffect, useId, useLayoutEffect, useState } from 'react';
import { createEvent } from './createEvent.ts';
import { PortalContext, type PortalHandle, usePortal } from './portal.ts';

export function createPortal() {
  const changed = createEvent<void>();
  const shown = new Map<string, ReactNode>();
  const handle: PortalHandle = {
    show(key, element) {
      shown.set(key, element);
      changed.emit();
    },
    hide(key) {
      shown.delete(key);
      changed.emit();
    },
  };
  return { changed, shown, handle };
}

type PortalStore = ReturnType<typeof createPortal>;

/** Draws what portals send, above what the provider surrounds. */
export function PortalHost({ portal }: { portal: PortalStore }) {
  const [elements, setElements] = useState<[string, ReactNode][]>([]);
  useEffect(() => {
    const update = () => setElements([...portal.shown]);
    update();
    return portal.changed.on(update);
  }, [portal]);
  return elements.map(([key, element]) => <Fragment key={key}>{element}</Fragment>);
}

export function PortalProvider({ children }: { children?: ReactNode }) {
  const [portal] = useState(createPortal);
  return (
    <PortalContext value={portal.handle}>
      {children}
      <PortalHost portal={portal} />
    </PortalContext>
  );
}

/**
 * Its children cover the navigators; contexts between the provider and here do not reach them. They go when their page is
 * hidden, and come back with it: a question must not be answered by somebody else.
 */
export function Portal({ children }: { children?: ReactNode }) {
  const portal = usePortal();
  const key = useId();
  useLayoutEffect(() => portal?.show(key, children), [portal, key, children]);
  useLayoutEffect(() => () => portal?.hide(key), [portal, key]);
  return null;
}
