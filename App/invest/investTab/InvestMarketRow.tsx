/*
 * Draws one market as a pressable row with its coin, its price and its change over a day, and
 * opens the matching screen on press. The market's fields come in as props, while the picture and
 * title come from the coin looked up by the base currency. Pressing first tells the optional
 * listener and then navigates.
 */
import { mainNav } from '../../shell/open/mainNav.ts';
import { ExchangeCoinImage } from '../../ui/coins/ExchangeCoinImage.tsx';
import { Delta } from '../../ui/price/Delta.tsx';
import { DenominatedPrice } from '../../ui/price/DenominatedPrice.tsx';
import { Percentage } from '../../ui/price/Percentage.tsx';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { AssetRow } from '../../ui/rows/AssetRow.tsx';
import { tabular } from '../../ui/text/textStyles.ts';
import { light } from '../../ui/theme/palettes.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import type { TovraMarket } from '../markets/types.ts';

/**
 * The names match those of a market, so a caller can spread a whole one into the row.
 */
interface Props extends Pick<TovraMarket, 'baseCurrency' | 'name' | 'price' | 'change24h' | 'difference24h'> {
  /** Called before the coin opens. */
  onPress?: (coin: string) => void;
}

/** What can be bought, for how much, and how that has changed within a day. */
export function InvestMarketRow({ baseCurrency, name, price, change24h, difference24h, onPress }: Props) {
  const { foreground, theme } = useThemeColors();
  // The lookup may find nothing. The title is then left out, while the symbol still stands below
  // it.
  const coin = useTovraCoinBySymbol(baseCurrency);
  // The two screens are addressed differently: the wallet by its symbol, the coin screen by the
  // market's `name`.
  const open = () => {
    // The listener gets the base currency, not the market name, and runs before the screen
    // changes.
    onPress?.(baseCurrency);
    // Dollars have no price of their own to look at.
    if (baseCurrency === 'USD') mainNav.navigate('WalletDetails', { assetSymbol: 'USD' });
    else mainNav.navigate('Invest Coin Screen', { marketName: name });
  };
  return (
    <AssetRow picture={<ExchangeCoinImage coin={coin} />} title={coin?.name} subtitle={baseCurrency} onPress={open}>
      <DenominatedPrice textStyle="pBold" color={foreground} adjustsFontSizeToFit style={tabular}>
        {price}
      </DenominatedPrice>
      {/* Green is weak on white. */}
      <Delta
        textStyle={theme === light ? 'smallBold' : 'small'}
        color={foreground}
        direction={change24h}
        style={tabular}
      >
        <Percentage>{change24h}</Percentage>
        <DenominatedPrice>{difference24h}</DenominatedPrice>
      </Delta>
    </AssetRow>
  );
}
