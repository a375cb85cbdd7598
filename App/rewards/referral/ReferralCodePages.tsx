import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { ConfirmationPage } from '../../ui/pages/ConfirmationPage.tsx';
import { ReferralUpdateForm } from '../../ui/pages/ReferralUpdateForm.tsx';
import type { ReferralCodePageParams } from './pages.ts';

export function ReferralCodeForm() {
  const { navigate } = useNavigation<NavigationProp<ReferralCodePageParams>>();
  return (
    <ReferralUpdateForm
      onSubmit={(success, subtextTranslationKey) => {
        if (success) navigate('ReferralCodeApplied', { subtextTranslationKey });
      }}
    />
  );
}

export function ReferralCodeApplied() {
  const { subtextTranslationKey } = useRoute<RouteProp<ReferralCodePageParams, 'ReferralCodeApplied'>>().params ?? {};
  return <ConfirmationPage textTranslationKey="rewards.codeApplied" subtextTranslationKey={subtextTranslationKey} />;
}
