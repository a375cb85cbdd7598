import { useLocale } from '../../ui/locale/context.ts';
import { VendorPageModal } from '../../ui/pages/VendorPageModal.tsx';
import { type ApplePage, isFromApple } from '../../vendors/appleSignIn';

interface Props {
  page: ApplePage;
  /** With the fields of Apple's form; null when the user closed it, or declined. */
  onEnd: (answer: Record<string, string> | null) => void;
}

/** Apple's page, on phones that know nothing of Apple. */
export function AppleWindow({ page, onEnd }: Props) {
  const { t } = useLocale();
  return (
    <VendorPageModal
      url={page.url}
      title={t('account.signInByApple')}
      dismiss={() => onEnd(null)}
      // Should the form go out all the same, nothing more can come of it here.
      findEnd={(address) => (address.startsWith(page.redirect) ? null : undefined)}
      onEnd={onEnd}
      injectedJavaScriptBeforeContentLoaded={page.script}
      onMessage={(text, address) => {
        if (!isFromApple(address)) return;
        const answer = JSON.parse(text);
        onEnd(answer.id_token ? answer : null);
      }}
    />
  );
}
