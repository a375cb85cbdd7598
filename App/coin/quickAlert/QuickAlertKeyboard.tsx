/*
 * Draws a form for an alert's price level: two chips that pick the exchange and the base coin, a
 * keyboard for the price, and the submit button. It keeps no state of its own; the values come in
 * as props and each change goes back through its callback. The price stays a text while it is
 * edited and becomes a number just for the button, which hands it to `onSubmit`.
 */
import { StyleSheet, View } from 'react-native';
import { BaseSelector } from '../../track/transactionInputs/BaseSelector.tsx';
import { ExchangeSelector } from '../../track/transactionInputs/ExchangeSelector.tsx';
import { BottomBar } from '../../ui/controls/BottomBar.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { PriceKeyboard } from './PriceKeyboard.tsx';
import { SelectorChip } from './SelectorChip.tsx';
import { SubmitButton } from './SubmitButton.tsx';

interface Props {
  coinId: string;
  baseCoinId: string;
  /**
   * When empty, no exchange is chosen, and the base selector is told to allow all bases.
   */
  exchangeId: string;
  /**
   * The text as typed, in the notation of the user's locale.
   */
  price: string;
  isSaving: boolean;
  onPriceChange: (price: string) => void;
  onBaseChange: (baseCoinId: string) => void;
  onExchangeChange: (exchangeId: string) => void;
  onSubmit: (target: number) => void;
}

/** Any level, on any pair. */
export function QuickAlertKeyboard({
  coinId,
  baseCoinId,
  exchangeId,
  price,
  isSaving,
  onPriceChange,
  onBaseChange,
  onExchangeChange,
  onSubmit,
}: Props) {
  // `Number` would misread a price typed with a decimal comma, so the parsing has to follow the
  // locale.
  const { parseLocalizedNumber } = useLocale();
  return (
    <>
      <View style={styles.chips}>
        <ExchangeSelector
          coinId={coinId}
          exchangeId={exchangeId}
          pairBaseId={baseCoinId}
          includeDisabledSymbols={false}
          showBackButton={false}
          updateExchangeId={onExchangeChange}
          renderControl={({ onPress, selectedExchangeName }) => (
            <SelectorChip label={selectedExchangeName} onPress={onPress} />
          )}
        />
        <BaseSelector
          allowAllBases={!exchangeId}
          autoSelectFirstValidBase
          prependDefaultFiat
          coinId={coinId}
          baseCoinId={baseCoinId}
          exchangeId={exchangeId}
          showBackButton={false}
          onSelectCoinPair={onBaseChange}
          renderControl={({ isDisabled, onPress, selectedCoinPair }) => (
            <SelectorChip label={selectedCoinPair} disabled={isDisabled} onPress={onPress} />
          )}
        />
      </View>
      <PriceKeyboard value={price} onChange={onPriceChange} />
      <BottomBar style={styles.bar}>
        <SubmitButton target={parseLocalizedNumber(price)} isSaving={isSaving} onSubmit={onSubmit} />
      </BottomBar>
    </>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', gap: space[8], paddingHorizontal: edge.coin, paddingBottom: space[12] },
  bar: { position: 'relative', paddingHorizontal: edge.coin },
});
