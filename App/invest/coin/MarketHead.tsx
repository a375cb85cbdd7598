/*
 * Stacks what stands above the news of a market: price and change, transfers for a currency, the
 * chart with its time frames, a disclaimer for stock products and the coin's facts. Parts that
 * need the market or the coin are left out until those arrive, while the price and chart are there
 * from the start. The chart reads its own candles by the market's name, whereas the price is
 * compared with the candles passed in. The deposit button chooses between asking for more
 * information and the gated way to a deposit.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { selectMustVerify } from '../../account/readiness.ts';
import { useInvestGate } from '../../account/useInvestGate.ts';
import { useNavToDeposit } from '../../account/useNavToDeposit.ts';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { INVEST_COIN_SCREEN } from '../../core/analytics/events.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { GhostButton } from '../../ui/buttons/GhostButton.tsx';
import { TimeFrameSelector } from '../../ui/controls/TimeFrameSelector.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { Delta } from '../../ui/price/Delta.tsx';
import { DeltaToggle } from '../../ui/price/DeltaToggle.tsx';
import { DenominatedPrice } from '../../ui/price/DenominatedPrice.tsx';
import { DenominationToggle } from '../../ui/price/DenominationToggle.tsx';
import { Percentage } from '../../ui/price/Percentage.tsx';
import { tabular, tabularLarge } from '../../ui/text/textStyles.ts';
import { light } from '../../ui/theme/palettes.ts';
import { isSmall } from '../../ui/theme/screen.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { DUST_THRESHOLD } from '../../wallet/enums.ts';
import { selectBalancesMap } from '../../wallet/wallets/selectors.ts';
import type { TovraCoin } from '../coins/types.ts';
import { TokenizedEquitiesPreIPO } from '../enums.ts';
import { type MarketCandle, TimeFrames, type TovraMarket } from '../markets/types.ts';
import { selectMayHoldMoney } from '../portfolioValue.ts';
import { CoinInformation } from './CoinInformation.tsx';
import { getChange } from './candles.ts';
import { MarketChart } from './MarketChart.tsx';
import { PreIPOContractDisclaimer, TokenizedStockDisclaimer } from './StockDisclaimers.tsx';
import { useOnWithdrawPress } from './useOnWithdrawPress.ts';
import { useTimeFrame } from './useTimeFrame.ts';

/**
 * Takes on the chart's own props, which are collected as a rest object and handed to it unchanged.
 * A prop added to MarketChart is thus accepted here as well.
 */
interface Props extends ComponentProps<typeof MarketChart> {
  /** Absent until it has come. */
  market?: TovraMarket;
  coin?: TovraCoin;
  /**
   * Used for the change in price and not for the chart. They must be in the same currency as the
   * market's price, because conversion happens when the results are shown.
   */
  candles: readonly MarketCandle[];
  askForInfo: () => void;
}

/** Everything about a market, down to the coin's news. */
export function MarketHead({ market, coin, candles, askForInfo, ...chart }: Props) {
  // The screen and the chart call this hook too instead of receiving the choice as a prop. At most
  // one disclaimer follows below: a contract listed as pre-IPO is tested first, and by own key, so
  // that a name inherited from Object.prototype can't match.
  const [timeFrame, setTimeFrame] = useTimeFrame();
  return (
    <>
      <MarketPrice price={market?.price} candles={candles} />
      {coin?.fiat && <Transfers coin={coin} askForInfo={askForInfo} />}
      <View style={styles.chart}>
        <MarketChart {...chart} />
      </View>
      <TimeFrameSelector
        timeframes={TimeFrames}
        selectedTimeFrame={timeFrame}
        setSelectedTimeFrame={setTimeFrame}
        containerStyle={styles.timeFrames}
      />
      {market && Object.hasOwn(TokenizedEquitiesPreIPO, market.baseCurrency) ? (
        <PreIPOContractDisclaimer assetSymbol={market.baseCurrency} />
      ) : (
        coin?.tokenizedEquity && <TokenizedStockDisclaimer />
      )}
      {market && (
        <CoinInformation
          assetSymbol={market.baseCurrency}
          quoteCurrency={market.quoteCurrency}
          quoteVolume24h={market.quoteVolume24h}
          style={styles.information}
        />
      )}
    </>
  );
}

function MarketPrice({ price, candles }: { price?: number; candles: readonly MarketCandle[] }) {
  const { foreground, text2, theme } = useThemeColors();
  // Without a price or candles both results are undefined. A price of 150 against a close of 100
  // gives a change of 50 and a ratio of 0.5; the ratio also sets the direction, as it has the same
  // sign in whatever currency is shown.
  const { change, ratio } = getChange(price, candles);
  return (
    <View style={styles.price}>
      <DenominationToggle>
        <DenominatedPrice textStyle="H3" color={foreground} textAlign="center" style={tabularLarge}>
          {price}
        </DenominatedPrice>
      </DenominationToggle>
      <DeltaToggle>
        {/* Green is weak on white. */}
        <Delta
          textStyle={theme === light ? 'pBold' : 'p'}
          color={text2}
          textAlign="center"
          direction={ratio}
          style={tabular}
        >
          <Percentage>{ratio}</Percentage>
          <DenominatedPrice>{change}</DenominatedPrice>
        </Delta>
      </DeltaToggle>
    </View>
  );
}

/** A currency is moved in and out rather than traded. */
function Transfers({ coin: { id }, askForInfo }: { coin: TovraCoin; askForInfo: () => void }) {
  const { foreground } = useThemeColors();
  const { getState } = useAppStore();
  const { t } = useLocale();
  // Compares the total, including what isn't free, and counts a missing balance as 0. The selector
  // returns a boolean, so a changing balance redraws this part only when it crosses the threshold.
  const isHeld = useAppSelector((state) => (selectBalancesMap(state)[id]?.total ?? 0) >= DUST_THRESHOLD);
  // Hooks can't be called from a press handler, so the gated function is made here and called in
  // deposit.
  const openDeposits = useInvestGate(useNavToDeposit({ assetSymbol: id }));
  const withdraw = useOnWithdrawPress(id);

  // The tap is logged before the choice is made, so it counts whichever way the user is sent.
  const deposit = () => {
    AnalyticsLegacy.logEvent('Deposit Tapped', {
      Source: INVEST_COIN_SCREEN,
      Label: 'Deposit',
      'Currency Symbol': id,
    });
    // Read at the moment of the press, which gives the current state without redrawing the buttons
    // when it changes.
    const state = getState();
    // Both must hold to ask for information. A user who must verify but may not hold money goes on
    // to the invest gate, like one who needn't verify.
    if (selectMustVerify(state) && selectMayHoldMoney(state)) askForInfo();
    else openDeposits();
  };
  return (
    <View style={styles.transfers}>
      <GhostButton textStyle={{ color: foreground }} onPress={deposit}>
        {t('wallet.deposit')}
      </GhostButton>
      {isHeld && (
        <GhostButton textStyle={{ color: foreground }} onPress={withdraw}>
          {t('wallet.withdraw')}
        </GhostButton>
      )}
    </View>
  );
}

/**
 * The chart needs a set height because its line, skeleton and empty notice all stretch to fill
 * their parent, and a scrolling list gives them none to fill. It also keeps the rows below in
 * place when one gives way to another. The size is chosen once, when the module loads.
 */
const styles = StyleSheet.create({
  price: { alignItems: 'center' },
  transfers: { flexDirection: 'row', gap: space[12], marginTop: space[16], paddingHorizontal: edge.coin },
  chart: { height: isSmall() ? 253 : 380 },
  timeFrames: { paddingVertical: space[24] },
  information: { marginHorizontal: edge.coin },
});
