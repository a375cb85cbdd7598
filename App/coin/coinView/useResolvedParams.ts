import { useEffect, useEffectEvent, useState } from 'react';
import type { RequestAction } from '../../core/requests/types.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { searchCoins } from '../../markets/coinSearch/actions.ts';
import { getExchanges } from '../../markets/exchanges/actions.ts';
import type { CoinViewParams } from '../../shell/open/routes.ts';

type Found = Required<Pick<CoinViewParams, 'coinId' | 'preferredBaseCoinId' | 'exchangeId'>>;

/** Links may name coin, base and exchange in words. Nothing while the coin is looked up. */
export function useResolvedParams(params: CoinViewParams): CoinViewParams | undefined {
  const dispatch = useAppDispatch();
  const known: Found = {
    coinId: params.coinId || '',
    preferredBaseCoinId: params.baseCoinId || params.preferredBaseCoinId || '',
    exchangeId: params.exchangeId || '',
  };
  const [found, setFound] = useState<Found>();

  const resolve = useEffectEvent(async () => {
    const firstOf = async (knownId: string, search: RequestAction<{ results: { id: string }[] }> | undefined | '') => {
      if (knownId || !search) return knownId;
      const answer = await dispatch(search);
      return (!answer.error && answer.payload.results?.[0]?.id) || '';
    };
    const { coinSymbol, baseSymbol, exchange } = params;
    const [coinId, preferredBaseCoinId, exchangeId] = await Promise.all([
      firstOf(known.coinId, coinSymbol && searchCoins({ searchTerm: coinSymbol })),
      firstOf(known.preferredBaseCoinId, baseSymbol && searchCoins({ searchTerm: baseSymbol })),
      firstOf(known.exchangeId, exchange && getExchanges({ searchTerm: exchange })),
    ]);
    setFound({ coinId, preferredBaseCoinId, exchangeId });
  });
  useEffect(() => {
    void resolve();
  }, []);

  // A coin that is known is shown at once.
  if (!known.coinId && !found) return undefined;
  return { ...params, ...known, ...found };
}
