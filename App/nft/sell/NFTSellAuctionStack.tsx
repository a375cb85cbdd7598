/*
 * Runs the form that auctions an NFT or edits its auction, from the amounts over the review to the
 * confirmation. A new auction opens at once with the record in the store, while an edit first
 * loads a fresh one and shows a loading or failure screen until it has it. The review sends up to
 * three things in order: display, the offer at the buy-now price, then the auction itself. It
 * moves on to the confirmation when the auction is accepted.
 */
import { useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { LoadingIndicator } from '../../ui/controls/LoadingIndicator.tsx';
import { LoadFailed } from '../../ui/empty/LoadFailed.tsx';
import { createFormStackSequence, type FormStackScreens } from '../../ui/form/createFormStackSequence.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { ConfirmationPage } from '../../ui/pages/ConfirmationPage.tsx';
import { OrderConfirmationRow } from '../../ui/rows/OrderConfirmationRow.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { height } from '../../ui/theme/screen.ts';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { createAuction, editAuction, getNFT, getNFTAccountInfo } from '../actions.ts';
import { useSelectNftById } from '../hooks.ts';
import { NftPrice, useQuoteCoin } from '../NftPrice.tsx';
import { OrderReview } from '../OrderReview.tsx';
import { findAuctionProblem, getQuoteCurrency } from '../rules/amounts.ts';
import { getTimeRemaining, isAuctionRunning } from '../rules/time.ts';
import { NFTTradeFees, type NftRecord } from '../types.ts';
import { AuctionAmount } from './AuctionAmount.tsx';
import { durations, getDurationText } from './durations.ts';
import { type AuctionForm, type AuctionPages, startAuction, useAuctionNavigation } from './pages.ts';
import { useListing } from './useListing.ts';

/**
 * Stands in when the form holds no prices. NaN fails findAuctionProblem as unreadable, so a review
 * without prices cannot be submitted, whereas zeros would pass as a valid auction.
 */
const unpriced = { initialPrice: Number.NaN, reservationPrice: Number.NaN, price: Number.NaN };

function AuctionReview() {
  const locale = useLocale();
  const { t } = locale;
  // The marks in had keep a row on the page for a price that was there before and is now 0, so the
  // user sees that it goes away.
  const [{ id, edit, duration, prices = unpriced, had }] = useForm<AuctionForm>();
  const { finish } = useAuctionNavigation();
  const nft = useSelectNftById(id);
  const currency = getQuoteCurrency(nft);
  const { initialPrice, reservationPrice, price } = prices;
  const { display, offer, order } = useListing(id);

  // Whole days, rounded down: 2 days and 3 hours give 2, and anything under two days reads as one
  // day.
  const [days] = getTimeRemaining(nft?.auction);
  const daysLeft = days > 1 ? t('nDays', { n: days }) : t('oneDay');
  // False keeps the user on the review to try again; true comes after the move to the
  // confirmation. The prices are checked once more before anything is sent. Display may return
  // nothing, and then there is nothing to wait for.
  const submit = async () => {
    if (findAuctionProblem(prices)) return false;
    const showing = display();
    if (showing) await showing;
    // The offer of a first try, whose auction was refused, still stands: at a price that is no longer on the page.
    const isOffered = edit || !!nft?.offerPrice;
    // A price of 0 is sent too when an offer may stand. Say a first try offered at 500 and its
    // auction was refused: if the user then clears the price, 0 replaces the 500. For a new
    // auction with no offer and no price, this step is skipped.
    if ((price > 0 || isOffered) && !(await offer(price, currency))) return false;
    // An edit carries the reserve and nothing else: the first bid and the duration of a running
    // auction stay as they are.
    const request = edit
      ? editAuction({ id, reservationPrice })
      : createAuction({ duration: durations[duration], id, initialPrice, reservationPrice });
    // Here now is a record of the NFT, not a time. The order counts as done when an auction runs
    // with the reserve just sent. An absent reserve is taken as 0, or an auction without one would
    // never match.
    const outcome = await order(request, {
      isDone: ({ nft: now }) => isAuctionRunning(now) && (now.auctionReservationPrice ?? 0) === reservationPrice,
    });
    if (outcome !== 'accepted') return false;
    finish('NFTSellAuctionConfirmation');
    return true;
  };
  return (
    <OrderReview
      title={t('nft.sellNFT')}
      nft={nft}
      pictureSize={height <= 667 ? 170 : 250}
      variant="secondary"
      onSubmit={submit}
    >
      {!edit && (
        <OrderConfirmationRow
          border
          label={t('nft.initialBid')}
          value={<NftPrice currency={currency}>{initialPrice}</NftPrice>}
        />
      )}
      {(reservationPrice > 0 || had.reservationPrice) && (
        <OrderConfirmationRow
          border
          label={t('nft.reservePrice')}
          value={<NftPrice currency={currency}>{reservationPrice || undefined}</NftPrice>}
        />
      )}
      {(price > 0 || had.price) && (
        <OrderConfirmationRow
          border
          label={t('nft.buyNowPrice')}
          value={<NftPrice currency={currency}>{price || undefined}</NftPrice>}
        />
      )}
      <OrderConfirmationRow border label={t('fee')} value={`${100 * NFTTradeFees.SELLER_FEE}%`} />
      <OrderConfirmationRow
        border
        label={t('nft.auctionDuration')}
        value={edit && nft?.auction ? daysLeft : (getDurationText(duration, locale) ?? '')}
      />
    </OrderReview>
  );
}

const AuctionConfirmation = () => (
  <ConfirmationPage textTranslationKey="nft.nftListedForAuction" buttonVariant="secondary" />
);

/**
 * The keys are the route names that navigate and finish use; satisfies has the compiler check them
 * against AuctionPages.
 */
const Stack = createFormStackSequence(
  'NFTSellAuctionStack',
  {
    NFTSellAuctionAmount: AuctionAmount,
    NFTSellAuctionReview: AuctionReview,
    NFTSellAuctionConfirmation: AuctionConfirmation,
  } satisfies FormStackScreens<AuctionPages>,
  startAuction,
);

/**
 * The auction as it is now, null when it cannot be had. Not as the store has it: any list that comes in meanwhile takes
 * away the reserve price, which only the owner may know.
 */
function useFreshNft(id: string, isNeeded: boolean) {
  const dispatch = useAppDispatch();
  // Undefined while loading, null after a failure, otherwise the record.
  const [fresh, setFresh] = useState<NftRecord | null>();
  // Also serves as the retry, so it first goes back to undefined to bring the loading indicator
  // back. The account request is skipped if the first one fails, and its fields are spread last so
  // that they win over the public ones. If either fails, the result is null and not half a record.
  const load = async () => {
    setFresh(undefined);
    const nft = await dispatch(getNFT(id));
    const own = nft.error ? nft : await dispatch(getNFTAccountInfo(id));
    setFresh(nft.error || own.error || !nft.payload?.result ? null : { ...nft.payload.result, ...own.payload?.result });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each opening.
  useEffect(() => {
    // For a new auction nothing is loaded and fresh stays undefined; the caller then uses the
    // record in the store.
    if (isNeeded) void load();
  }, []);
  return { fresh, load };
}

/**
 * Auctions an NFT, or changes its auction. That needs the reserve price as it is: an unknown one would be sent as 0, and
 * the NFT could go for a dollar.
 */
export function NFTSellAuctionStack() {
  const { t, localizeNumber } = useLocale();
  const { id, edit = false } = useRoute().params as { id: string; edit?: boolean };
  const { fresh, load } = useFreshNft(id, edit);
  const known = useSelectNftById(id);
  const nft = edit ? fresh : known;
  const { fiat } = useQuoteCoin(getQuoteCurrency(known));
  const leave = useLeaveScreen();
  // A new auction does not wait, even if the store has no record. An edit must not mount the stack
  // earlier, since the form takes its starting values from this context.
  if (nft || !edit) return <Stack additionalFormInitialStateContext={{ nft, isFiat: fiat, localizeNumber }} />;
  // No form stack is mounted yet, so the way out is provided here.
  return (
    <DismissContext value={leave}>
      <SafeAreaScreen>
        <ScreenHeader showBackArrow={false} showDismiss title={t('nft.editAuction')} />
        <View style={{ flex: 1 }}>
          {nft === null && <LoadFailed onRetry={load} />}
          <LoadingIndicator loading={nft === undefined} />
        </View>
      </SafeAreaScreen>
    </DismissContext>
  );
}
