/*
 * Shows one asset of the wallet: its value and amount, the yield card, its history and the buttons
 * for what can be done with it. The symbol comes from the route in whatever case it was written
 * and gives way to the coin's own id once the coin is known; selectors, children and requests then
 * work with that id. `useAssetData` refreshes the figures whenever the page gains focus. The modal
 * for missing information is held here, but opened from `WalletActionButtons`.
 */
import { type RouteProp, useFocusEffect, useRoute } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { unasked } from '../../core/requests/exchange.ts';
import { selectSignedInExchangeSession } from '../../core/sessions/sessions.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { AdditionalInfoRequiredModal } from '../../invest/AdditionalInfoRequiredModal.tsx';
import { selectTovraCoinInAnyCase } from '../../invest/coins/selectors.ts';
import { getMarketSummary } from '../../invest/markets/actions.ts';
import { selectMarketByNameThunk } from '../../invest/markets/selectors.ts';
import { AllowedTovraMarketQuoteCurrency } from '../../invest/markets/types.ts';
import { useTovraPriceInUSD } from '../../invest/portfolioValue.ts';
import { YieldCard } from '../../rewards/earning/YieldCard.tsx';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { Balance } from '../../ui/price/Balance.tsx';
import { DenominatedPrice } from '../../ui/price/DenominatedPrice.tsx';
import { DenominationToggle } from '../../ui/price/DenominationToggle.tsx';
import { useTovraUserFiatCoin } from '../../ui/price/useTovraUserFiatCoin.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { tabularLarge } from '../../ui/text/textStyles.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { Portal } from '../../ui/utils/Portal.tsx';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { CoinAmount } from '../CoinAmount.tsx';
import { TovraDepositSupportedFiats, TovraWithdrawSupportedFiats } from '../enums.ts';
import { WalletHistoryList } from '../history/WalletHistoryList.tsx';
import { WhyNegative } from '../WhyNegative.tsx';
import { getBalances, getWithdrawalLimits } from '../wallets/actions.ts';
import { selectTotalOf } from '../wallets/selectors.ts';
import { BuySellButtons } from './BuySellButtons.tsx';
import { WalletActionButtons } from './WalletActionButtons.tsx';

/** The exchange takes it, but cannot pay it out yet. */
const canOnlyComeIn = (currency: string) =>
  Object.hasOwn(TovraDepositSupportedFiats, currency) && !Object.hasOwn(TovraWithdrawSupportedFiats, currency);

/** What the user has of one asset, what can be done with it, and what has been done. */
export function WalletDetails() {
  // The route may come without parameters; the name is then empty and, as long as no coin matches
  // it, stays so.
  const { assetSymbol: named = '' } = useRoute<RouteProp<RootRoutes, 'WalletDetails'>>().params ?? {};
  const { foreground, text2 } = useThemeColors();
  const { t } = useLocale();
  const coin = useAppSelector((state) => selectTovraCoinInAnyCase(state, named));
  // With "btc" in the route this is "btc" until the coins are loaded and "BTC" afterwards. The
  // history list has it as its `key`, so it starts afresh at that change instead of keeping
  // entries for the old spelling.
  const assetSymbol = coin?.id ?? named;
  const [, ownCurrency] = useTovraUserFiatCoin();
  const total = useAppSelector((state) => selectTotalOf(state, assetSymbol));
  // An unknown total makes the value NaN. With 0 in its place, a balance that has not come yet
  // would look like an empty one.
  const value = useTovraPriceInUSD(assetSymbol) * (total ?? Number.NaN);
  const [isInfoShown, showInfo, hideInfo] = useModalState();
  useAssetData(assetSymbol);

  // Holds for a known currency that is not the user's own: with USD as the own one, EUR gets the
  // buttons to buy and sell, while USD and BTC do not.
  const isForeignCurrency = !!coin?.fiat && coin.id !== ownCurrency;
  // Going by the two lists in enums.ts, this is true for GHS alone. Tokenized equity has no action
  // buttons whatever the value here.
  const hideWithdrawButton = !!coin?.fiat && canOnlyComeIn(coin.id);
  // Shared by both figures, so that a long amount shrinks to fit its one line rather than
  // wrapping.
  const fits = { numberOfLines: 1, adjustsFontSizeToFit: true };
  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader title={coin?.name} />
      <WalletHistoryList key={assetSymbol} assetSymbol={assetSymbol}>
        <View style={styles.head}>
          <View style={styles.figures}>
            <DenominationToggle balance style={styles.figure}>
              <Balance {...fits} textStyle="H3" color={foreground} style={tabularLarge}>
                <DenominatedPrice>{value}</DenominatedPrice>
                <VLText>{t('hidden')}</VLText>
              </Balance>
            </DenominationToggle>
            <Balance {...fits} textStyle="p" color={text2}>
              <CoinAmount coin={coin} alwaysPreferSymbol>
                {total}
              </CoinAmount>
            </Balance>
            {(total ?? 0) < 0 && <WhyNegative />}
          </View>
          <YieldCard assetSymbol={assetSymbol} />
          {isForeignCurrency && <BuySellButtons assetSymbol={assetSymbol} />}
        </View>
      </WalletHistoryList>
      {!coin?.tokenizedEquity && (
        <WalletActionButtons
          symbol={assetSymbol}
          hideWithdrawButton={hideWithdrawButton}
          showAdditionalInfo={showInfo}
        />
      )}
      <Portal>
        <AdditionalInfoRequiredModal additionalInfoVisible={isInfoShown} hideAdditionalInfo={hideInfo} />
      </Portal>
    </SafeAreaScreen>
  );
}

/** Loads what the page shows beside its history. */
function useAssetData(assetSymbol: string) {
  const dispatch = useAppDispatch();
  const session = useAppSelector(selectSignedInExchangeSession);
  // Selects the name and not the whole market, since the effect below depends on it: a string is
  // compared by its value, so a market record that is merely replaced does not load everything
  // again. Undefined as long as no such market is known.
  const market = useAppSelector(
    (state) => selectMarketByNameThunk(state)(`${assetSymbol}/${AllowedTovraMarketQuoteCurrency}`)?.name,
  );
  // Runs on focus, and again while focused when the session or the market changes. Without
  // `useCallback` every render would pass a new function and send the requests once more.
  useFocusEffect(
    useCallback(() => {
      // Without a session there is nobody whose balances and limits could be asked for; the market
      // summary waits for one too.
      if (session === null) return;
      dispatch(unasked(getBalances()));
      dispatch(unasked(getWithdrawalLimits()));
      // Skipped until the market is known. When its name arrives later, the effect runs anew, and
      // the balances and limits are then requested a second time.
      if (market) dispatch(unasked(getMarketSummary(market)));
    }, [dispatch, session, market]),
  );
}

const styles = StyleSheet.create({
  head: { gap: space[16] },
  figures: { gap: 2, paddingHorizontal: edge.text },
  figure: { alignSelf: 'flex-start', maxWidth: '100%' },
});
