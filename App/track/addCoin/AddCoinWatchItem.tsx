import { StyleSheet } from 'react-native';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { selectCoinSearchModalSearchTerm } from '../../markets/coinSearch/selectors.ts';
import type { Coin } from '../../markets/coins/types.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { edge } from '../../ui/theme/space.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { createCoinWatch } from '../coinWatches/actions.ts';
import { selectIsCoinWatchedByCoinIdThunk } from '../coinWatches/selectors.ts';
import { CoinLine } from './CoinLine.tsx';

interface Props {
  coin: Coin;
  viewSessionId: string;
  setLoading: (isLoading: boolean) => void;
  onAdded: () => void;
  /** The portfolio has the coin already. */
  onFound: (coinId: string) => void;
}

export function AddCoinWatchItem({ coin, viewSessionId, setLoading, onAdded, onFound }: Props) {
  const { dispatch, getState } = useAppStore();
  const choose = useAsyncCallbackWithLock(async () => {
    const searchTerm = selectCoinSearchModalSearchTerm(getState());
    if (searchTerm) {
      AnalyticsLegacy.logSearchEvent('SearchClick', { viewSessionId, type: 'coin', searchTerm, clicked: coin.id });
    }
    if (selectIsCoinWatchedByCoinIdThunk(getState())({ coinId: coin.id })) {
      onFound(coin.id);
      return;
    }
    setLoading(true);
    const { error } = await dispatch(createCoinWatch({ coinId: coin.id }));
    setLoading(false);
    if (!error) onAdded();
  });
  return (
    <Touchable onPress={choose} style={styles.row}>
      <CoinLine coin={coin} />
    </Touchable>
  );
}

const styles = StyleSheet.create({ row: { paddingHorizontal: edge.text } });
