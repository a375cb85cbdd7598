/*
 * Takes the texts typed for an auction's prices and turns them into checked numbers for the review
 * page. The texts live in the shared form and are read anew at each render, so the marks on the
 * rows and the check on pressing the button work from the same numbers. A press either marks what
 * is wrong and stays, or stores the numbers in the form and goes on. An edit leaves out the first
 * bid and the duration.
 */
import { useState } from 'react';
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { FormPage } from '../../ui/pages/FormPage.tsx';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { useSelectNftById } from '../hooks.ts';
import { useQuoteCoin } from '../NftPrice.tsx';
import { type AuctionPrices, findAuctionProblem, getQuoteCurrency, isPrice, readPrice } from '../rules/amounts.ts';
import { type AuctionForm, useAuctionNavigation } from './pages.ts';
import { AuctionDurationRow, NftPriceInputRow, ReservePriceRow } from './rows.tsx';

/** What the texts of the form say. The first bid of an auction that runs is not asked for. */
const readPrices = (form: AuctionForm, parse: (text: string) => number): AuctionPrices => ({
  initialPrice: form.edit ? 0 : readPrice(form.initialPrice, parse),
  reservationPrice: readPrice(form.reservationPrice, parse),
  price: readPrice(form.price, parse),
});

export function AuctionAmount() {
  const { t, parseLocalizedNumber } = useLocale();
  const [form, , replace] = useForm<AuctionForm>();
  const { navigate } = useAuctionNavigation();
  const { id, edit, initialPrice, duration } = form;
  const quoteCoin = useQuoteCoin(getQuoteCurrency(useSelectNftById(id)));
  // Nothing is marked as wrong before the first press; from then on the marks follow the typing.
  const [wasTried, setWasTried] = useState(false);
  const [isReserveTooLow, setIsReserveTooLow] = useState(false);
  const [isExplained, explain, hide] = useModalState();
  const prices = readPrices(form, parseLocalizedNumber);

  // The row gets the text as typed, not the number, so a half-typed "1," is not rewritten. Read in
  // de-DE, "1,5" is 1.5; in en-US it is NaN.
  const field = (name: keyof AuctionPrices) => ({
    quoteCoin,
    value: form[name],
    isWrong: wasTried && !isPrice(prices[name]),
    onChangeValue: (value: string) => replace({ [name]: value }),
  });
  const review = () => {
    setWasTried(true);
    // An empty first bid already counts as 0 in the prices read above; this makes the field show
    // it too.
    if (!initialPrice) replace({ initialPrice: '0' });
    const problem = findAuctionProblem(prices);
    // A first bid of 10 with a reserve of 9.99 ends here: both are readable, so no field is wrong
    // by itself and the reserve row needs its own mark.
    setIsReserveTooLow(problem === 'reserveTooLow');
    if (problem) return;
    // Has to come before the navigation: the review page takes these numbers and does not parse
    // the texts again.
    replace({ prices });
    navigate('NFTSellAuctionReview');
  };
  return (
    <FormPage
      header={{ showBackArrow: false, title: t(edit ? 'nft.editAuction' : 'nft.setAuction') }}
      button={{ variant: 'secondary', children: t('form.review'), onPress: review }}
      overlay={
        <PromptModal
          visible={isExplained}
          titleText={t('nft.reservePrice')}
          subText={t('nft.reservePriceDescription')}
          buttonText={t('form.ok')}
          onButtonPress={hide}
        />
      }
    >
      {!edit && <NftPriceInputRow {...field('initialPrice')} label={t('nft.initialBidPrice')} />}
      <ReservePriceRow
        {...field('reservationPrice')}
        error={isReserveTooLow}
        onIconPress={explain}
        onChangeValue={(value) => {
          // This handler stands after the spread and so replaces the one from field; it must store
          // the text itself.
          replace({ reservationPrice: value });
          setIsReserveTooLow(false);
        }}
      />
      <NftPriceInputRow {...field('price')} label={t('nft.buyNowPriceOptional')} />
      {!edit && <AuctionDurationRow value={duration} onChangeValue={(value) => replace({ duration: value })} />}
    </FormPage>
  );
}
