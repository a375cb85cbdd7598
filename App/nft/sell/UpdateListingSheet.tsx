/*
 * Lets an owner edit or withdraw what an NFT is offered for. Editing navigates to the auction or
 * the fixed-price stack with `edit: true`. Canceling first sets `asked`, which opens the prompt,
 * and the prompt's button then runs `cancel`. A confirmation screen is reached only after
 * `withdrawOffer` has reported success.
 */
import { useState } from 'react';
import { mainNav } from '../../shell/open/mainNav.ts';
import { LoadingIndicator } from '../../ui/controls/LoadingIndicator.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { SettingsModalChevronRow } from '../../ui/modals/SettingsModalChevronRow.tsx';
import { cancelAuction } from '../actions.ts';
import { useSelectNftById } from '../hooks.ts';
import { Sheet, useAfterSheet } from '../market/sheets.tsx';
import { isAuctionRunning } from '../rules/time.ts';
import type { ListingSheetProps } from './ListNftSheet.tsx';
import { useListing } from './useListing.ts';

/** The details stay open, whatever comes of it. */
const close = () => undefined;

/** Changes or ends what an owner has offered. An auction that is over is none any more. */
export function UpdateListingSheet({ nftId, visible, dismiss }: ListingSheetProps) {
  const { t } = useLocale();
  const nft = useSelectNftById(nftId);
  const { leaveFor, onModalHide } = useAfterSheet(dismiss);
  const { order, offer, isSending } = useListing(nftId);
  // Undefined keeps the prompt closed. Otherwise it holds the kind that was asked about, so
  // `cancel` follows the question shown even if the auction has ended meanwhile.
  const [asked, ask] = useState<'auction' | 'sale'>();

  const edit = () =>
    mainNav.navigate(isAuctionRunning(nft) ? 'NFTSellAuctionStack' : 'NFTSellFixedPriceStack', {
      id: nftId,
      edit: true,
    });
  // A running auction comes first, also when a price is set beside it. With neither, no prompt
  // opens.
  const askToCancel = () => {
    if (isAuctionRunning(nft)) ask('auction');
    else if (nft?.offerPrice) ask('sale');
  };
  const withdrawOffer = () => offer(0, '', close);
  const cancel = async () => {
    // This closes the prompt without losing the answer: `asked` in this closure keeps the value of
    // its render, so the test below still sees it.
    ask(undefined);
    if (asked === 'sale') {
      if (await withdrawOffer()) mainNav.navigate('SaleCanceledConfirmation', { id: nftId });
      return;
    }
    // Any outcome but 'accepted' stops here, before the price is touched. After it the price is
    // withdrawn too, or the NFT could still be bought at it.
    const outcome = await order(cancelAuction(nftId), { isDone: ({ nft: now }) => !isAuctionRunning(now), close });
    if (outcome === 'accepted' && (await withdrawOffer()))
      mainNav.navigate('AuctionCanceledConfirmation', { id: nftId });
  };
  return (
    <>
      <Sheet show={visible} dismiss={dismiss} onModalHide={onModalHide} title={t('nft.updateListing')}>
        <SettingsModalChevronRow iconName="edit" text={t('form.edit')} onPress={leaveFor(edit)} />
        <SettingsModalChevronRow iconName="trash_can" text={t('nft.cancelSale')} onPress={leaveFor(askToCancel)} />
      </Sheet>
      <PromptModal
        visible={!!asked}
        titleText={t(asked === 'auction' ? 'nft.cancelAuction' : 'nft.cancelSale')}
        subText={t(asked === 'auction' ? 'nft.cancelAuctionDescription' : 'nft.cancelSaleDescription')}
        buttonText={t('form.cancel.yes')}
        onButtonPress={cancel}
        textOptionText={t('form.nevermind')}
        onTextOptionPress={() => ask(undefined)}
      />
      <LoadingIndicator loading={isSending} />
    </>
  );
}
