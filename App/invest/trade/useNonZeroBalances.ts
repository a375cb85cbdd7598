import { DUST_THRESHOLD } from '../../wallet/enums.ts';
import { useInvestWalletsAndCoins } from '../useInvestWalletsAndCoins.ts';

/** What the user holds, remains of rounding apart: the own currency first, then the greatest value. */
export const useNonZeroBalances = () =>
  useInvestWalletsAndCoins().wallets.filter(({ total }) => total > DUST_THRESHOLD);
