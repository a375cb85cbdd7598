import type { RootState } from '../../core/store/rootReducer.ts';
import { selectThunkGetExchangePairBaseIds } from '../../markets/exchanges/selectors.ts';
import { selectFiatCoin } from '../../markets/marketsTab/figures.ts';
import { getCoinPairId } from '../../markets/prices/coinPairId.ts';
import type { CoinViewParams } from '../../shell/open/routes.ts';
import {
  selectCoinWatchByCoinIdThunk,
  selectCoinWatchByCoinPairIdThunk,
  selectCoinWatchByIdThunk,
} from '../../track/coinWatches/selectors.ts';
import type { CoinWatch } from '../../track/coinWatches/types.ts';
import { BASE_COIN_MODES, type BaseCoinMode, type CoinViewChoice } from './CoinViewContext.ts';

/** Where a price comes from: the other coin of the pair, and the exchange. */
export type Source = Pick<CoinViewChoice, 'baseCoinId' | 'exchangeId'>;

export const isSameSource = (one: Source, other: Source) =>
  one.baseCoinId === other.baseCoinId && one.exchangeId === other.exchangeId;

export function getBaseCoinMode(coinWatch?: CoinWatch): BaseCoinMode {
  if (coinWatch?.base) return BASE_COIN_MODES.FIXED;
  return coinWatch?.preferredBase ? BASE_COIN_MODES.PREFERRED : BASE_COIN_MODES.DEFAULT_FIAT;
}

type Opening = Pick<
  CoinViewParams,
  'coinId' | 'coinWatchId' | 'baseCoinId' | 'preferredBaseCoinId' | 'exchangeId' | 'initialTabIndex'
>;

/** The watch that was asked for, else that of the pair, else that of the coin: in the selected portfolio. */
function findCoinWatch(state: RootState, { coinId = '', coinWatchId, baseCoinId }: Opening): CoinWatch | undefined {
  const asked = coinWatchId ? selectCoinWatchByIdThunk(state)({ coinWatchId }) : undefined;
  if (asked) return asked;
  const coinPairId = baseCoinId && getCoinPairId({ coinId, baseCoinId });
  const ofPair = coinPairId ? selectCoinWatchByCoinPairIdThunk(state)({ coinPairId }) : undefined;
  return ofPair ?? selectCoinWatchByCoinIdThunk(state)({ coinId });
}

/** What a coin view shows first. What the watch says beats what the route asks for. */
export function getOpeningChoice(state: RootState, opening: Opening): CoinViewChoice {
  const coinWatch = findCoinWatch(state, opening);
  // A base by which only a watch was to be found is no wish for that pair.
  const wantedBaseId = opening.baseCoinId ? undefined : opening.preferredBaseCoinId;
  return {
    coinWatchId: coinWatch?.id ?? '',
    exchangeId: coinWatch?.exchange?.id || opening.exchangeId || '',
    baseCoinId: coinWatch?.base?.id || coinWatch?.preferredBase?.id || wantedBaseId || selectFiatCoin(state)?.id || '',
    forceRefreshCounter: 0,
  };
}

/** False while the pairs of a newly chosen exchange load, and when it does not trade this one. */
export const isPairListed = (state: RootState, coinId: string, { baseCoinId, exchangeId }: Source) =>
  !exchangeId || selectThunkGetExchangePairBaseIds(state)({ coinId, exchangeId }).includes(baseCoinId);

/** A watch of a pair keeps its base fixed; any other only prefers one. */
export const getWatchFields = (mode: BaseCoinMode, { baseCoinId, exchangeId }: Source) => ({
  exchangeId,
  [mode === BASE_COIN_MODES.FIXED ? 'baseCoinId' : 'preferredBaseCoinId']: baseCoinId,
});
