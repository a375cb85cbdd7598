import { type CSSProperties, type ReactNode, useEffect, useRef } from 'react';

/** The browser's top layer: nothing beneath can be seen, touched or reached with the keyboard. */
export function TopLayer({ children }: { children: ReactNode }) {
  const dialog = useRef<HTMLDialogElement>(null);
  useEffect(() => {
    const element = dialog.current;
    element?.showModal();
    // Escape closes it all the same when it is pressed twice.
    const reopen = () => element?.isConnected && element.showModal();
    element?.addEventListener('close', reopen);
    return () => element?.removeEventListener('close', reopen);
  }, []);
  return (
    <dialog ref={dialog} onCancel={(event) => event.preventDefault()} style={style}>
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
