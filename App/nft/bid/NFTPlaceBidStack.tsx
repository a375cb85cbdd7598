/*
 * Joins the pages for a bid into one flow: amount, review and confirmation, which share a form
 * that starts with the NFT's id and an empty size. The review sends the price and currency kept in
 * that form, not whatever the record says by then. Only an accepted order leads to the
 * confirmation.
 */
import { StyleSheet } from 'react-native';
import { useAppStore } from '../../core/store/hooks.ts';
import { createFormStackSequence, type FormStackScreens } from '../../ui/form/createFormStackSequence.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { ConfirmationPage } from '../../ui/pages/ConfirmationPage.tsx';
import { OrderConfirmationRow } from '../../ui/rows/OrderConfirmationRow.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { placeBid } from '../actions.ts';
import { useSelectNftById } from '../hooks.ts';
import { NftPrice } from '../NftPrice.tsx';
import { OrderReview } from '../OrderReview.tsx';
import { getQuoteCurrency } from '../rules/amounts.ts';
import { selectNFTMap } from '../selectors.ts';
import { useNftOrder } from '../useNftOrder.ts';
import { BidAmount } from './BidAmount.tsx';
import { type PlaceBidForm, type PlaceBidPages, usePlaceBidNavigation } from './pages.ts';

function BidReview() {
  const { text2 } = useThemeColors();
  const { t } = useLocale();
  // The store itself is needed because `bid` looks again after waiting: `nft` is still the record
  // from the render in which the slide was moved, while `getState` gives the present one.
  const { getState } = useAppStore();
  // A missing amount becomes NaN, which can be shown but never passes the check in `bid`.
  const [{ id, amount: price = Number.NaN, currency = '' }] = useForm<PlaceBidForm>();
  const { finish, navigate } = usePlaceBidNavigation();
  const nft = useSelectNftById(id);
  const { order } = useNftOrder(id);

  const bid = async () => {
    // Written as a negation on purpose: NaN fails every comparison, so `price <= 0` would let it
    // through.
    if (!(price > 0)) return false;
    const outcome = await order(placeBid(id, price, currency), {
      // Being the best bidder is not proof enough. Who raises an own bid from 10 to 12 is the best
      // bidder already, so the price must match as well.
      isDone: ({ nft: now }) => !!now.isBestBid && now.auction?.bestBid === price,
    });
    // What was typed is no price in another currency.
    if (outcome === 'refused' && getQuoteCurrency(selectNFTMap(getState())[id]) !== currency)
      navigate('NFTPlaceBidAmount');
    if (outcome !== 'accepted') return false;
    finish('NFTPlaceBidConfirmation');
    return true;
  };
  return (
    <OrderReview title={t('nft.placeABid')} nft={nft} sliderTextTranslationKey="nft.placeABid" onSubmit={bid}>
      <OrderConfirmationRow border label={t('nft.bidPrice')} value={<NftPrice currency={currency}>{price}</NftPrice>} />
      <VLText textStyle="small" color={text2} style={styles.note}>
        {t('nft.bidDisclaimer24Hrs')}
      </VLText>
    </OrderReview>
  );
}

const BidConfirmation = () => <ConfirmationPage textTranslationKey="nft.bidPlaced" />;

/** Bids on an NFT, with or without an auction, for the first time or more than before. */
export const NFTPlaceBidStack = createFormStackSequence(
  'NFTPlaceBidStack',
  {
    NFTPlaceBidAmount: BidAmount,
    NFTPlaceBidReview: BidReview,
    NFTPlaceBidConfirmation: BidConfirmation,
  } satisfies FormStackScreens<PlaceBidPages>,
  ({ id }): PlaceBidForm => ({ id, size: '' }),
);

const styles = StyleSheet.create({ note: { marginVertical: space[16], marginHorizontal: edge.text } });
