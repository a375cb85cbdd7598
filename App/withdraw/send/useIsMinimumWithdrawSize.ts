import { useAppSelector } from '../../core/store/hooks.ts';
import { selectPriceInUSDBySymbolThunk } from '../../wallet/prices/selectors.ts';
import { checkMinimum } from './amounts.ts';

/** [whether the amount is worth sending, the least in units of the asset]. */
export const useIsMinimumWithdrawSize = (assetSymbol: string, amount: number): [boolean, number] =>
  checkMinimum(
    assetSymbol,
    amount,
    useAppSelector((state) => selectPriceInUSDBySymbolThunk(state)(assetSymbol)),
  );
