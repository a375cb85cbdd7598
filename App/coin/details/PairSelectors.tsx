import { use } from 'react';
import { StyleSheet, View } from 'react-native';
import { BaseSelector } from '../../track/transactionInputs/BaseSelector.tsx';
import { ExchangeSelector } from '../../track/transactionInputs/ExchangeSelector.tsx';
import { GhostButton } from '../../ui/buttons/GhostButton.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { BASE_COIN_MODES, CoinViewContext } from '../coinView/CoinViewContext.ts';

interface ChoiceProps {
  text: string;
  disabled?: boolean;
  onPress: () => void;
}

function Choice({ text, disabled, onPress }: ChoiceProps) {
  const { text2 } = useThemeColors();
  return (
    <GhostButton
      disabled={disabled}
      onPress={onPress}
      icon={!disabled && <Icon name="arrow_down" size={12} color={text2} />}
    >
      {text}
    </GhostButton>
  );
}

/** Where the coin's price comes from: the exchange, and the other coin of the pair. */
export function PairSelectors() {
  const { coinId, baseCoinId, baseCoinMode, exchangeId, forceRefreshCounter, update } = use(CoinViewContext);
  const isFixed = baseCoinMode === BASE_COIN_MODES.FIXED;

  const selectBase = (pickedId: string, isByItself: boolean) => {
    // The watch is one of this very pair: an exchange that lacks it must not turn it into another.
    if (isFixed && exchangeId && pickedId !== baseCoinId) return;
    update({ baseCoinId: pickedId, forceRefreshCounter: forceRefreshCounter + 1 }, isByItself);
  };

  return (
    <View style={styles.row}>
      <ExchangeSelector
        coinId={coinId}
        exchangeId={exchangeId}
        baseCoinId={isFixed ? baseCoinId : undefined}
        pairBaseId={baseCoinId}
        defaultToFirstExchange={isFixed}
        includeDisabledSymbols={false}
        showBackButton={false}
        updateExchangeId={(pickedId, isByItself) => update({ exchangeId: pickedId }, isByItself)}
        renderControl={({ onPress, selectedExchangeName }) => <Choice text={selectedExchangeName} onPress={onPress} />}
      />
      <BaseSelector
        allowAllBases={!exchangeId}
        autoSelectFirstValidBase
        prependDefaultFiat
        coinId={coinId}
        baseCoinId={baseCoinId}
        exchangeId={exchangeId}
        disabled={isFixed}
        showBackButton={false}
        onSelectCoinPair={selectBase}
        renderControl={({ onPress, selectedCoinPair, isDisabled }) => (
          <Choice text={selectedCoinPair} disabled={isDisabled} onPress={onPress} />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space[8], paddingHorizontal: edge.coin },
});
