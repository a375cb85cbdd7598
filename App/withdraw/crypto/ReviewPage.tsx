import { ReviewPage as Review, type ReviewPageProps } from '../review/ReviewPage.tsx';
import { useWithdrawCryptoStackNavigation } from './navigation.ts';
import { useCodeEmail } from './useWithdrawalMail.ts';

export function ReviewPage(props: ReviewPageProps) {
  const { navigate } = useWithdrawCryptoStackNavigation();
  return (
    <Review
      {...props}
      mail={useCodeEmail(false)}
      onConfirm={(isMailed) => navigate(isMailed ? 'WithdrawCryptoCheckEmail' : 'WithdrawCryptoEnterAuthCode')}
    />
  );
}
