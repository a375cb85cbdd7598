import type { ReactNode } from 'react';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { FundAccountContext } from './fundAccountModal.ts';

export const FundAccountProvider = ({ children }: { children: ReactNode }) => (
  <FundAccountContext value={useModalState()}>{children}</FundAccountContext>
);
