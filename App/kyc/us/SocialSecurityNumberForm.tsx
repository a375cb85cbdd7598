import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { useAppSelector } from '../../core/store/hooks.ts';
import { KYCLevel } from '../../core/tovraUser/enums.ts';
import { selectTovraUser, selectTovraUserKycFields } from '../../core/tovraUser/selectors.ts';
import { LinkLine } from '../../ui/buttons/LinkLine.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { FormPage } from '../../ui/pages/FormPage.tsx';
import { usePersonalLoad } from '../../ui/utils/usePersonalLoad.ts';
import { getUserKycFields } from '../actions.ts';
import { TaxNumberField } from '../TaxNumberField.tsx';
import { isTaxNumber } from '../taxNumber.ts';
import { type UsKycForm, type UsKycPages, useUsKycNavigation } from './pages.ts';
import { useOpenIdentityCheck } from './useOpenIdentityCheck.ts';
import { useSubmitKycLevel1 } from './useSubmitKycLevel1.ts';

export function SocialSecurityNumberForm() {
  const { t } = useLocale();
  const { navigate } = useUsKycNavigation();
  const { submitKyc1 = false } = useRoute<RouteProp<UsKycPages, 'SocialSecurityNumberForm'>>().params ?? {};
  const [{ socialSecurityNumber: number, phoneNumber, smsCode }, , replace] = useForm<UsKycForm>();
  const user = useAppSelector(selectTovraUser);
  const { jurisdiction, verifiedPhoneNumberCountry } = useAppSelector(selectTovraUserKycFields);
  const { isLoading } = usePersonalLoad(() => (jurisdiction ? [] : [getUserKycFields()]));
  // After level 1, age and phone decide where both ways lead.
  const isAsking = isLoading && !jurisdiction && !!user?.kycLevel;
  const [wasTried, setWasTried] = useState(false);
  const [apply, isApplying] = useSubmitKycLevel1();
  const openIdentityCheck = useOpenIdentityCheck();
  const isInvalid = wasTried && !isTaxNumber(number);

  const next = () => {
    setWasTried(true);
    if (!isTaxNumber(number)) return;
    if (submitKyc1) void apply();
    else openIdentityCheck();
  };
  const goWithout = () => {
    const none = { socialSecurityNumber: '' };
    replace(none);
    if (submitKyc1) return void apply(none);
    const provesCountry = (phoneNumber && smsCode) || jurisdiction === verifiedPhoneNumberCountry;
    if (provesCountry) return navigate(user?.verifiedPhone ? 'StripeCheck' : 'ProofOfAddress');
    navigate(user?.kycLevel === KYCLevel.ONE ? 'KycPhoneNumber' : 'ProofOfAddress');
  };

  return (
    <FormPage
      heading={t('socialSecurityNumber')}
      subtext={t('kyc.ssnOrAdditionDocs')}
      button={{
        children: t(submitKyc1 ? 'submit' : 'form.next'),
        onPress: next,
        loading: isApplying || isAsking,
        loadingText: isAsking ? t('loading...') : undefined,
      }}
    >
      <TaxNumberField
        value={number}
        onChange={(typed) => replace({ socialSecurityNumber: typed })}
        isInvalid={isInvalid}
      />
      <LinkLine
        link={t(submitKyc1 ? 'kyc.iDontHaveASSN' : 'notAUSCitizen?')}
        disabled={isApplying || isAsking}
        onPress={goWithout}
      />
    </FormPage>
  );
}
