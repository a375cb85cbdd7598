import { useState } from 'react';

/** Of a modal, sheet or picker. Both operations stay the same functions. */
export function useModalState(initial = false) {
  const [visible, setVisible] = useState(initial);
  const [{ show, hide }] = useState(() => ({ show: () => setVisible(true), hide: () => setVisible(false) }));
  return [visible, show, hide] as const;
}
