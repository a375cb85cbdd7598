/*
 * Keeps the two-factor prompt's visibility and shares its value and setter through context.
 */
import { type ReactNode, useState } from 'react';
import { MFAModalContext } from '../open/enableMFAModal.ts';

export function EnableMFAModalProvider({ children }: { children: ReactNode }) {
  const state = useState(false);
  return <MFAModalContext value={state}>{children}</MFAModalContext>;
}
