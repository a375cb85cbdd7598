import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { getFeatureSupport } from '../../core/region/actions.ts';
import { selectTradingDisabledStates } from '../../core/region/selectors.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { KYCLevel } from '../../core/tovraUser/enums.ts';
import { selectTovraUser } from '../../core/tovraUser/selectors.ts';
import { LinkLine } from '../../ui/buttons/LinkLine.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { getUserKycFields } from '../actions.ts';
import { StartPage } from '../StartPage.tsx';
import { type UsKycPages, useUsKycNavigation } from './pages.ts';
import { useOpenTerms } from './useOpenTerms.ts';

export function StartKyc() {
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const { navigate } = useUsKycNavigation();
  const { title } = useRoute<RouteProp<UsKycPages, 'StartKyc'>>().params ?? {};
  const user = useAppSelector(selectTovraUser);
  const disabledStates = useAppSelector(selectTradingDisabledStates);
  const openTerms = useOpenTerms();
  const isNew = (user?.kycLevel ?? KYCLevel.ZERO) === KYCLevel.ZERO;
  const needsNumber = !isNew || !!user?.needsKyc2;
  useEffect(() => {
    dispatch(getFeatureSupport());
    dispatch(getUserKycFields());
  }, [dispatch]);
  return (
    <StartPage
      title={title ?? t(isNew ? 'account.verifyYourIdentity' : 'kyc.increaseDepositAndWithdrawalLimits')}
      needed={
        needsNumber
          ? [`${t('socialSecurityNumberSSN')} ${t('OR')} ${t('kyc.phoneIfNotUS')}`, t('photoOfGovIssuedId')]
          : [t('form.placeholder.fullName'), t('dateOfBirth'), t('homeAddress')]
      }
      onNext={() => navigate(needsNumber ? 'SocialSecurityNumberForm' : 'NameAndDoBForm')}
    >
      {isNew && disabledStates.includes('NY') && (
        <LinkLine text={t('kyc.nyNotOnboarded')} link={t('moreDetailsHere')} onPress={openTerms} />
      )}
    </StartPage>
  );
}
