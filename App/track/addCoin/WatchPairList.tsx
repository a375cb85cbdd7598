import { FlatList, StyleSheet } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import type { Coin } from '../../markets/coins/types.ts';
import { getCoinPairId } from '../../markets/prices/coinPairId.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { getCoinDisplaySymbol } from '../../ui/coins/getCoinDisplaySymbol.ts';
import { CheckCircle } from '../../ui/controls/CheckBox.tsx';
import { LoadFailed } from '../../ui/empty/LoadFailed.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { selectCoinWatchByCoinPairIdThunk } from '../coinWatches/selectors.ts';
import { useVLCoin } from '../transactionInputs/useVLCoin.ts';
import { CoinSearchSkeleton } from './CoinSearchSkeleton.tsx';

interface Props {
  coinId: string;
  baseCoins: Coin[];
  /** Ids of bases that are ticked anew. */
  basesToWatch: ReadonlySet<string>;
  /** Base id to the watch that goes. */
  basesToUnwatch: ReadonlyMap<string, string>;
  /** What is listed fits the exchange and the field. */
  isAnswered: boolean;
  hasFailed: boolean;
  retry: () => void;
  onToggleCoin: (baseCoinId: string) => void;
  onEndReached: () => void;
}

export function WatchPairList({
  coinId,
  baseCoins,
  basesToWatch,
  basesToUnwatch,
  isAnswered,
  hasFailed,
  retry,
  onToggleCoin,
  onEndReached,
}: Props) {
  const { foreground, text2 } = useThemeColors();
  const { t } = useLocale();
  const symbol = getCoinDisplaySymbol(useVLCoin(coinId));
  const getWatch = useAppSelector(selectCoinWatchByCoinPairIdThunk);
  const isTicked = (baseCoinId: string) =>
    !basesToUnwatch.has(baseCoinId) &&
    (basesToWatch.has(baseCoinId) || getWatch({ coinPairId: getCoinPairId({ coinId, baseCoinId }) }) !== undefined);
  return (
    <FlatList
      data={baseCoins}
      extraData={[basesToWatch, basesToUnwatch]}
      keyExtractor={({ id }) => id}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
      onEndReached={onEndReached}
      ListFooterComponent={hasFailed ? <LoadFailed onRetry={retry} /> : undefined}
      ListEmptyComponent={
        isAnswered ? (
          <VLText textStyle="small" color={text2} style={styles.empty}>
            {t('noTradingPair')}
          </VLText>
        ) : hasFailed ? undefined : (
          <CoinSearchSkeleton />
        )
      }
      renderItem={({ item }) => (
        <Touchable
          role="checkbox"
          aria-checked={isTicked(item.id)}
          onPress={() => onToggleCoin(item.id)}
          style={styles.row}
        >
          <VLText textStyle="pBold" color={foreground} numberOfLines={1}>
            {`${symbol}/${getCoinDisplaySymbol(item)}`}
          </VLText>
          <CheckCircle checked={isTicked(item.id)} useGreenCheckMark />
        </Touchable>
      )}
    />
  );
}

const styles = StyleSheet.create({
  row: {
    height: 64,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: edge.text,
  },
  empty: { marginTop: space[8], marginHorizontal: edge.text },
});
