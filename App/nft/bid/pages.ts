import { useFormStackNavigation } from '../../ui/form/useFormStackNavigation.ts';

export interface PlaceBidPages {
  NFTPlaceBidAmount: undefined;
  NFTPlaceBidReview: undefined;
  NFTPlaceBidConfirmation: undefined;
}
export const usePlaceBidNavigation = useFormStackNavigation<PlaceBidPages>;

export type PlaceBidForm = {
  id: string;
  /** As typed. */
  size: string;
};
