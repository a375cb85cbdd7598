/*
 * Closes the two levels: the page after level 1 offers to go on with the source of funds, the one
 * after level 2 confirms that the check is under way.
 */
import { useEffect } from 'react';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { getLoginStatus } from '../../core/tovraUser/actions.ts';
import { ConfirmationPage } from '../../ui/pages/ConfirmationPage.tsx';
import { Level1SubmittedPage } from '../Level1SubmittedPage.tsx';
import { useIntlKycNavigation } from './pages.ts';

export function IntlLevel1Submitted() {
  const { navigate } = useIntlKycNavigation();
  return <Level1SubmittedPage onLevel2={() => navigate('IntlSourceOfFunds')} />;
}

export function IntlSubmitted() {
  const dispatch = useAppDispatch();
  // Asks for the login status anew, as the stored one dates from before this page.
  useEffect(() => {
    dispatch(getLoginStatus());
  }, [dispatch]);
  return (
    <ConfirmationPage
      textTranslationKey="wereVerifyingNow"
      subtextTranslationKey="youWillBeNotifiedAfterCompletedProcess"
    />
  );
}
