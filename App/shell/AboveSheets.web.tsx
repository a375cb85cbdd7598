import { type CSSProperties, type ReactNode, useEffect, useRef } from 'react';
import { Layer } from './Layer.tsx';

/** Sheets lie at the end of the page, above the whole app; the browser's top layer lies above them. */
export function AboveSheets({ children }: { children: ReactNode }) {
  const element = useRef<HTMLDivElement>(null);
  useEffect(() => element.current?.showPopover?.(), []);
  return (
    <div ref={element} popover="manual" style={style}>
      <Layer>{children}</Layer>
    </div>
  );
}

const style: CSSProperties = {
  position: 'fixed',
  inset: 0,
  width: '100%',
  height: '100%',
  margin: 0,
  padding: 0,
  border: 0,
  overflow: 'hidden',
  background: 'none',
  pointerEvents: 'none',
};
