import { selectHideBalancesMode } from '../../core/settings/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { Balance } from '../../ui/price/Balance.tsx';
import { DenominatedQuantity } from '../../ui/price/DenominatedQuantity.tsx';
import { Quantity } from '../../ui/price/Quantity.tsx';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { useTovraUserFiatCoin } from '../../ui/price/useTovraUserFiatCoin.ts';
import { CoinRow } from '../../ui/rows/CoinRow.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { selectBalancesByIdThunk } from '../../wallet/wallets/selectors.ts';

/** A coin that is held: how much, and what that is worth. Of the user's own currency the value says both. */
export function CoinRowWithBalance({ symbol }: { symbol: string }) {
  const balance = useAppSelector((state) => selectBalancesByIdThunk(state)(symbol));
  const coin = useTovraCoinBySymbol(symbol);
  const [, ownCurrency] = useTovraUserFiatCoin();
  const isHidden = useAppSelector(selectHideBalancesMode);
  const value = (
    <Balance>
      <DenominatedQuantity>{balance?.usdValue}</DenominatedQuantity>
    </Balance>
  );
  return (
    <CoinRow
      symbol={symbol}
      subtitle={
        symbol === ownCurrency || isHidden ? (
          value
        ) : (
          <VLText>
            <Balance>
              <Quantity coin={coin} allowCryptoCurrencySigns>
                {balance?.total}
              </Quantity>
            </Balance>
            {' = '}
            {value}
          </VLText>
        )
      }
    />
  );
}
