/*
 * Takes the home address of an American applicant, found by search or typed by hand; both ways
 * lead on to the phone number. The typed form compares its state with the list of closed states in
 * the store, and on a match shows a prompt in place of the next page.
 */
import { useEffect } from 'react';
import { getFeatureSupport } from '../../core/region/actions.ts';
import { selectTradingDisabledStates } from '../../core/region/selectors.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { AddressAutocompletePage } from '../../ui/pages/AddressAutocompletePage.tsx';
import { AddressFormPage } from '../../ui/pages/AddressFormPage.tsx';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { type UsKycForm, useUsKycNavigation } from './pages.ts';
import { useOpenTerms } from './useOpenTerms.ts';

export function KycAddressSearch() {
  const { navigate } = useUsKycNavigation();
  return (
    <AddressAutocompletePage
      heading="homeAddress"
      subtext="weNeedYourAddressByLaw"
      onManualEntry={() => navigate('KycAddressForm')}
      onNext={() => navigate('KycPhoneNumber')}
    />
  );
}

export function KycAddressForm() {
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const { navigate } = useUsKycNavigation();
  const [{ state }] = useForm<UsKycForm>();
  const disabledStates = useAppSelector(selectTradingDisabledStates);
  const [isRestricted, showRestriction, hideRestriction] = useModalState();
  const openTerms = useOpenTerms();
  // Asked for at each opening of the form and not awaited; next() goes by the list the store holds
  // at the latest render.
  useEffect(() => {
    dispatch(getFeatureSupport());
  }, [dispatch]);
  // The match is exact, so `state` must be written as the list writes it. On a match the user
  // stays on the form and can change the address and try again.
  const next = () => (disabledStates.includes(state) ? showRestriction() : navigate('KycPhoneNumber'));
  return (
    <>
      <AddressFormPage heading="homeAddress" subtext="weNeedYourAddressByLaw" onNext={next} />
      <PromptModal
        visible={isRestricted}
        titleText={t('restrictedRegion')}
        subText={t('vellarinDoesNotOnboardAccountsFromRestrictedStates')}
        buttonText={t('form.ok')}
        onButtonPress={hideRestriction}
        textOptionText={t('moreDetailsHere')}
        onTextOptionPress={() => {
          // The prompt goes first, so that it does not stay over the terms.
          hideRestriction();
          openTerms();
        }}
      />
    </>
  );
}
