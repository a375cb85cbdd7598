/*
 * Takes the six digits of a texted code and writes them into the form that the phone page also
 * uses. It judges nothing itself: the caller says whether the code is wrong, what the button reads
 * and what submitting does. The button and the keyboard's key run the same `onSubmit`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useForm } from '../ui/form/useForm.ts';
import { VerificationInput } from '../ui/inputs/VerificationInput.tsx';
import { useLocale } from '../ui/locale/context.ts';
import { FormPage } from '../ui/pages/FormPage.tsx';
import { space } from '../ui/theme/space.ts';

interface Props {
  /**
   * Only marks the input. Any words about the error have to come from the caller, for instance as
   * `children`.
   */
  isInvalid: boolean;
  buttonText: string;
  onSubmit: () => void;
  /**
   * Shows on the button alone; the keyboard's key still calls `onSubmit` meanwhile, so the caller
   * must cope with a second call.
   */
  loading: boolean;
  /** Under the code. */
  children?: ReactNode;
}

/** Asks for the code that was texted, into the form. */
export function SmsCodePage({ isInvalid, buttonText, onSubmit, loading, children }: Props) {
  const { t } = useLocale();
  // The phone fields are only read here, to show where the code went. With "+1" and "5550100" the
  // subtext gets a second line, "+1 5550100"; without a number it stays one line, even if a
  // dialling code is there.
  const [{ smsCode, telCountryCode, phoneNumber }, , replace] =
    useForm<Record<'smsCode' | 'telCountryCode' | 'phoneNumber', string>>();
  const subtext = t('enter6DigitCodeWeSentToYourPhone');
  return (
    <FormPage
      heading={t('smsVerificationCode')}
      // Who comes back from the pages of level 2 has no number left: it is proven.
      subtext={phoneNumber ? `${subtext}\n${telCountryCode} ${phoneNumber}` : subtext}
      button={{ children: buttonText, onPress: onSubmit, loading }}
    >
      <View style={styles.code}>
        <VerificationInput
          autoFocus
          aria-label={t('smsVerificationCode')}
          length={6}
          value={smsCode}
          onChangeText={(typed) => replace({ smsCode: typed })}
          error={isInvalid}
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={onSubmit}
        />
      </View>
      {children}
    </FormPage>
  );
}

const styles = StyleSheet.create({ code: { marginVertical: space[24] } });
