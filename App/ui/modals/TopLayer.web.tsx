import { type CSSProperties, type SyntheticEvent, useEffect, useRef } from 'react';
import type { TopLayerProps } from './TopLayer';

/** The browser's top layer: nothing beneath can be seen, touched or reached with the keyboard. */
export function TopLayer({ children, onBack }: TopLayerProps) {
  const dialog = useRef<HTMLDialogElement>(null);
  useEffect(() => {
    const element = dialog.current;
    element?.showModal();
    // Escape closes it all the same when it is pressed twice.
    const reopen = () => element?.isConnected && element.showModal();
    element?.addEventListener('close', reopen);
    return () => element?.removeEventListener('close', reopen);
  }, []);
  const cancel = (event: SyntheticEvent) => {
    event.preventDefault();
    onBack?.();
  };
  return (
    <dialog ref={dialog} onCancel={cancel} style={style}>
      {children}
    </dialog>
  );
}

const style: CSSProperties = {
  width: '100vw',
  height: '100dvh',
  maxWidth: 'none',
  maxHeight: 'none',
  display: 'flex',
  flexDirection: 'column',
  padding: 0,
  border: 0,
  outline: 'none',
  background: 'transparent',
};
