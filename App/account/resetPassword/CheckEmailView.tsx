import { type RouteProp, useRoute } from '@react-navigation/native';
import { CheckVerificationEmail } from '../../ui/pages/CheckVerificationEmail.tsx';
import { type LoginPages, useLoginNavigation } from '../signIn/pages.ts';

/** Says the same whether or not there is an account: nobody learns here who has one. */
export function CheckEmailView() {
  const { navigate } = useLoginNavigation();
  const { params } = useRoute<RouteProp<Pick<LoginPages, 'Confirm Email'>>>();
  return (
    <CheckVerificationEmail
      textTranslationKey="account.linkedAccountWillReceiveEmail"
      enterCodeManually={() => navigate('ResetPasswordView', params)}
    />
  );
}
