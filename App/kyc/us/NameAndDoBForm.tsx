/*
 * Asks for the name and date of birth and goes on to the address search. For a user whose state is
 * New York a prompt lies over the form first; closing it leaves the form open to him.
 */
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraState } from '../../core/tovraUser/selectors.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { NameAndDoBFormPage } from '../../ui/pages/NameAndDoBFormPage.tsx';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { useBackButtonAsCross } from '../useBackButtonAsCross.ts';
import { useUsKycNavigation } from './pages.ts';

export function NameAndDoBForm() {
  const { t } = useLocale();
  const { navigate } = useUsKycNavigation();
  const isInNewYork = useAppSelector(selectTovraState) === 'NY';
  // Starts as true but shows only together with the state, so the prompt also appears when the
  // state reaches the store later. Once accepted, it stays away until the page is mounted anew.
  const [isWarned, , accept] = useModalState(true);
  useBackButtonAsCross();
  return (
    <>
      <NameAndDoBFormPage onNext={() => navigate('KycAddressSearch')} />
      <PromptModal
        visible={isInNewYork && isWarned}
        titleText={t('kyc.looksLikeYoureInNY')}
        subText={t('kyc.nyNoOnboardYet')}
        buttonText={t('form.ok')}
        onButtonPress={accept}
      />
    </>
  );
}
