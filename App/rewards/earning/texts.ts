import { useAppSelector } from '../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraRegion } from '../../core/tovraUser/selectors.ts';

const yieldKeys = {
  accrued: 'yield.accruedAndPaidHourly',
  available: 'yield.fundsAreAvailableWhileEarning',
  providedBy: 'yield.servicesProvidedByTovra',
  start: 'yield.startEarning',
  isEarning: 'yield.youAreNowEarningOnYourFunds',
  deposit: 'yield.depositToStartEarning',
};
const stakingKeys: typeof yieldKeys = {
  accrued: 'yield.stakingRewardsAccruedHourly',
  available: 'yield.fundsAreAvailableWhileStaking',
  providedBy: 'yield.servicesProvidedByTovraUS',
  start: 'yield.startStaking',
  isEarning: 'yield.youAreNowStakingYourFunds',
  deposit: 'yield.depositToStartStaking',
};

/** In the United States earning is called staking. */
export const useEarningTexts = () =>
  useAppSelector(selectTovraRegion) === TOVRA_REGIONS.TOVRA_US ? stakingKeys : yieldKeys;
