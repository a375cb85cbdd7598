/*
 * Draws one asset by its symbol and, where a price makes sense, its value with a toggle for the
 * denomination. Coin, price and market are all looked up from the symbol, so the caller passes no
 * figures. On press the listener runs first; then the row opens either the coin's market or its
 * wallet.
 */
import { useAppSelector } from '../../core/store/hooks.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { ExchangeCoinImage } from '../../ui/coins/ExchangeCoinImage.tsx';
import { Balance } from '../../ui/price/Balance.tsx';
import { DenominatedPrice } from '../../ui/price/DenominatedPrice.tsx';
import { DenominationToggle } from '../../ui/price/DenominationToggle.tsx';
import { useInvestTabDenominatedCoin } from '../../ui/price/useInvestTabDenominatedCoin.ts';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { useTovraUserFiatCoin } from '../../ui/price/useTovraUserFiatCoin.ts';
import { AssetRow } from '../../ui/rows/AssetRow.tsx';
import { tabular } from '../../ui/text/textStyles.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { selectMarketsMap } from '../markets/selectors.ts';
import { AllowedTovraMarketQuoteCurrency } from '../markets/types.ts';
import { useTovraPriceInUSD } from '../portfolioValue.ts';

interface Props {
  coin: string;
  /** Called before the row opens its screen. */
  onPress?: (coin: string) => void;
}

/** An asset that is held, or a currency that can be deposited. */
export function InvestWalletRow({ coin: symbol, onPress }: Props) {
  const { foreground } = useThemeColors();
  const coin = useTovraCoinBySymbol(symbol);
  const price = useTovraPriceInUSD(symbol);
  const [, ownCurrency] = useTovraUserFiatCoin();
  const [, denomination] = useInvestTabDenominatedCoin();
  // Markets are keyed by base and quote. If the quote constant were 'USD', the symbol 'BTC' would
  // look up 'BTC/USD'. Selecting the name alone spares the row a redraw when other fields of that
  // market change.
  const marketName = useAppSelector(
    (state) => selectMarketsMap(state)[`${symbol}/${AllowedTovraMarketQuoteCurrency}`]?.name,
  );
  const open = () => {
    onPress?.(symbol);
    // The user's own currency opens its wallet even if a market for it exists, and so does any
    // asset without a market.
    if (marketName && symbol !== ownCurrency) mainNav.navigate('Invest Coin Screen', { marketName });
    else mainNav.navigate('WalletDetails', { assetSymbol: symbol });
  };
  // A price of exactly 0 is not shown, nor is that of the denomination itself, which would merely
  // be stated in its own terms. The same flag tells the row about the inner button, so `hasButton`
  // and the toggle appear together.
  const hasPrice = price !== 0 && symbol !== denomination;
  return (
    <AssetRow
      picture={<ExchangeCoinImage coin={coin} />}
      title={coin?.name}
      subtitle={symbol}
      hasButton={hasPrice}
      onPress={open}
    >
      {hasPrice && (
        <DenominationToggle balance>
          <Balance textStyle="pBold" color={foreground} numberOfLines={1} adjustsFontSizeToFit style={tabular}>
            <DenominatedPrice>{price}</DenominatedPrice>
          </Balance>
        </DenominationToggle>
      )}
    </AssetRow>
  );
}
