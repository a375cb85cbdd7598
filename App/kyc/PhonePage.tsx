import type { ReactNode } from 'react';
import { useForm } from '../ui/form/useForm.ts';
import { PhoneNumberInput } from '../ui/inputs/PhoneNumberInput.tsx';
import { useLocale } from '../ui/locale/context.ts';
import { FormError, FormPage } from '../ui/pages/FormPage.tsx';

interface Props {
  countryCode: string;
  /** Too short, or with a dialling code that is none. */
  isInvalid: boolean;
  onCountryTelCodeChange?: (code: string) => void;
  onSubmit: () => void;
  loading: boolean;
  /** Under the field, in place of the error. */
  note?: ReactNode;
}

/** Asks for a phone number, into the form. Another number loses its code: applications with both would be refused. */
export function PhonePage({ countryCode, isInvalid, onCountryTelCodeChange, onSubmit, loading, note }: Props) {
  const { t } = useLocale();
  const [{ telCountryCode, phoneNumber }, , replace] =
    useForm<Record<'telCountryCode' | 'phoneNumber' | 'smsCode', string>>();
  return (
    <FormPage
      heading={t('form.placeholder.phoneNumber')}
      subtext={t('kyc.sendVerificationToPhoneNumberToVerifyCountry')}
      button={{ children: t('form.next'), onPress: onSubmit, loading }}
    >
      <PhoneNumberInput
        autoFocus
        countryCode={countryCode}
        enableCountryTelCode
        countryTelCodeValue={telCountryCode}
        onCountryTelCodeChange={(code) => {
          onCountryTelCodeChange?.(code);
          replace({ telCountryCode: code, smsCode: '' });
        }}
        highlightBorder={isInvalid}
        placeholder={t('form.placeholder.phoneNumber')}
        returnKeyType="next"
        submitBehavior="submit"
        value={phoneNumber}
        onChangeText={(number) => replace({ phoneNumber: number, smsCode: '' })}
        onSubmitEditing={onSubmit}
      />
      {note ?? <FormError visible={isInvalid}>{t('phoneNumberMustBeFilledIn')}</FormError>}
    </FormPage>
  );
}
