/*
 * Names the two pages of a purchase and types navigation between them.
 */
import { useFormStackNavigation } from '../../ui/form/useFormStackNavigation.ts';

export interface BuyNFTPages {
  BuyNFTReview: undefined;
  BuyNFTConfirmation: undefined;
}
export const useBuyNFTNavigation = useFormStackNavigation<BuyNFTPages>;
