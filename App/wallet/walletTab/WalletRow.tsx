import { View } from 'react-native';
import { useInvestGate } from '../../account/useInvestGate.ts';
import { selectHideBalancesMode } from '../../core/settings/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectIsUserTovraAuthenticated } from '../../core/tovraUser/selectors.ts';
import { selectMarketByNameThunk } from '../../invest/markets/selectors.ts';
import { AllowedTovraMarketQuoteCurrency } from '../../invest/markets/types.ts';
import { useTovraPriceInUSD } from '../../invest/portfolioValue.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { CompactButton } from '../../ui/buttons/CompactButton.tsx';
import { ExchangeCoinImage } from '../../ui/coins/ExchangeCoinImage.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PRICE_FALLBACK_SYMBOL } from '../../ui/price/currencySign.ts';
import { DenominatedPrice } from '../../ui/price/DenominatedPrice.tsx';
import { DenominationToggle } from '../../ui/price/DenominationToggle.tsx';
import { useInvestTabDenominatedCoin } from '../../ui/price/useInvestTabDenominatedCoin.ts';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { useTovraUserFiatCoin } from '../../ui/price/useTovraUserFiatCoin.ts';
import { AssetRow } from '../../ui/rows/AssetRow.tsx';
import { tabular } from '../../ui/text/textStyles.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { CoinAmount } from '../CoinAmount.tsx';
import { selectBalancesByIdThunk } from '../wallets/selectors.ts';

interface Props {
  coin: string;
  /** Absent for a currency that the user does not hold. */
  total?: number;
  /** Whoever holds the coin comes to its wallet, also where it has a market. */
  navToWallet?: boolean;
  /** Called before the row opens its screen. */
  onPress?: (coin: string) => void;
  /** It stands for the user's own currency, which has nothing worth naming in it. */
  defaultEmptyFiat?: boolean;
}

/** What the user has of one coin. */
export function WalletRow({ coin: symbol, total, navToWallet, onPress, defaultEmptyFiat }: Props) {
  const coin = useTovraCoinBySymbol(symbol);
  const [, ownCurrency] = useTovraUserFiatCoin();
  const market = useAppSelector((state) =>
    selectMarketByNameThunk(state)(`${symbol}/${AllowedTovraMarketQuoteCurrency}`),
  );
  const isHeld = useAppSelector((state) => !!selectBalancesByIdThunk(state)(symbol));
  const isSignedIn = useAppSelector(selectIsUserTovraAuthenticated);
  const value = useTovraPriceInUSD(symbol) * (total ?? Number.NaN);

  const open = () => {
    onPress?.(symbol);
    if (market && symbol !== ownCurrency && !(isHeld && navToWallet))
      mainNav.navigate('Invest Coin Screen', { marketName: market.name });
    else mainNav.navigate('WalletDetails', { assetSymbol: symbol });
  };
  // A price that has not come is drawn as a dash; a coin without a market has none.
  const hasValue = !defaultEmptyFiat && !!total && value !== 0;
  return (
    <AssetRow
      picture={<ExchangeCoinImage coin={coin} />}
      title={coin?.vellarinName || coin?.name}
      subtitle={symbol}
      hasButton={hasValue || (defaultEmptyFiat && isSignedIn)}
      onPress={open}
    >
      {defaultEmptyFiat && isSignedIn ? (
        <DepositButton />
      ) : (
        hasValue && <Worth coin={symbol} total={total} value={value} />
      )}
    </AssetRow>
  );
}

/** Whoever may not deposit yet is led to what is missing: what they sent would lie there. */
function DepositButton() {
  const { t } = useLocale();
  const deposit = useInvestGate(() => mainNav.navigate('DepositStack'));
  return <CompactButton onPress={deposit}>{t('wallet.deposit')}</CompactButton>;
}

function Worth({ coin: symbol, total, value }: { coin: string; total: number; value: number }) {
  const { foreground, text2 } = useThemeColors();
  const coin = useTovraCoinBySymbol(symbol);
  const [, denomination] = useInvestTabDenominatedCoin();
  const isHidden = useAppSelector(selectHideBalancesMode);
  const line = { numberOfLines: 1, adjustsFontSizeToFit: true, style: tabular };
  return (
    <DenominationToggle balance>
      {isHidden ? (
        <VLText textStyle="pBold" color={foreground}>
          {PRICE_FALLBACK_SYMBOL}
        </VLText>
      ) : (
        <View style={{ alignItems: 'flex-end', gap: 2 }}>
          <DenominatedPrice {...line} textStyle="pBold" color={foreground}>
            {value}
          </DenominatedPrice>
          {symbol !== denomination && (
            <CoinAmount {...line} coin={coin} textStyle="small" color={text2}>
              {total}
            </CoinAmount>
          )}
        </View>
      )}
    </DenominationToggle>
  );
}
