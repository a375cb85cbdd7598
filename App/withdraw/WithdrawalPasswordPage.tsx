import { PasswordInput } from '../ui/inputs/PasswordInput.tsx';
import { useLocale } from '../ui/locale/context.ts';
import { FormError, FormPage } from '../ui/pages/FormPage.tsx';

interface Props {
  /** Kept by the caller, in the form of its flow. */
  password?: string;
  setPassword: (password: string) => void;
  onSubmit: () => void;
  buttonTextKey?: string;
  /** Set after a press without a password. */
  nextPressed?: boolean;
  loading?: boolean;
  /** Where the way back leads to another code. */
  showBackArrow?: boolean;
}

/** Asks for the second password with which a user protects withdrawals. What a press does is the caller's matter. */
export function WithdrawalPasswordPage({
  password = '',
  setPassword,
  onSubmit,
  buttonTextKey = 'submit',
  nextPressed = false,
  loading = false,
  showBackArrow = false,
}: Props) {
  const { t } = useLocale();
  return (
    <FormPage
      header={{ showBackArrow }}
      heading={t('withdrawalPassword')}
      subtext={t('enterYourWithdrawalsPassword')}
      button={{ children: t(buttonTextKey), loading, onPress: onSubmit }}
    >
      <PasswordInput
        autoFocus
        password={password}
        setPassword={setPassword}
        placeholder={t('withdrawalPassword')}
        showRequirements={false}
        highlightBorder={nextPressed && !password}
      />
      <FormError visible={nextPressed && !password}>{t('withdrawalPasswordRequired')}</FormError>
    </FormPage>
  );
}
