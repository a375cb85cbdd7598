import { selectHideBalancesMode } from '../../core/settings/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { Balance } from '../../ui/price/Balance.tsx';
import { DenominatedQuantity } from '../../ui/price/DenominatedQuantity.tsx';
import { Quantity } from '../../ui/price/Quantity.tsx';
import { useInvestTabDenominatedCoin } from '../../ui/price/useInvestTabDenominatedCoin.ts';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { CoinRow } from '../../ui/rows/CoinRow.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { selectBalancesByIdThunk } from '../../wallet/wallets/selectors.ts';

/** A coin that is held: how much, and what that is worth in the currency in which values are shown. */
export function CoinRowWithBalance({ symbol }: { symbol: string }) {
  const balance = useAppSelector((state) => selectBalancesByIdThunk(state)(symbol));
  const coin = useTovraCoinBySymbol(symbol);
  const [, denomination] = useInvestTabDenominatedCoin();
  const isHidden = useAppSelector(selectHideBalancesMode);
  const amount = (
    <Balance>
      <Quantity coin={coin} allowCryptoCurrencySigns>
        {balance?.total}
      </Quantity>
    </Balance>
  );
  return (
    <CoinRow
      symbol={symbol}
      subtitle={
        symbol === denomination || isHidden ? (
          amount
        ) : (
          <VLText>
            {amount}
            {' = '}
            <DenominatedQuantity>{balance?.usdValue}</DenominatedQuantity>
          </VLText>
        )
      }
    />
  );
}
