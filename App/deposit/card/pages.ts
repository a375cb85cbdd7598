import { useFormStackNavigation } from '../../ui/form/useFormStackNavigation.ts';
import type { TypedAmount } from '../amount/typed.ts';

/** Everything about a new card. It lives as long as the flow, and is stored nowhere. */
export interface CardLinkForm {
  firstName: string;
  lastName: string;
  /** In groups of four. */
  cardNumber: string;
  /** "12/27" */
  cardExpiration: string;
  cardSecurityCode: string;
  addressLine1: string;
  addressLine2: string;
  city: string;
  state: string;
  postalCode: string;
  /** Three letters. */
  countryCode: string;
  /** The card is to pay right after. */
  deposit?: boolean;
}

export interface CardLinkPages {
  CardDetailsForm: undefined;
  CardAddressForm: undefined;
  CardAdded: { id: string };
  /** Why, in the user's language. */
  CardRejected: { message?: string } | undefined;
  VerifyCard: { id: string; deposit?: boolean };
  CreditDebitCardDepositStack: { id?: string; cvv?: string } | undefined;
}
export const useCardLinkNavigation = useFormStackNavigation<CardLinkPages>;

export interface CardDepositForm extends TypedAmount {
  /** Cards pay in dollars. */
  assetSymbol: string;
  /** Empty: the first of the linked cards that can pay. */
  cardId: string;
  /** Belongs to the card. Empty until it is typed. */
  cvv: string;
  /** Of a payment that the card's issuer still asks about. */
  check?: CardCheck;
}

/** Where the issuer asks, and what about: the same payment is not made again while its answer is open. */
interface CardCheck {
  url: string;
  cardId: string;
  amount: number;
}

export interface CardDepositPages {
  CardAmountForm: undefined;
  CardSecurityCode: undefined;
  CardDepositReview: undefined;
  CardDepositConfirmNeeded: undefined;
  CardDepositConfirmation: { processing?: boolean } | undefined;
}
export const useCardDepositNavigation = useFormStackNavigation<CardDepositPages>;
