import { useState } from 'react';
import { quietly } from '../core/requests/exchange.ts';
import type { RequestAction } from '../core/requests/types.ts';
import { useAppStore } from '../core/store/hooks.ts';
import { showFailure } from '../ui/banners/showFailure.ts';
import { useDecisiveRequest } from '../ui/utils/useDecisiveRequest.ts';
import { loadNft, type Standing, selectStanding } from './loadNft.ts';

export interface OrderOptions {
  /** Whether things stand as they do once the order was carried out. */
  isDone: (standing: Standing) => boolean;
  /** Closes the flow when nobody knows the outcome. The enclosing modal stack, unless told. */
  close?: () => void;
}

/**
 * Gives orders about one NFT. However an order ends, the NFT is read again: what that shows as done counts as done, also
 * after a refusal, for the network may have sent the order twice.
 */
export function useNftOrder(nftId: string) {
  const { dispatch, getState } = useAppStore();
  const { send, isSending } = useDecisiveRequest();
  const [isReading, setIsReading] = useState(false);

  const order = async <Answer>(request: RequestAction<Answer>, { isDone, close }: OrderOptions) => {
    let isRead = false;
    const isDoneNow = () => {
      const standing = selectStanding(getState(), nftId);
      return standing && isDone(standing);
    };
    const watch = () => {
      const wasDone = isDoneNow();
      return async (heard: 'refused' | 'unknown') => {
        isRead = true;
        const failure = await dispatch(quietly(loadNft(nftId)));
        if (failure) return failure;
        // A listing that asks for nothing new looks done, though the exchange has refused it.
        return heard === 'refused' && wasDone ? false : (isDoneNow() ?? 'unknown');
      };
    };
    const { outcome, result } = await send(request, { subject: { kind: 'nftTrade' }, watch, close });
    if (outcome === 'accepted' && !isRead) {
      setIsReading(true);
      void dispatch(quietly(loadNft(nftId))).then(() => setIsReading(false));
    }
    if (outcome === 'refused' && result?.error) showFailure(result);
    return outcome;
  };
  return { order, isSending, isReading };
}
