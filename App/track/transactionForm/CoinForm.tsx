/*
 * Shows the form for one coin, with tabs to buy, sell and transfer, or the transfer alone when the
 * coin is a fiat currency. The trade lives in the state here rather than in the tabs, so buying
 * and selling edit the same values. Changes come back through callbacks, are merged into that
 * state and flow down again as props. Fields reach the bar above the keyboard through a context,
 * whose content is held here too because the bar sits outside the tabs.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TabView } from 'react-native-tab-view';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { useKeyboardVisible } from '../../device/keyboard';
import { getCoinById } from '../../markets/coins/actions.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { pagerStyle } from '../../ui/tabs/pager.ts';
import { VLTabBar } from '../../ui/tabs/VLTabBar.tsx';
import { windowDimensions } from '../../ui/theme/screen.ts';
import { useDismiss } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { withRouteParamsAsProps } from '../../ui/utils/withRouteParamsAsProps.tsx';
import { selectPortfolioDefaultFiatCoinId } from '../portfolios/selectors.ts';
import { KeyboardAccessoryBar } from '../transactionInputs/KeyboardAccessoryBar.tsx';
import { KeyboardAccessoryContext } from '../transactionInputs/KeyboardAccessoryContext.ts';
import { useVLCoin } from '../transactionInputs/useVLCoin.ts';
import { bottomBarHeight } from './layout.ts';
import { TransactionForm } from './TransactionForm.tsx';
import { TransferForm } from './TransferForm.tsx';
import { changeExchange, getInitialTrade, type TradeForm } from './trade.ts';
import { TAB_TYPES, type TransactionFormParams } from './types.ts';
import { useMarketPrice } from './useMarketPrice.ts';
import { useTransactionRequests } from './useTransactionRequests.ts';

/**
 * The position in this list is the value of tab, so the order must agree with TAB_TYPES:
 * renderTrade compares the two to tell which tab is active. The keys must also match those of
 * scenes.
 */
const tabs = [
  { key: 'buyTx', titleKey: 'buy' },
  { key: 'sellTx', titleKey: 'sell' },
  { key: 'transfer', titleKey: 'transfer' },
];

function Form(params: TransactionFormParams) {
  const { currentTab = TAB_TYPES.BUY, fromCoinSearchModal = false, transaction } = params;
  const locale = useLocale();
  const dispatch = useAppDispatch();
  const isKeyboardUp = useKeyboardVisible();
  const defaultFiatCoinId = useAppSelector(selectPortfolioDefaultFiatCoinId);
  const coinId = transaction?.coin.id ?? params.coinId;
  // The stored coin wins over the copy inside the transaction, which serves until the store has
  // one.
  const coin = useVLCoin(coinId) ?? transaction?.coin;
  // A boolean, so that the effect below doesn't run again whenever the coin object is replaced. If
  // the request brings no coin, the value stays true and the effect doesn't repeat it for the same
  // id.
  const isCoinMissing = coin === undefined;
  useEffect(() => {
    if (isCoinMissing) void dispatch(getCoinById({ coinId }));
  }, [dispatch, coinId, isCoinMissing]);

  const [tab, setTab] = useState<number>(currentTab);
  // Worked out once, on the first render. Later changes to the params or the default currency
  // don't overwrite what the user has entered.
  const [trade, setTrade] = useState(() => getInitialTrade(params, defaultFiatCoinId, locale));
  // An existing transaction keeps its pair until an exchange is set; this flag ends that, and
  // nothing here turns it back.
  const [hasPickedExchange, setHasPickedExchange] = useState(false);
  const [accessory, setAccessory] = useState<ReactNode>();
  // The second argument is true while the trade has no price of its own and the coin isn't known
  // to be fiat; a coin that is still loading counts as not fiat.
  const marketPrice = useMarketPrice({ ...trade, coinId }, trade.price === undefined && !coin?.fiat);

  const dismiss = useDismiss();
  const leaveForm = useLeaveScreen();
  const requests = useTransactionRequests({ coinId, transactionId: transaction?.id });

  // Merges into the latest held trade, not the one of this render, so two changes made in a row
  // both survive.
  const change = (changes: Partial<TradeForm>) => setTrade((held) => ({ ...held, ...changes }));
  // With isByItself the exchange id alone is replaced. Otherwise changeExchange also decides, from
  // the held trade and the default currency, what else has to change with it.
  const changeExchangeId = (exchangeId: string, isByItself = false) => {
    setHasPickedExchange(true);
    setTrade((held) => ({
      ...held,
      ...(isByItself ? { exchangeId } : changeExchange(held, exchangeId, defaultFiatCoinId)),
    }));
  };

  const renderTrade = (own: typeof TAB_TYPES.BUY | typeof TAB_TYPES.SELL) => (
    <TransactionForm
      currentTab={own}
      isActive={tab === own}
      coinId={coinId}
      trade={trade}
      marketPrice={marketPrice}
      transaction={transaction}
      requests={requests}
      isPairKept={transaction !== undefined && !hasPickedExchange}
      onChange={change}
      onChangeExchangeId={changeExchangeId}
    />
  );
  // Used both as a tab and as the whole page of a fiat coin. Of the trade it shares the fee coin
  // alone, so a fee coin chosen here also holds for buying and selling.
  const transfer = (
    <TransferForm
      coinId={coinId}
      feeCoinId={trade.feeCoinId}
      onChangeFeeCoin={(feeCoinId) => change({ feeCoinId })}
      transaction={transaction}
      requests={requests}
      // The search for a coin stays, for whoever moves several. A stack that opens on the form ends with it.
      leave={fromCoinSearchModal ? leaveForm : () => dismiss?.()}
    />
  );
  // Looked up by route key; a key without an entry renders nothing.
  const scenes: Record<string, () => ReactNode> = {
    buyTx: () => renderTrade(TAB_TYPES.BUY),
    sellTx: () => renderTrade(TAB_TYPES.SELL),
    transfer: () => transfer,
  };

  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader
        title={coin?.name}
        showBackArrow={fromCoinSearchModal}
        showDismiss={!fromCoinSearchModal && !isKeyboardUp}
      />
      <KeyboardAccessoryContext
        value={{ component: accessory, update: setAccessory, feeCoinId: trade.feeCoinId, priceMode: trade.priceMode }}
      >
        {coin?.fiat ? (
          <View style={styles.page}>{transfer}</View>
        ) : (
          <TabView
            style={pagerStyle}
            lazy
            keyboardDismissMode="none"
            initialLayout={{ width: windowDimensions.width }}
            navigationState={{
              index: tab,
              routes: tabs.map((one) => ({ ...one, title: locale.tLegacy(one.titleKey) })),
            }}
            onIndexChange={setTab}
            renderScene={({ route }) => scenes[route.key]?.()}
            renderTabBar={(props) => <VLTabBar {...props} style={styles.tabs} />}
          />
        )}
        <KeyboardAccessoryBar buttonsHeight={bottomBarHeight} />
      </KeyboardAccessoryContext>
    </SafeAreaScreen>
  );
}

/** Enters, changes or deletes a transaction of one coin. */
export const CoinForm = withRouteParamsAsProps(Form);

const styles = StyleSheet.create({ page: { flex: 1 }, tabs: { marginHorizontal: 20 } });
