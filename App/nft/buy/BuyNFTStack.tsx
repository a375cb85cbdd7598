/*
 * Shows an NFT's price and currency, sends the purchase when the slide is moved, and then confirms
 * it. The terms are copied into state when the review opens, so a new offer that arrives meanwhile
 * cannot change what the user agrees to.
 */
import { useState } from 'react';
import { useAppStore } from '../../core/store/hooks.ts';
import { createFormStackSequence, type FormStackScreens } from '../../ui/form/createFormStackSequence.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { ConfirmationPage } from '../../ui/pages/ConfirmationPage.tsx';
import { OrderConfirmationRow } from '../../ui/rows/OrderConfirmationRow.tsx';
import { buyNFT } from '../actions.ts';
import { useSelectNftById } from '../hooks.ts';
import { NftPrice } from '../NftPrice.tsx';
import { OrderReview } from '../OrderReview.tsx';
import { getQuoteCurrency } from '../rules/amounts.ts';
import { selectNFTMap } from '../selectors.ts';
import type { NftRecord } from '../types.ts';
import { useNftOrder } from '../useNftOrder.ts';
import { type BuyNFTPages, useBuyNFTNavigation } from './pages.ts';

/**
 * Reads price and currency from the same record, so they always belong together. Without a record
 * or an offer the price is undefined.
 */
const getTerms = (nft: NftRecord | undefined) => ({ price: nft?.offerPrice, currency: getQuoteCurrency(nft) });

function BuyNFTReview() {
  const { t } = useLocale();
  const { getState } = useAppStore();
  const [{ id }] = useForm<{ id: string }>();
  const { finish } = useBuyNFTNavigation();
  const nft = useSelectNftById(id);
  // What is shown is what is paid, whatever arrives meanwhile. Only a refusal brings on other terms.
  const [{ price, currency }, setTerms] = useState(() => getTerms(nft));
  const { order } = useNftOrder(id);

  const buy = async () => {
    // Zero and undefined both stop here, the same test that disables the slide.
    if (!price) return false;
    // Owning the NFT is the sign that the purchase went through, whatever became of the answer.
    const outcome = await order(buyNFT(id, price, currency), { isDone: ({ isOwner }) => isOwner });
    // Reads the store after the wait, as `nft` is from an earlier render. If 10 was refused and
    // the offer is now 12, the page shows 12, and nothing is bought until the slide is moved
    // again.
    if (outcome === 'refused') setTerms(getTerms(selectNFTMap(getState())[id]));
    if (outcome !== 'accepted') return false;
    finish('BuyNFTConfirmation');
    return true;
  };
  return (
    <OrderReview title={t('nft.buyNFT')} showBackArrow={false} nft={nft} disabled={!price} onSubmit={buy}>
      <OrderConfirmationRow border label={t('price')} value={<NftPrice currency={currency}>{price}</NftPrice>} />
      <OrderConfirmationRow border label={t('buyWith')} value={currency} />
    </OrderReview>
  );
}

const BuyNFTConfirmation = () => <ConfirmationPage textTranslationKey="nft.nftPurchased" />;

/** Buys an NFT at its price. */
export const BuyNFTStack = createFormStackSequence(
  'BuyNFTStack',
  { BuyNFTReview, BuyNFTConfirmation } satisfies FormStackScreens<BuyNFTPages>,
  ({ id }) => ({ id }),
);
