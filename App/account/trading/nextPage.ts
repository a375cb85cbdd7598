import { selectFirstOpenReferralCode, selectLocalReferralCode } from '../../core/onboarding/selectors.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { KYCApplicationStatus, KYCLevel, TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraUser } from '../../core/tovraUser/selectors.ts';
import type { TradingForm, TradingPages } from './pages.ts';

type Page = keyof TradingPages | null;

/** Where somebody goes on who may trade: null once nothing is left to do. */
export function selectPageAfterCode(state: RootState, region: TOVRA_REGIONS): Page {
  const { kycLevel = KYCLevel.ZERO, kycApplicationStatus } = selectTovraUser(state) ?? {};
  if (kycLevel > KYCLevel.ZERO || kycApplicationStatus === KYCApplicationStatus.SUBMITTED) return null;
  return region === TOVRA_REGIONS.TOVRA_US ? 'KycStack' : 'IntlKycStack';
}

export const selectPageOnceEnabled = (state: RootState, { attribution, region }: TradingForm): Page =>
  attribution === 'referral' || selectFirstOpenReferralCode(state) || selectLocalReferralCode(state)
    ? 'ReferralCodeForm'
    : selectPageAfterCode(state, region);
