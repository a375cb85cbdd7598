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
  /** Why the last press led to nothing. */
  refusal?: string;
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
  refusal = '',
  loading = false,
  showBackArrow = false,
}: Props) {
  const { t } = useLocale();
  const isMissing = nextPressed && !password;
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
        highlightBorder={isMissing}
      />
      <FormError visible={isMissing || !!refusal}>
        {isMissing || !refusal ? t('withdrawalPasswordRequired') : refusal}
      </FormError>
    </FormPage>
  );
}
