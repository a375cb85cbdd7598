/*
 * Two confirmation screens, for a canceled sale and a canceled auction, which differ only in their
 * text key and share what `useLeaveScreen` returns as the value of the dismiss context.
 */
import { ConfirmationPage } from '../../ui/pages/ConfirmationPage.tsx';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';

/** Stands in the root stack, and leads back to the NFT. */
const Canceled = ({ textKey }: { textKey: string }) => (
  <DismissContext value={useLeaveScreen()}>
    <ConfirmationPage textTranslationKey={textKey} />
  </DismissContext>
);

export const SaleCanceledConfirmation = () => <Canceled textKey="nft.saleCanceled" />;
export const AuctionCanceledConfirmation = () => <Canceled textKey="nft.auctionCanceled" />;
