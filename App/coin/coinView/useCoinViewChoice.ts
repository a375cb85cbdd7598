import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { selectFiatCoin } from '../../markets/marketsTab/figures.ts';
import type { CoinViewParams } from '../../shell/open/routes.ts';
import { updateCoinWatch } from '../../track/coinWatches/actions.ts';
import { selectCoinWatchByCoinIdThunk, selectCoinWatchByIdThunk } from '../../track/coinWatches/selectors.ts';
import type { CoinViewChoice, CoinViewContextValue } from './CoinViewContext.ts';
import {
  getBaseCoinMode,
  getOpeningChoice,
  getWatchFields,
  isPairListed,
  isSameSource,
  type Source,
} from './choice.ts';

/**
 * Which watch, base coin and exchange the coin view shows. A pair that the user picks is saved on the watch; when the
 * server refuses it, the pair that was saved last comes back. `onPairChange` runs for each change, once it is settled.
 */
export function useCoinViewChoice(params: CoinViewParams, onPairChange: () => void): CoinViewContextValue {
  const { coinId = '' } = params;
  const { dispatch, getState } = useAppStore();
  const [chosen, setChoice] = useState(() => getOpeningChoice(getState(), params));
  // On a new phone the first answer tells in which currency coins are priced.
  const fiatId = useAppSelector(selectFiatCoin)?.id;
  const choice = { ...chosen, baseCoinId: chosen.baseCoinId || fiatId || '' };
  const { baseCoinId, exchangeId, forceRefreshCounter } = choice;
  const latest = useRef(choice);
  const saved = useRef<Source>(choice);
  /** The user has picked something. With an exchange comes the base that is then chosen for him. */
  const isUnsaved = useRef(false);
  useEffect(() => {
    latest.current = choice;
  });

  // The portfolio's own list tells whether the coin is still watched: it may have been removed elsewhere.
  const coinWatch = useAppSelector((state) => selectCoinWatchByIdThunk(state)({ coinWatchId: choice.coinWatchId }));
  const baseCoinMode = getBaseCoinMode(coinWatch);

  // A first transaction puts the coin into the portfolio, and on a new phone the portfolio itself arrives late.
  const ownWatchId = useAppSelector((state) => selectCoinWatchByCoinIdThunk(state)({ coinId })?.id);
  const [knownWatchId, setKnownWatchId] = useState(ownWatchId);
  if (knownWatchId !== ownWatchId) {
    setKnownWatchId(ownWatchId);
    if (ownWatchId && !coinWatch) setChoice({ ...chosen, coinWatchId: ownWatchId });
  }

  const save = async () => {
    if (!coinWatch) return;
    const sent = { baseCoinId, exchangeId };
    const { error } = await dispatch(
      updateCoinWatch({ coinWatchId: coinWatch.id, ...getWatchFields(baseCoinMode, sent) }),
    );
    if (!error) {
      if (baseCoinId) saved.current = sent;
      return;
    }
    // The user has moved on: what he chose since is being saved by itself.
    if (!isSameSource(latest.current, sent) || isSameSource(saved.current, sent)) return;
    const { baseCoinId: lastBaseId, exchangeId: lastExchangeId } = saved.current;
    setChoice((now) => ({ ...now, baseCoinId: lastBaseId, exchangeId: lastExchangeId }));
  };

  const settle = useEffectEvent(() => {
    if (!isPairListed(getState(), coinId, choice)) return;
    onPairChange();
    if (!isUnsaved.current) return;
    isUnsaved.current = false;
    void save();
  });
  const isOpening = useRef(true);
  // These three make a change of pair.
  useEffect(() => {
    if (isOpening.current) isOpening.current = false;
    else settle();
  }, [baseCoinId, exchangeId, forceRefreshCounter]);

  const update = (fields: Partial<CoinViewChoice>, isByItself = false) => {
    const isExchange = fields.exchangeId !== undefined;
    if (isExchange) isUnsaved.current = !isByItself;
    else if (fields.baseCoinId !== undefined) isUnsaved.current ||= !isByItself;
    // A new watch is made with the pair in view.
    if (fields.coinWatchId) saved.current = latest.current;
    setChoice((now) => ({
      baseCoinId: fields.baseCoinId ?? now.baseCoinId,
      coinWatchId: fields.coinWatchId ?? now.coinWatchId,
      exchangeId: fields.exchangeId ?? now.exchangeId,
      forceRefreshCounter: fields.forceRefreshCounter ?? now.forceRefreshCounter,
    }));
  };

  return { ...choice, coinWatchId: coinWatch?.id ?? '', coinId, baseCoinMode, update };
}
