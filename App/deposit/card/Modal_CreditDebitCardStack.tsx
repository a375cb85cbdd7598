import { useState } from 'react';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraRegion, selectTovraUserKycFields } from '../../core/tovraUser/selectors.ts';
import { createFormStackSequence, type FormStackScreens } from '../../ui/form/createFormStackSequence.tsx';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { isOldEnoughForWarning } from '../prompts/isOldEnoughForWarning.ts';
import { CardAddressForm } from './CardAddressForm.tsx';
import { CardDetailsForm } from './CardDetailsForm.tsx';
import { CardAdded, CardRejected } from './CardResultPages.tsx';
import { CreditDebitCardDepositStackWithoutDismiss } from './CreditDebitCardDepositStack.tsx';
import { writeName } from './cardRules.ts';
import { LinkCardDisclaimerModal } from './LinkCardDisclaimerModal.tsx';
import type { CardLinkForm, CardLinkPages } from './pages.ts';
import { VerifyNewCard } from './VerifyCard.tsx';

/** What the exchange already knows of the user. */
function startCardLinkForm(state: RootState): CardLinkForm {
  const { fullLegalName = '', jurisdiction, parsedAddress, stateProvinceRegion = '' } = selectTovraUserKycFields(state);
  const names = writeName(fullLegalName).trim().split(/\s+/);
  return {
    firstName: names[0] ?? '',
    lastName: names.at(-1) ?? '',
    cardNumber: '',
    cardExpiration: '',
    cardSecurityCode: '',
    addressLine1: '',
    addressLine2: '',
    city: '',
    state: stateProvinceRegion,
    postalCode: parsedAddress?.postalCode ?? '',
    countryCode: jurisdiction || (selectTovraRegion(state) === TOVRA_REGIONS.TOVRA_US ? 'USA' : ''),
  };
}

const Stack = createFormStackSequence(
  'Modal_CreditDebitCardStack',
  {
    CardDetailsForm,
    CardAddressForm,
    CardAdded,
    CardRejected,
    VerifyCard: VerifyNewCard,
    CreditDebitCardDepositStack: CreditDebitCardDepositStackWithoutDismiss,
  } satisfies FormStackScreens<CardLinkPages>,
  ({ deposit }, known: CardLinkForm): CardLinkForm => ({ ...known, deposit }),
);

/** Links a card, and may go on to a deposit from it. */
export function Modal_CreditDebitCardStack() {
  const { getState } = useAppStore();
  const [form] = useState(() => startCardLinkForm(getState()));
  const isWarned = useAppSelector((state) => isOldEnoughForWarning(selectTovraUserKycFields(state).dateOfBirth));
  const [isWarningShown, , hideWarning] = useModalState(isWarned);
  return (
    <>
      <Stack additionalFormInitialStateContext={{ ...form }} />
      <LinkCardDisclaimerModal visible={isWarningShown} dismiss={hideWarning} />
    </>
  );
}
