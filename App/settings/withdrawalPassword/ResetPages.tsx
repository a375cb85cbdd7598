/*
 * Takes the withdrawal password off with the code of a mailed link, then says that it is done. The
 * code travels from the route's params into the removal request, and the shared change hook sends
 * that request and judges its outcome. Only an accepted change moves on to the confirmation, whose
 * button pops the main navigation to its top.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useInvestGate } from '../../account/useInvestGate.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectIsUserTovraAuthenticated } from '../../core/tovraUser/selectors.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { ConfirmationPage } from '../../ui/pages/ConfirmationPage.tsx';
import { FormPage } from '../../ui/pages/FormPage.tsx';
import { removeWithdrawalPassword } from '../actions.ts';
import { useWithdrawalPasswordNavigation, type WithdrawalPasswordPages } from './pages.ts';
import { useChangePassword } from './useChangePassword.ts';

/** Where the mailed link lands: its code stands in for the forgotten password. */
export function WithdrawalPasswordResetPage() {
  const { t } = useLocale();
  const navigation = useWithdrawalPasswordNavigation();
  // Params may be undefined, and destructuring undefined would throw; with the empty object
  // reset_token is merely undefined.
  const { reset_token } =
    useRoute<RouteProp<Pick<WithdrawalPasswordPages, 'WithdrawalPasswordResetPage'>>>().params ?? {};
  const isOnExchange = useAppSelector(selectIsUserTovraAuthenticated);
  const signIn = useInvestGate(() => undefined);
  const { change, isChanging } = useChangePassword();
  // Announcing that no password is left lets the hook settle a lost or refused answer by reading
  // the login status: there before and gone now counts as done.
  const submit = () =>
    change(removeWithdrawalPassword({ reset_token }), {
      isSetAfter: false,
      doneText: 'successfullyDisabled',
      // Replacing drops this page from the stack, so going back from the confirmation cannot
      // return to a code that has been used.
      goOn: () => navigation.replace('WithdrawalPasswordResetConfirmation'),
    });
  return (
    <FormPage
      header={{ showBackArrow: false }}
      heading={t('form.disablePassword')}
      subtext={t('withdrawalAddresses.disablePasswordLong')}
      button={{
        children: t('form.disablePassword'),
        loading: isChanging,
        // The mail may be opened where nobody is signed in. The page waits beneath the sign-in, with its code.
        onPress: () => (isOnExchange ? void submit() : signIn()),
      }}
    />
  );
}

export function WithdrawalPasswordResetConfirmation() {
  return (
    <ConfirmationPage
      textTranslationKey="withdrawalPasswords.withdrawalPasswordResetSuccessful"
      onDone={mainNav.popToTop}
    />
  );
}
