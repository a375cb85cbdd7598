/*
 * Asks an owner to confirm accepting a bid. The terms serve as both content and switch: it is
 * visible while they are set, and hands back exactly those shown.
 */
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { useWritePrice } from '../NftPrice.tsx';

export interface BidTerms {
  price: number;
  currency: string;
}

interface Props {
  /** Of the bid that it was opened for. */
  terms: BidTerms | undefined;
  dismiss: () => void;
  onAccept: (terms: BidTerms) => void;
}

export function AcceptBidPrompt({ terms, dismiss, onAccept }: Props) {
  const { t } = useLocale();
  // The hook must run even without terms, so a currency stands in; no price is written then.
  const write = useWritePrice(terms?.currency || 'USD');
  return (
    <PromptModal
      visible={!!terms}
      titleText={t('nft.acceptBid')}
      subText={terms && t('nft.yourCurrentHighestBid', { bid: write(terms.price) })}
      buttonText={t('nft.accept')}
      onButtonPress={() => terms && onAccept(terms)}
      textOptionText={t('form.notNow')}
      onTextOptionPress={dismiss}
    />
  );
}
