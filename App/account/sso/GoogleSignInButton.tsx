import { useLocale } from '../../ui/locale/context.ts';
import { GoogleLogo } from './GoogleLogo.tsx';
import { WayInButton } from './WayInButton.tsx';

export function GoogleSignInButton({ onContinue }: { onContinue: () => void }) {
  const { t } = useLocale();
  return <WayInButton icon={<GoogleLogo />} text={t('account.signInByGoogle')} onPress={onContinue} />;
}
