import type { ReactNode } from 'react';
import { ReferralLinkContext, useGetReferralLink } from './referralLink.ts';

/** Mounted once, by the root. */
export const ReferralLinkProvider = ({ children }: { children: ReactNode }) => (
  <ReferralLinkContext value={useGetReferralLink()}>{children}</ReferralLinkContext>
);
