import { useLocale } from '../../ui/locale/context.ts';
import { FormPage } from '../../ui/pages/FormPage.tsx';

/** How to take the selfie, before the camera opens. */
export function SelfiePage({ onNext }: { onNext: () => void }) {
  const { t } = useLocale();
  return (
    <FormPage
      heading={t('takeASelfie')}
      subtext={t('kyc.selfieInstruction')}
      button={{ children: t('form.next'), onPress: onNext }}
    />
  );
}
