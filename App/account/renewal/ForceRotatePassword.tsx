/*
 * Has the user renew the password by mail: a press sends the mail, and the page that tells of it
 * opens only if send reports success.
 */
import { selectTovraUserNeedsPasswordReset } from '../../core/tovraUser/selectors.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { FormPage } from '../../ui/pages/FormPage.tsx';
import { useIsRenewalDue, usePasswordNavigation } from './pages.ts';
import { usePasswordMail } from './usePasswordMail.tsx';

export function ForceRotatePassword() {
  const { t } = useLocale();
  const { navigate } = usePasswordNavigation();
  // While the renewal is due the page offers no way to close it; the back arrow is left out in
  // either case.
  const isDue = useIsRenewalDue(selectTovraUserNeedsPasswordReset);
  const { send, isBusy, view } = usePasswordMail();
  const submit = async () => {
    if (await send()) navigate('ForceRotatePasswordCheckEmail');
  };
  return (
    <FormPage
      header={{ showBackArrow: false, showDismiss: !isDue }}
      heading={t('account.updatePassword')}
      subtext={t('account.rotatePasswordNew')}
      button={{ children: t('account.updatePassword'), loading: isBusy, onPress: () => void submit() }}
      overlay={view}
    />
  );
}
