import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { PriceDeltaType } from '../../core/settings/constants.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectExchangeCurrencyCoinId, selectPriceThunk } from '../../markets/prices/selectors.ts';
import { getCoinDisplaySymbol } from '../../ui/coins/getCoinDisplaySymbol.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { OldPrice } from '../../ui/price/OldPrice.tsx';
import { PriceDelta } from '../../ui/price/PriceDelta.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { selectPortfolioDefaultFiatCoin } from '../portfolios/selectors.ts';
import { type Transaction, TransactionTypes } from '../portfolios/types.ts';
import { isLong } from '../profitLoss/figures.ts';
import { QuantityText } from '../trackTab/QuantityText.tsx';
import { MODE_TYPES, TAB_TYPES, type TransactionFormParams } from '../transactionForm/types.ts';
import { CollapsibleTransactionRow } from './CollapsibleTransactionRow.tsx';
import { Figure, FigureLine, figureText } from './Figure.tsx';
import { TransactionBody } from './TransactionBody.tsx';
import { TransactionSummary } from './TransactionSummary.tsx';
import { getTradeFigures, readTrade } from './trade.ts';

export interface TransactionRowProps {
  /** The coin from whose side the transaction is told. */
  coinId: string;
  transaction: Transaction;
  /** Of the transaction's coin in its base coin, where it was traded. */
  lastPrice?: number;
  navigation: { navigate: (name: 'Modal_AddTransactionStack', params: TransactionFormParams) => void };
  priceDeltaType: PriceDeltaType;
  onToggleExpand?: (collapsed: boolean) => void;
}

/** A purchase, a sale or a fee. */
export function TransactionRow(props: TransactionRowProps) {
  const { coinId, transaction, navigation, onToggleExpand } = props;
  const { t, tLegacy } = useLocale();
  const { baseCoin, coin, exchange, fee, feeCoin, note, price = 0, quantity } = transaction;
  const { isAboutCoin, isFeeType, isFiatTransaction, orderType } = readTrade(transaction, coinId);
  const isBuy = orderType === TransactionTypes.BUY;
  const via = exchange?.name ? ` ${tLegacy('transaction_via_exchange', { exchangeName: exchange.name })}` : '';

  const renderSummary = (collapsed: boolean) => {
    const word = isFiatTransaction ? (isBuy ? 'deposit' : 'withdrawal') : isBuy ? 'purchase' : 'sale';
    const own = { quantity: Math.abs(quantity), coin };
    const counter = { quantity: Math.abs(quantity) * price, coin: baseCoin };
    const [shown, other] = isAboutCoin ? [own, counter] : [counter, own];
    return (
      <TransactionSummary
        picture={isFeeType ? undefined : isBuy || isFiatTransaction ? 'Buy' : 'Sell'}
        title={`${t(`history.${word}`)}${via}`}
        {...shown}
        dateTransacted={transaction.dateTransacted}
        counterAmount={!isFiatTransaction && <CounterAmount {...other} word={tLegacy(isBuy ? 'paid' : 'received')} />}
        note={collapsed ? note : undefined}
      />
    );
  };
  const renderFeeSummary = (collapsed: boolean) => (
    <TransactionSummary
      picture="Fee"
      title={`${tLegacy('fee')}${via}`}
      quantity={fee ?? 0}
      coin={feeCoin}
      caption={collapsed ? undefined : tLegacy('coinview_holdings_tab_fee_was_paid')}
      dateTransacted={transaction.dateTransacted}
      note={collapsed ? note : undefined}
    />
  );

  const edit = () =>
    navigation.navigate('Modal_AddTransactionStack', {
      coinId,
      currentTab: quantity >= 0 ? TAB_TYPES.BUY : TAB_TYPES.SELL,
      transaction,
      mode: MODE_TYPES.EDIT,
    });

  return (
    <CollapsibleTransactionRow
      renderUnexpandedTransaction={isFeeType ? renderFeeSummary : renderSummary}
      onCollapseToggle={onToggleExpand}
    >
      <TransactionBody note={note} onEdit={edit}>
        {isFeeType && renderSummary(false)}
        {!isFiatTransaction && <TradeFigures {...props} isBuy={isBuy} />}
      </TransactionBody>
    </CollapsibleTransactionRow>
  );
}

interface CounterAmountProps extends Pick<React.ComponentProps<typeof TransactionSummary>, 'quantity' | 'coin'> {
  word: string;
}

function CounterAmount({ word, quantity, coin }: CounterAmountProps) {
  const { text2 } = useThemeColors();
  return (
    <VLText textStyle="xs" color={text2} textAlign="right" numberOfLines={2} style={styles.counter}>
      {`${word} `}
      <QuantityText textStyle="xs" color={text2} quantity={quantity} displayCoin={coin} isFiat={coin?.fiat} />
    </VLText>
  );
}

/** A tap on any amount shows all of them in the portfolio's fiat coin, or again in the coin that was paid with. */
function TradeFigures({ transaction, lastPrice, priceDeltaType, isBuy }: TransactionRowProps & { isBuy: boolean }) {
  const { foreground } = useThemeColors();
  const { baseCoin, coin, feeCoin } = transaction;
  const [displayInFiat, setDisplayInFiat] = useState(false);
  const fiatCoin = useAppSelector(selectPortfolioDefaultFiatCoin);
  const getRate = useAppSelector(selectPriceThunk);
  const exchangeCurrencyCoinId = useAppSelector(selectExchangeCurrencyCoinId);
  const rateOf = (coinId?: string) => getRate({ coinId, baseCoinId: exchangeCurrencyCoinId });
  const figures = getTradeFigures(transaction, {
    lastPrice,
    fiatCoin: displayInFiat ? fiatCoin : undefined,
    fiatRate: rateOf(fiatCoin?.id),
    baseRate: rateOf(baseCoin?.id),
  });
  const total = isBuy ? figures.cost : figures.proceeds;
  const unit = displayInFiat ? fiatCoin : baseCoin;
  const toggle = () => setDisplayInFiat(!displayInFiat);
  const pair = [coin, baseCoin].map(getCoinDisplaySymbol).filter(Boolean).join('/');
  return (
    <>
      <FigureLine>
        <Figure labelKey="coinview_holdings_tab_trading_pair">
          <VLText {...figureText} color={foreground}>
            {pair}
          </VLText>
        </Figure>
        <Figure labelKey="coinview_holdings_tab_price" isRight onPress={toggle}>
          <OldPrice {...figureText} abbreviate={isLong(figures.price)} price={figures.price} displayCoin={unit} />
        </Figure>
      </FigureLine>
      <FigureLine>
        <Figure labelKey="fee" onPress={toggle}>
          <OldPrice
            {...figureText}
            abbreviate={isLong(figures.fee)}
            price={figures.fee}
            displayCoin={displayInFiat ? fiatCoin : (feeCoin ?? baseCoin)}
          />
        </Figure>
        <Figure labelKey={isBuy ? 'cost_fees_included' : 'proceeds_fees_deducted'} isRight onPress={toggle}>
          <OldPrice {...figureText} abbreviate={isLong(total)} price={total} displayCoin={unit} />
        </Figure>
      </FigureLine>
      <FigureLine>
        <Figure labelKey="coinview_holdings_tab_change" onPress={toggle}>
          <PriceDelta
            {...figureText}
            price={figures.currentValue}
            previousPrice={figures.cost || Number.NaN}
            displayCoin={unit}
            priceDeltaType={priceDeltaType}
          />
        </Figure>
        <Figure labelKey="current_value" isRight onPress={toggle}>
          <OldPrice
            {...figureText}
            abbreviate={isLong(figures.currentValue)}
            price={figures.currentValue}
            displayCoin={unit}
          />
        </Figure>
      </FigureLine>
    </>
  );
}

const styles = StyleSheet.create({ counter: { flexShrink: 1 } });
