/*
 * Collects an amount and a card, and moves on once both hold up. Typing writes the text and its
 * number into the form that the flow's pages share. The press on Next then checks in turn that the
 * amount is above zero, that there is a card, that it is approved and that the limit is kept; a
 * failed check ends the press. Two of these steps may ask the exchange, and after such a wait the
 * press is dropped if the page is no longer in front.
 */
import { useState } from 'react';
import { useAppStore } from '../../core/store/hooks.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { useContactSupport } from '../../shell/open/useContactSupport.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { AmountPage, MaximumLine } from '../../ui/pages/AmountPage.tsx';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useIsInFront } from '../../ui/utils/useIsInFront.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { getCircleCards } from '../../wallet/rails/cards.ts';
import type { CircleCardRecord } from '../../wallet/wallets/records.ts';
import { selectCircleCards } from '../../wallet/wallets/selectors.ts';
import { FundingSourceRow } from '../amount/FundingSourceRow.tsx';
import { LimitsPrompt } from '../amount/LimitsPrompt.tsx';
import { getCardLimit } from '../amount/limits.ts';
import { useDepositLimit } from '../amount/useDepositLimit.ts';
import { ChangeCardSource } from './ChangeCardSource.tsx';
import { type CardDepositForm, useCardDepositNavigation } from './pages.ts';
import { findCard, useChangeCardOnAdd, useSelectedCard } from './useSelectedCard.ts';

/** How much, and from which card. */
export function CardAmountFormView() {
  const { t, parseLocalizedNumber } = useLocale();
  const { navigate } = useCardDepositNavigation();
  const { dispatch, getState } = useAppStore();
  const [{ amount, assetSymbol, cardId, cvv, size }, , replace] = useForm<CardDepositForm>();
  const coin = useTovraCoinBySymbol(assetSymbol);
  const [shownCard, choose] = useSelectedCard();
  useChangeCardOnAdd();
  const { limit, isReading, readAgain, explain } = useDepositLimit(getCardLimit);
  // Set by a press without an amount and cleared by the next keystroke.
  const [wasEmpty, setWasEmpty] = useState(false);
  const [wasOver, setWasOver] = useState(false);
  const [isLimitShown, showLimit, hideLimit] = useModalState();
  const [isStateShown, showState, hideState] = useModalState();
  const [isSourceShown, showSources, hideSources] = useModalState();
  const isInFront = useIsInFront();

  const next = useAsyncCallbackWithLock(async () => {
    // Written as a negation so that NaN, which stands for no amount, is refused along with 0. With
    // "amount <= 0" NaN would pass, as every comparison with it is false.
    if (!(amount > 0)) return setWasEmpty(true);
    let card = shownCard;
    if (!card) {
      // They may not have loaded.
      if ((await dispatch(getCircleCards())).error || !isInFront()) return;
      // Taken from the store, since shownCard still holds what this render saw before the request.
      card = findCard(selectCircleCards(getState()), cardId);
      if (!card) return showSources();
    }
    // Comes before the limit, so that a card which cannot pay causes no further request.
    if (card.status !== 'approved') return showState();
    // An amount within a known limit needs no request. With a stored maximum of 500, 400 goes
    // straight on, while 600 has the limits read again: it passes if the maximum is now 1000 and
    // is refused if it is still 500.
    if (!limit || amount > limit.maximum) {
      const known = await readAgain();
      if (!isInFront()) return;
      // What nobody can tell here, the exchange judges.
      if (known && amount > known.maximum) {
        setWasOver(true);
        return showLimit();
      }
    }
    // The amount of this press, whatever was typed while it waited.
    replace({ cardId: card.id, size, amount });
    // A form that already holds a code, such as one passed in when the flow was opened, skips the
    // page that asks for it.
    navigate(cvv ? 'CardDepositReview' : 'CardSecurityCode');
  });
  return (
    <AmountPage
      coin={coin}
      size={size}
      setSize={(typed) => {
        // Parsed at each keystroke and stored together with its text, so that the two stay in
        // step.
        replace({ size: typed, amount: parseLocalizedNumber(typed) });
        setWasEmpty(false);
      }}
      isWrong={wasEmpty}
      source={
        <FundingSourceRow iconName="Card" name={shownCard?.name} mask={shownCard?.data?.mask} onPress={showSources} />
      }
      button={{ children: t('form.next'), loading: isReading, onPress: next }}
      overlay={
        <>
          <LimitsPrompt visible={isLimitShown} dismiss={hideLimit} coin={coin} limit={limit} />
          <NotApprovedPrompt visible={isStateShown} dismiss={hideState} card={shownCard} showSources={showSources} />
          <ChangeCardSource
            visible={isSourceShown}
            dismiss={hideSources}
            selectedId={shownCard?.id}
            onSelect={choose}
          />
        </>
      }
    >
      <MaximumLine coin={coin} isWrong={wasOver} onPress={explain(showLimit)}>
        {limit?.maximum}
      </MaximumLine>
    </AmountPage>
  );
}

interface PromptProps {
  visible: boolean;
  dismiss: () => void;
  card: CircleCardRecord | undefined;
  showSources: () => void;
}

/** Why the card cannot pay, and what can be done about it. */
function NotApprovedPrompt({ visible, dismiss, card, showSources }: PromptProps) {
  const { t } = useLocale();
  const contactSupport = useContactSupport('Card not approved', { category: 'CARD_DEPOSIT_ISSUE' });
  // False without a card as well, which is why card.id can be read further down with no check of
  // its own.
  const isAwaited = card?.depositVerificationStatus === 'awaitingVerification';
  // Closes this prompt before the action starts, so that the sheet of sources does not open while
  // the prompt is still up.
  const then = (action: () => void) => () => {
    dismiss();
    action();
  };
  // Used only if the status is not pending, as that has a text of its own. The second option goes
  // by isAwaited alone, so a pending card that awaits verification is still offered the way to
  // verify it.
  const reason = isAwaited ? 'cards.yourCardIsPendingVerification' : 'cards.cardRejected';
  return (
    <PromptModal
      visible={visible}
      titleText={t('cards.notApproved')}
      subText={t(card?.status === 'pending' ? 'cards.approvalPending' : reason)}
      buttonText={t('contactSupport')}
      onButtonPress={then(contactSupport)}
      textOptionText={t(isAwaited ? 'cards.verifyCard' : 'changeSource')}
      onTextOptionPress={then(isAwaited ? () => mainNav.navigate('VerifyCard', { id: card.id }) : showSources)}
    />
  );
}
