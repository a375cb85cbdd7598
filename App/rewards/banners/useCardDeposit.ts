/*
 * Builds the press handler shared by the deposit banner and the deposit card. The choice of screen
 * is handed to useGenericPaymentRailsPress as a callback, along with one title for both its KYC
 * cases.
 */
import { useGenericPaymentRailsPress } from '../../account/useGenericPaymentRailsPress.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { hasLinkedCard } from '../../deposit/card/useSelectedCard.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { selectCircleCards } from '../../wallet/wallets/selectors.ts';

/** A press handler: deposits by card, or links the first one. */
export function useCardDeposit() {
  // Takes the store instead of a selector: the linked cards are read at the moment of the press,
  // and a change to them does not render the caller again.
  const { getState } = useAppStore();
  const { t } = useLocale();
  const title = t('cards.enableCreditDebitCardDeposits');
  return useGenericPaymentRailsPress(
    () => {
      if (hasLinkedCard(selectCircleCards(getState()))) mainNav.navigate('CreditDebitCardDepositStack');
      else mainNav.navigate('Modal_CreditDebitCardStack', { deposit: true });
    },
    { intlKycTitle: title, usKycTitle: title },
  );
}
