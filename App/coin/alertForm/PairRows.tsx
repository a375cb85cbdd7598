import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectThunkGetExchangeById } from '../../markets/exchanges/selectors.ts';
import { BaseSelector } from '../../track/transactionInputs/BaseSelector.tsx';
import { ExchangeSelector } from '../../track/transactionInputs/ExchangeSelector.tsx';
import { useVLCoin } from '../../track/transactionInputs/useVLCoin.ts';
import { getCoinDisplaySymbol } from '../../ui/coins/getCoinDisplaySymbol.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptOverlay } from '../../ui/modals/PromptOverlay.tsx';
import { Divider } from '../../ui/rows/Divider.tsx';
import { FormDetailRow } from '../../ui/rows/FormDetailRow.tsx';
import { edge } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Props {
  coinId: string;
  baseCoinId?: string;
  exchangeId?: string;
  /** Both pages show the pair. Only the one in front looks after it. */
  isActive: boolean;
  /** The coin has prices somewhere, so that there is something to choose. */
  isListed: boolean;
  /** A stored pair is kept until the user picks an exchange. */
  isPairKept: boolean;
  onSelectBase: (baseCoinId: string) => void;
  onSelectExchange: (exchangeId: string) => void;
}

/** On which pair, and where, the alert watches the price. */
export function PairRows({
  coinId,
  baseCoinId,
  exchangeId = '',
  isActive,
  isListed,
  isPairKept,
  onSelectBase,
  onSelectExchange,
}: Props) {
  const { text3 } = useThemeColors();
  const { tLegacy } = useLocale();
  const explain = () =>
    PromptOverlay.alert({
      title: tLegacy('not_listed_on_exchange'),
      message: tLegacy('not_listed_on_exchange_description'),
      buttons: [{ text: tLegacy('buttons_ok'), style: 'fill' }],
    });
  const exchange = useAppSelector((state) => selectThunkGetExchangeById(state)(exchangeId));
  const symbols = [useVLCoin(coinId), useVLCoin(baseCoinId)].map(getCoinDisplaySymbol);
  const drawRow = (titleKey: string, selectedText: string, onPress?: () => void) => (
    <FormDetailRow
      title={tLegacy(titleKey)}
      selectedText={selectedText}
      customTextColor={isListed ? undefined : text3}
      rightArrow
      onPress={isListed ? onPress : explain}
    />
  );
  return (
    <View style={styles.rows}>
      <Divider />
      {isActive ? (
        <ExchangeSelector
          coinId={coinId}
          exchangeId={exchangeId}
          pairBaseId={baseCoinId}
          showDismissButton={false}
          updateExchangeId={onSelectExchange}
          renderControl={({ onPress, selectedExchangeName }) => drawRow('exchange', selectedExchangeName, onPress)}
        />
      ) : (
        drawRow('exchange', exchange?.name ?? tLegacy('coin_form_global_average'))
      )}
      <Divider />
      {isActive ? (
        <BaseSelector
          allowAllBases={!exchangeId}
          autoSelectFirstValidBase={!isPairKept}
          prependDefaultFiat
          coinId={coinId}
          baseCoinId={baseCoinId}
          exchangeId={exchangeId}
          showDismissButton={false}
          onSelectCoinPair={onSelectBase}
          renderControl={({ onPress, selectedCoinPair }) => drawRow('trading_pair', selectedCoinPair, onPress)}
        />
      ) : (
        drawRow('trading_pair', symbols.join('/'))
      )}
      <Divider />
    </View>
  );
}

const styles = StyleSheet.create({ rows: { marginHorizontal: edge.text } });
