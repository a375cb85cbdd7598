/*
 * Shows the new authenticator key and leads on to the page where its first code is entered.
 */
import { useLocale } from '../../ui/locale/context.ts';
import { FormPage } from '../../ui/pages/FormPage.tsx';
import { SecretKey } from '../authenticator/SecretKey.tsx';
import { useCodeSize } from '../authenticator/useCodeSize.ts';
import { useAuthenticatorNavigation } from './pages.ts';
import { useNewSeed } from './useNewSeed.ts';

export function AuthenticatorSecret() {
  const { t } = useLocale();
  const { navigate } = useAuthenticatorNavigation();
  const [seed, askForSeed] = useNewSeed();
  // The button has two tasks. With a seed it goes on; without one it asks for the seed again and
  // stays, so nobody reaches the code page without a key.
  return (
    <FormPage
      header={{ showDismiss: false }}
      heading={t('account.updateAuthenticator')}
      subtext={t('security.scanQRCopySecretToAuthenticatorApp')}
      button={{ children: t('form.next'), onPress: () => (seed ? navigate('AuthenticatorInput') : void askForSeed()) }}
    >
      <SecretKey seed={seed} size={useCodeSize()} />
    </FormPage>
  );
}
