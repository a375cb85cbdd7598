/*
 * Tells the user what to have at hand and starts the level that fits: name and address for level
 * 1, or the first page of level 2. The choice rests on the user in the store and on the fullKYC
 * param; the KYC fields are fetched on opening.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { KYCLevel } from '../../core/tovraUser/enums.ts';
import { selectTovraUser } from '../../core/tovraUser/selectors.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { getUserKycFields } from '../actions.ts';
import { StartPage } from '../StartPage.tsx';
import { type IntlKycPages, selectFirstLevel2Page, useIntlKycNavigation } from './pages.ts';

export function IntlStartKyc() {
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const { navigate } = useIntlKycNavigation();
  const { title, fullKYC } = useRoute<RouteProp<IntlKycPages, 'IntlStartKyc'>>().params ?? {};
  const { kycLevel = KYCLevel.ZERO, needsKyc2 } = useAppSelector(selectTovraUser) ?? {};
  const firstLevel2Page = useAppSelector(selectFirstLevel2Page);
  useEffect(() => {
    dispatch(getUserKycFields());
  }, [dispatch]);

  // A user not yet loaded counts as level ZERO. The two flags can both be true: level ZERO with
  // fullKYC lists all five items, while level ONE lists the photo of the ID alone.
  const isFull = kycLevel === KYCLevel.ONE || !!needsKyc2 || !!fullKYC;
  const asksWho = kycLevel === KYCLevel.ZERO && !needsKyc2;
  const needed = [
    ...(asksWho
      ? [t('form.placeholder.fullName'), t('dateOfBirth'), t('homeAddress'), t('form.placeholder.phoneNumber')]
      : []),
    ...(isFull ? [t('photoOfGovIssuedId')] : []),
  ];
  return (
    <StartPage
      title={isFull ? t('kyc.increaseDepositAndWithdrawalLimits') : (title ?? t('account.verifyYourIdentity'))}
      needed={needed}
      onNext={() => navigate(isFull ? firstLevel2Page : 'IntlNameAndDoBForm')}
    />
  );
}
