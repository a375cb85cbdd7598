/*
 * Keeps the open or closed state of the card page for everything beneath it; outside, `show` and
 * `hide` do nothing.
 */
import type { ReactNode } from 'react';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { RuvizUzededaveDivovContext } from './cardMarketing.ts';

export const RuvizUzededaveDivovProvider = ({ children }: { children: ReactNode }) => (
  <RuvizUzededaveDivovContext value={useModalState()}>{children}</RuvizUzededaveDivovContext>
);
