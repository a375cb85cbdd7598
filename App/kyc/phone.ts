import { useEffect, useRef } from 'react';
import { useAppDispatch } from '../core/store/hooks.ts';
import { setupSMS } from '../core/tovraUser/actions.ts';
import { useForm } from '../ui/form/useForm.ts';
import {
  getDialingCode,
  isValidCountryTelCode,
  isValidPhoneNumber,
  toReachableNumber,
} from '../ui/inputs/phoneNumber.ts';
import { useIsInFront } from '../ui/utils/useIsInFront.ts';
import { validatePhoneNumber } from './actions.ts';

interface Fields {
  telCountryCode: string;
  phoneNumber: string;
  smsCode: string;
}

/** The form's phone number. It is to prove that its owner lives in that country (three letters). */
export function usePhoneNumber(countryCode: string) {
  const dispatch = useAppDispatch();
  const isInFront = useIsInFront();
  const [{ telCountryCode, phoneNumber }, , replace] = useForm<Fields>();
  const expected = getDialingCode(countryCode);
  const latest = useRef(phoneNumber);
  useEffect(() => {
    latest.current = phoneNumber;
  }, [phoneNumber]);
  useEffect(() => {
    replace({ telCountryCode: expected ?? '+1' });
    // Whoever leaves this page backwards has a new code texted when they come again. Nothing may send the old one.
    return () => replace({ smsCode: '' });
  }, [expected, replace]);
  return {
    expected,
    isAcceptable: isValidPhoneNumber(phoneNumber) && isValidCountryTelCode(telCountryCode),
    /** Has a code texted. True once it is on its way. */
    requestCode: async () => {
      const number = await toReachableNumber(telCountryCode, phoneNumber);
      const { error } = await dispatch(setupSMS(`${telCountryCode}${number}`));
      // Whoever has left may be typing another number by now.
      if (!isInFront()) return !error;
      // The code of another number proves nothing: whatever follows sends the one that has got it, not what was typed since.
      if (!error) replace({ telCountryCode, phoneNumber: number, smsCode: '' });
      else if (latest.current === phoneNumber) replace({ phoneNumber: '' });
      return !error;
    },
  };
}

/** The texted code. */
export function useSmsCode(countryCode: string) {
  const dispatch = useAppDispatch();
  const [{ telCountryCode, phoneNumber, smsCode }] = useForm<Fields>();
  const proven = useRef<string>(undefined);
  return {
    isComplete: /^\d{6}$/.test(smsCode),
    /** True when the code belongs to the number. */
    validate: async () => {
      const number = `${telCountryCode}${phoneNumber}`;
      const proof = `${number} ${smsCode}`;
      // The application takes the code. After its answer was lost, the exchange would refuse here what it has accepted.
      if (proven.current === proof) return true;
      const request = validatePhoneNumber({ phoneNumber: number, smsCode, country: countryCode, unique: false });
      if ((await dispatch(request)).error) return false;
      proven.current = proof;
      return true;
    },
  };
}
