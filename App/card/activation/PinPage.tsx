import { useState } from 'react';
import { useHiddenScreen } from '../../device/secureScreen.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { WellVariants } from '../../ui/inputs/useWellVariantStyles.ts';
import { WellInput } from '../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { isPin } from '../details.ts';

interface Props {
  buttonText: string;
  loading?: boolean;
  /** Called with a valid PIN, typed twice. */
  onSubmit: () => void;
  overlay?: React.ReactNode;
}

/** Chooses the card's PIN, into the form. */
export function PinPage({ buttonText, loading, onSubmit, overlay }: Props) {
  const { t } = useLocale();
  const [pin, , setPin] = useForm<string>('pin');
  const [repeated, setRepeated] = useState('');
  const [hasError, setHasError] = useState(false);
  useHiddenScreen();
  const submit = () => {
    if (isPin(pin) && pin === repeated) onSubmit();
    else setHasError(true);
  };
  const field = {
    variant: WellVariants.SingleField,
    keyboardType: 'number-pad',
    maxLength: 4,
    secureTextEntry: true,
    // Otherwise the phone offers to keep it among its passwords.
    autoComplete: 'off',
    textContentType: 'oneTimeCode',
    importantForAutofill: 'no',
    highlightBorder: hasError,
  } as const;
  const edit = (set: (text: string) => void) => (text: string) => {
    setHasError(false);
    set(text);
  };
  return (
    <FormPage
      header={{ showBackArrow: false }}
      heading={t('security.enterPin')}
      subtext={t('swipe.pleaseChoosePINForCard')}
      button={{ children: buttonText, loading, onPress: submit }}
      overlay={overlay}
    >
      <WellInput {...field} autoFocus placeholder={t('swipe.choosePin')} value={pin} onChangeText={edit(setPin)} />
      <WellInput
        {...field}
        placeholder={t('swipe.confirmPin')}
        value={repeated}
        onChangeText={edit(setRepeated)}
        onSubmitEditing={submit}
      />
      <FormError visible={hasError}>{t(isPin(pin) ? 'swipe.pinsDontMatch' : 'swipe.invalidPin')}</FormError>
    </FormPage>
  );
}
