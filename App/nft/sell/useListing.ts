import { useAppStore } from '../../core/store/hooks.ts';
import { useStayingTask } from '../../ui/utils/useStayingTask.ts';
import { editNFTOffer, goLive } from '../actions.ts';
import { selectNFTMap } from '../selectors.ts';
import { useNftOrder } from '../useNftOrder.ts';

/** The steps of offering an NFT. Each tells whether it is done. */
export function useListing(id: string) {
  const { dispatch, getState } = useAppStore();
  const { order, isSending } = useNftOrder(id);
  const { run } = useStayingTask();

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
