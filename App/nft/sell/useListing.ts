import type { RequestAction } from '../../core/requests/types.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { useStayingTask } from '../../ui/utils/useStayingTask.ts';
import { editNFTOffer, goLive } from '../actions.ts';
import { selectNFTMap } from '../selectors.ts';
import { type OrderOptions, useNftOrder } from '../useNftOrder.ts';

/** The steps of offering an NFT. Each tells whether it is done. */
export function useListing(id: string) {
  const { dispatch, getState } = useAppStore();
  const { order: send, isSending } = useNftOrder(id);
  const { run } = useStayingTask();
  /** Once it is sold it is not on sale either: that must not read as "canceled". */
  const order = <Answer>(request: RequestAction<Answer>, { isDone, close }: OrderOptions) =>
    send(request, { isDone: (standing) => standing.isOwner && isDone(standing), close });

  return {
    order,
    isSending,
    /**
     * Nobody could buy what is hidden. Whether this succeeds is for the next step to tell. Nothing when there is nothing
     * to do: the next step must begin at once, or the page could be left before it.
     */
    display: () => (selectNFTMap(getState())[id]?.hidden ? run(() => dispatch(goLive(id))) : undefined),
    /** Without a price the offer is withdrawn. */
    offer: async (price: number, currency: string, close?: () => void) => {
      const request = price > 0 ? editNFTOffer(id, price, currency) : editNFTOffer(id);
      const outcome = await order(request, { isDone: ({ nft }) => (nft.offerPrice ?? 0) === price, close });
      return outcome === 'accepted';
    },
  };
}
