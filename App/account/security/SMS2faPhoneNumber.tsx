import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { setupSMS } from '../../core/tovraUser/actions.ts';
import { TOVRA_MFA } from '../../core/tovraUser/enums.ts';
import { selectTovraCountry } from '../../core/tovraUser/selectors.ts';
import { takeBackBanner } from '../../ui/banners/banner.ts';
import { dialingCodes } from '../../ui/inputs/dialingCodes.ts';
import { PhoneNumberInput } from '../../ui/inputs/PhoneNumberInput.tsx';
import { isValidCountryTelCode, isValidPhoneNumber, toReachableNumber } from '../../ui/inputs/phoneNumber.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useIsInFront } from '../../ui/utils/useIsInFront.ts';
import { useMFAType } from '../useMFAType.ts';
import { useSecurityForm, useSecurityNavigation } from './pages.ts';

export function SMS2faPhoneNumber() {
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const { navigate } = useSecurityNavigation();
  const isInFront = useIsInFront();
  const present = useMFAType();
  const country = useAppSelector(selectTovraCountry);
  const [{ phoneNumber, telCountryCode }, replace] = useSecurityForm();
  const [wasTried, setWasTried] = useState(false);
  const [isBusy, setIsBusy] = useState(false);
  const isValid =
    isValidPhoneNumber(phoneNumber) && telCountryCode.startsWith('+') && isValidCountryTelCode(telCountryCode);

  const filled = useRef(telCountryCode);
  const fillIn = useEffectEvent((code: string) => {
    // A code that was typed stays, and a number keeps the code with which it was typed.
    if (phoneNumber || telCountryCode !== filled.current) return;
    filled.current = code;
    replace({ telCountryCode: code });
  });
  useEffect(() => fillIn(dialingCodes[country] ?? '+1'), [country]);

  const submit = useAsyncCallbackWithLock(async () => {
    setWasTried(true);
    if (!isValid) return;
    setIsBusy(true);
    takeBackBanner();
    const number = await toReachableNumber(telCountryCode, phoneNumber);
    const answer = await dispatch(setupSMS(`${telCountryCode}${number}`));
    setIsBusy(false);
    if (answer.error || !isInFront()) return;
    // The code proves that number alone, whatever was typed meanwhile.
    replace({ telCountryCode, phoneNumber: number });
    navigate(present === TOVRA_MFA.EMAIL ? 'AuthenticatorCodeEntry' : 'SMSEnterAuthCode');
  });
  return (
    <FormPage
      heading={t('form.placeholder.phoneNumber')}
      subtext={t('security.enterPhoneNumber')}
      button={{ children: t('form.next'), loading: isBusy, onPress: () => void submit() }}
    >
      <PhoneNumberInput
        autoFocus
        countryCode=""
        enableCountryTelCode
        countryTelCodeValue={telCountryCode}
        onCountryTelCodeChange={(code) => replace({ telCountryCode: code })}
        placeholder={t('form.placeholder.phoneNumber')}
        returnKeyType="next"
        submitBehavior="submit"
        value={phoneNumber}
        onChangeText={(number) => replace({ phoneNumber: number })}
        onSubmitEditing={() => void submit()}
        highlightBorder={wasTried && !isValid}
      />
      <FormError visible={wasTried && !isValid}>{t('form.invalid.phone')}</FormError>
    </FormPage>
  );
}
