import { useNavigation } from '@react-navigation/native';
import { useRemoteConfigValue } from '../../core/remoteConfig/useRemoteConfigValue.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { selectThunkGetExchangeById } from '../../markets/exchanges/selectors.ts';
import { getCoinDisplaySymbol } from '../../ui/coins/getCoinDisplaySymbol.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { useDismiss } from '../../ui/utils/DismissContext.ts';
import { selectPositionQuantityByCoinIdThunk } from '../coinWatches/selectors.ts';
import { selectPortfolioDefaultFiatCoinId } from '../portfolios/selectors.ts';
import type { Transaction } from '../portfolios/types.ts';
import { AutoImportBanner } from '../transactionInputs/AutoImportBanner.tsx';
import { BaseSelector } from '../transactionInputs/BaseSelector.tsx';
import { DeductFromBaseSwitchRow } from '../transactionInputs/DeductFromBaseSwitchRow.tsx';
import { ExchangeSelector } from '../transactionInputs/ExchangeSelector.tsx';
import { SelectPrice } from '../transactionInputs/SelectPrice.tsx';
import { useVLCoin } from '../transactionInputs/useVLCoin.ts';
import { BaseCoinSelector } from './BaseCoinSelector.tsx';
import { FormButtons } from './FormButtons.tsx';
import { FormPage } from './FormPage.tsx';
import { SelectFee } from './SelectFee.tsx';
import { SelectQuantity } from './SelectQuantity.tsx';
import { SelectRow } from './SelectRow.tsx';
import { getSellAllText, getShownPrice, getTradeFields, isTradeValid, type TradeForm } from './trade.ts';
import { TAB_TYPES } from './types.ts';
import type { TransactionRequests } from './useTransactionRequests.ts';

interface Props {
  currentTab: typeof TAB_TYPES.BUY | typeof TAB_TYPES.SELL;
  /** Both tabs show the same trade. Only the one in front looks after its exchange and pair. */
  isActive: boolean;
  coinId: string;
  trade: TradeForm;
  marketPrice: number | undefined;
  transaction?: Transaction;
  requests: TransactionRequests;
  /** A pair that was stored, or taken over, is kept until the user picks an exchange. */
  isPairKept: boolean;
  onChange: (changes: Partial<TradeForm>) => void;
  onChangeExchangeId: (exchangeId: string, isByItself?: boolean) => void;
}

export function TransactionForm({
  currentTab,
  isActive,
  coinId,
  trade,
  marketPrice,
  transaction,
  requests,
  isPairKept,
  onChange,
  onChangeExchangeId,
}: Props) {
  const locale = useLocale();
  const { tLegacy } = locale;
  const { getState } = useAppStore();
  const navigation = useNavigation<React.ComponentProps<typeof AutoImportBanner>['navigation']>();
  const dismiss = useDismiss();
  const hasBanner = useRemoteConfigValue('txFormImportTest') === 'banner';
  const defaultFiatCoinId = useAppSelector(selectPortfolioDefaultFiatCoinId);
  const coin = useVLCoin(coinId);
  const baseCoin = useVLCoin(trade.baseCoinId);
  const feeCoin = useVLCoin(trade.feeCoinId);
  const leave = () => dismiss?.();

  const isSale = currentTab === TAB_TYPES.SELL;
  const exchangeId = coin?.isPricingEnabled === false ? '' : (trade.exchangeId ?? '');
  const knownExchange = useAppSelector(selectThunkGetExchangeById)(exchangeId);
  const exchange = knownExchange ?? (exchangeId === transaction?.exchange?.id ? transaction?.exchange : undefined);

  const renderExchange = (onPress?: () => void) => (
    <SelectRow
      label={tLegacy('exchange')}
      value={exchange?.name ?? tLegacy('coin_form_global_average')}
      onPress={onPress}
    />
  );
  const renderPair = (onPress?: () => void) => (
    <SelectRow
      label={tLegacy('trading_pair')}
      value={`${getCoinDisplaySymbol(coin)}/${getCoinDisplaySymbol(baseCoin)}`}
      onPress={onPress}
    />
  );
  const renderBase = (onPress?: () => void) => (
    <SelectRow
      label={tLegacy(isSale ? 'sold_for' : 'bought_with')}
      value={getCoinDisplaySymbol(baseCoin)}
      onPress={onPress}
    />
  );
  const selectBase = (baseCoinId: string) => onChange({ baseCoinId });

  return (
    <FormPage
      values={trade}
      onChange={onChange}
      banner={
        hasBanner && <AutoImportBanner exchangeId={trade.exchangeId ?? ''} dismiss={leave} navigation={navigation} />
      }
      moreOptions={
        <DeductFromBaseSwitchRow
          deductFromBase={trade.deductFromBase}
          displayCoin={baseCoin}
          feeCoin={locale.parseLocalizedNumber(trade.fee) ? feeCoin : undefined}
          onChangeDeductFromBase={(deductFromBase) => onChange({ deductFromBase })}
        />
      }
      buttons={
        <FormButtons
          variant={isSale ? 'secondary' : 'primary'}
          isEdit={transaction !== undefined}
          isSaving={requests.isSaving}
          isValid={isTradeValid(trade, locale)}
          saveText={tLegacy('alert_form_save')}
          onSave={() => {
            const context = { coinId, tab: currentTab, marketPrice, transaction };
            requests.save(getTradeFields(trade, context, locale), leave);
          }}
          onDelete={() => requests.remove(leave)}
        />
      }
    >
      {isActive ? (
        <ExchangeSelector
          coinId={coinId}
          exchangeId={exchangeId}
          pairBaseId={trade.baseCoinId}
          updateExchangeId={onChangeExchangeId}
          showDismissButton={false}
          renderControl={({ onPress }) => renderExchange(onPress)}
        />
      ) : (
        renderExchange()
      )}
      {exchangeId === '' &&
        (isActive ? (
          <BaseCoinSelector
            baseCoinId={trade.baseCoinId}
            onSelectBaseCoin={({ id }) => selectBase(id)}
            renderControl={({ onPress }) => renderBase(onPress)}
          />
        ) : (
          renderBase()
        ))}
      {exchangeId !== '' &&
        (isActive ? (
          <BaseSelector
            coinId={coinId}
            baseCoinId={trade.baseCoinId}
            exchangeId={exchangeId}
            autoSelectFirstValidBase={!isPairKept}
            onSelectCoinPair={selectBase}
            showDismissButton={false}
            renderControl={({ onPress }) => renderPair(onPress)}
          />
        ) : (
          renderPair()
        ))}
      <SelectPrice
        displayCoin={baseCoin}
        price={getShownPrice(trade, marketPrice, locale)}
        selectedPriceMode={trade.priceMode}
        onChangePrice={(price) => onChange({ price })}
        onChangePriceMode={(priceMode) => onChange({ priceMode })}
      />
      <SelectQuantity
        coinId={coinId}
        quantity={trade.quantity}
        onChangeQuantity={(quantity) => onChange({ quantity })}
        onSellAll={
          isSale
            ? () =>
                onChange({
                  quantity: getSellAllText(selectPositionQuantityByCoinIdThunk(getState())({ coinId }), locale),
                })
            : undefined
        }
      />
      <SelectFee
        displayCoin={feeCoin}
        fee={trade.fee}
        feeCarouselData={[trade.baseCoinId ?? defaultFiatCoinId ?? []].flat()}
        onChangeFee={(fee) => onChange({ fee })}
        onChangeFeeCoin={({ id }) => onChange({ feeCoinId: id })}
      />
    </FormPage>
  );
}
