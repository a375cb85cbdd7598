import { useFormStackNavigation } from '../../ui/form/useFormStackNavigation.ts';

export interface PlaceBidPages {
  NFTPlaceBidAmount: undefined;
  NFTPlaceBidReview: undefined;
  NFTPlaceBidConfirmation: undefined;
}
export const usePlaceBidNavigation = useFormStackNavigation<PlaceBidPages>;

export type PlaceBidForm = {
  id: string;
  /** As typed, in that currency. The seller may name another one meanwhile. */
  size: string;
  currency?: string;
  /** What that says, read once: the phone's region may change before it is sent. */
  amount?: number;
};
