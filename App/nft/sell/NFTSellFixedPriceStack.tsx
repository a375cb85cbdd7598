/*
 * Sells an NFT at a fixed price in three pages: amount, review and confirmation. The form holds
 * the typed text as size and, once it passes the check, the number as amount, which the review
 * works with. The currency of the NFT decides the smallest price, the decimals and the rounding of
 * the fee. Submitting puts the NFT on display where needed, then makes the offer, and confirms if
 * that succeeds.
 */
import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { createFormStackSequence, type FormStackScreens } from '../../ui/form/createFormStackSequence.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { AmountPage } from '../../ui/pages/AmountPage.tsx';
import { ConfirmationPage } from '../../ui/pages/ConfirmationPage.tsx';
import { OrderConfirmationRow } from '../../ui/rows/OrderConfirmationRow.tsx';
import { useSelectNftById } from '../hooks.ts';
import { NftPrice, useQuoteCoin } from '../NftPrice.tsx';
import { OrderReview } from '../OrderReview.tsx';
import { getDecimals, getQuoteCurrency, isSalePrice, splitSale } from '../rules/amounts.ts';
import { type FixedPriceForm, type FixedPricePages, startFixedPrice, useFixedPriceNavigation } from './pages.ts';
import { useListing } from './useListing.ts';

function SellAmount() {
  const { t, parseLocalizedNumber } = useLocale();
  const [{ id, edit, size }, , replace] = useForm<FixedPriceForm>();
  const { navigate } = useFixedPriceNavigation();
  const coin = useQuoteCoin(getQuoteCurrency(useSelectNftById(id)));
  // Set by pressing the button and cleared by the next change of the text, so nobody is told off
  // while typing.
  const [isWrong, setIsWrong] = useState(false);
  const review = () => {
    const amount = parseLocalizedNumber(size);
    // In a fiat currency the price must be above 1: 1 is refused, 1.01 passes. Otherwise anything
    // above 0 will do. Text that cannot be read is NaN and is refused in both cases.
    if (!isSalePrice(amount, coin.fiat)) return setIsWrong(true);
    // Stored before leaving, because the review reads amount and not the text.
    replace({ amount });
    navigate('NFTSellFixedPriceReview');
  };
  return (
    <AmountPage
      title={t(edit ? 'editPrice' : 'nft.setPrice')}
      coin={coin}
      size={size}
      setSize={(text) => {
        replace({ size: text });
        setIsWrong(false);
      }}
      decimals={getDecimals(coin.fiat)}
      isWrong={isWrong}
      button={{ variant: 'secondary', children: t('form.review'), onPress: review }}
    />
  );
}

function SellReview() {
  const { t } = useLocale();
  // Without an amount the price is NaN, which sell refuses.
  const [{ id, amount: price = Number.NaN }] = useForm<FixedPriceForm>();
  const { finish } = useFixedPriceNavigation();
  const nft = useSelectNftById(id);
  const currency = getQuoteCurrency(nft);
  // At 149.99 in fiat the fee is 3 and the owner receives 146.99, both in whole cents. At 1.234 in
  // a coin they are 0.02468 and 1.20932.
  const { fee, proceeds } = splitSale(price, useQuoteCoin(currency).fiat);
  const { display, offer } = useListing(id);
  const sell = async () => {
    // Written as a negation so that NaN is caught as well; price <= 0 would let it through.
    if (!(price > 0)) return false;
    const showing = display();
    // The offer waits for the display to finish; if display returns nothing, it goes out directly.
    if (showing) await showing;
    // A failed offer leaves the user on the review, with the form as it was.
    if (!(await offer(price, currency))) return false;
    finish('NFTSellFixedPriceConfirmation');
    return true;
  };
  // The label is a translation key, not finished text.
  const row = (label: string, amount: number) => (
    <OrderConfirmationRow border label={t(label)} value={<NftPrice currency={currency}>{amount}</NftPrice>} />
  );
  return (
    <OrderReview title={t('nft.sellNFT')} nft={nft} pictureSize={150} variant="secondary" onSubmit={sell}>
      {row('price', price)}
      {row('fee', fee)}
      {row('nft.youWillReceive', proceeds)}
    </OrderReview>
  );
}

const SellConfirmation = () => <ConfirmationPage textTranslationKey="nft.nftListedForSale" buttonVariant="secondary" />;

const Stack = createFormStackSequence(
  'NFTSellFixedPriceStack',
  {
    NFTSellFixedPriceAmount: SellAmount,
    NFTSellFixedPriceReview: SellReview,
    NFTSellFixedPriceConfirmation: SellConfirmation,
  } satisfies FormStackScreens<FixedPricePages>,
  startFixedPrice,
);

/** Offers an NFT at a price, or changes that. */
export function NFTSellFixedPriceStack() {
  const { localizeNumber } = useLocale();
  const { id } = useRoute().params as { id: string };
  const nft = useSelectNftById(id);
  const { fiat } = useQuoteCoin(getQuoteCurrency(nft));
  // The form opens at once with what the store has, with no loading step for a change of price.
  return <Stack additionalFormInitialStateContext={{ nft, isFiat: fiat, localizeNumber }} />;
}
