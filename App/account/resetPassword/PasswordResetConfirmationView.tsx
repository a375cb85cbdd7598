import { useEffect } from 'react';
import { resetNavigationwithoutRoute } from '../../shell/open/withoutRoute.ts';
import { ConfirmationPage } from '../../ui/pages/ConfirmationPage.tsx';

/** Also ends the forced renewal, should one be open beneath. */
export function PasswordResetConfirmationView() {
  useEffect(() => resetNavigationwithoutRoute('ForceRotatePasswordStack'), []);
  return <ConfirmationPage textTranslationKey="account.passwordHasBeenReset" />;
}
