import { useAppSelector } from '../../core/store/hooks.ts';
import { Icon } from '../../ui/icons/Icon.tsx';
import { Quantity } from '../../ui/price/Quantity.tsx';
import { TovraPrice } from '../../ui/price/TovraPrice.tsx';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { useTovraUserFiatCoin } from '../../ui/price/useTovraUserFiatCoin.ts';
import { CoinRow } from '../../ui/rows/CoinRow.tsx';
import { FramedRow } from '../../ui/rows/FramedRow.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { selectUserFiatPriceInUSD } from '../../wallet/prices/selectors.ts';
import type { CircleAchAccountRecord, WalletBalance } from '../../wallet/wallets/records.ts';

/** A linked bank account that can pay. */
export function AchAccountRow({ account: { data, name } }: { account: CircleAchAccountRecord }) {
  const { text3 } = useThemeColors();
  return (
    <FramedRow
      picture={<Icon name="Bank" size={24} color={text3} />}
      title={data?.institutionName ?? name}
      subtitle={data?.mask && `***${data.mask}`}
    />
  );
}

/** A balance that can pay, and its value in the user's own currency. */
export function BalanceSourceRow({ balance: { coin, total, usdValue } }: { balance: WalletBalance }) {
  const [ownCoin, ownCurrency] = useTovraUserFiatCoin();
  const ownPrice = useAppSelector(selectUserFiatPriceInUSD);
  const record = useTovraCoinBySymbol(coin);
  const value = <TovraPrice quoteAsset={ownCoin} price={(usdValue || 0) / ownPrice} />;
  return (
    <CoinRow
      symbol={coin}
      subtitle={
        coin === ownCurrency ? (
          value
        ) : (
          <VLText>
            <Quantity coin={record} alwaysPreferSymbol>
              {total}
            </Quantity>
            {' = '}
            {value}
          </VLText>
        )
      }
    />
  );
}
