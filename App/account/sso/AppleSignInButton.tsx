import { useLocale } from '../../ui/locale/context.ts';
import { AppleLogo } from './AppleLogo.tsx';
import { WayInButton } from './WayInButton.tsx';

export function AppleSignInButton({ onContinue }: { onContinue: () => void }) {
  const { t } = useLocale();
  return <WayInButton icon={<AppleLogo />} text={t('account.signInByApple')} onPress={onContinue} />;
}
