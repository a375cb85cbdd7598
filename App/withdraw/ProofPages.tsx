import { type ComponentProps, useState } from 'react';
import { useMFAType } from '../account/useMFAType.ts';
import { TOVRA_MFA } from '../core/tovraUser/enums.ts';
import { getServerText } from '../ui/banners/errors.ts';
import { useLocale } from '../ui/locale/context.ts';
import { CheckVerificationEmail } from '../ui/pages/CheckVerificationEmail.tsx';
import { type CodeVerdict, saysInvalidCode } from '../ui/pages/codeVerdict.ts';
import { EnterAuthCode } from '../ui/pages/EnterAuthCode.tsx';
import { useDebouncedCallback } from '../ui/utils/useDebouncedCallback.ts';
import { useFirstRouteInStack } from '../ui/utils/useFirstRouteInStack.ts';
import { WithdrawalPasswordPage } from './WithdrawalPasswordPage.tsx';

// What proves that the user wants it: a mailed link or a code, and the withdrawal password of those who have one.

interface MailProps {
  /** What the link does, as a key of the catalogue. */
  text?: string;
  enterCode: () => void;
  mail: () => Promise<unknown>;
}

export const ProofByMail = ({ text = 'weSentOneTimeLinkToAuthWithdraw', enterCode, mail }: MailProps) => (
  <CheckVerificationEmail
    textTranslationKey={text}
    enterCodeManually={enterCode}
    resendEmail={useDebouncedCallback(() => void mail())}
  />
);

interface CodeProps {
  /** True as well when the password is asked for next, and the code waits for it. */
  takeCode: (code: string) => Promise<CodeVerdict>;
  mail: () => Promise<unknown>;
  toWhitelist?: boolean;
}

export const ProofByCode = ({ takeCode, mail, toWhitelist }: CodeProps) => (
  <EnterAuthCode
    onSubmit={takeCode}
    // The next page shows already.
    onSubmitSuccess={() => {}}
    resendEmail={useDebouncedCallback(() => void mail())}
    resendSMS={useMFAType() === TOVRA_MFA.SMS}
    toWhitelist={toWhitelist}
  />
);

interface PasswordProps extends Pick<ComponentProps<typeof WithdrawalPasswordPage>, 'buttonTextKey' | 'showBackArrow'> {
  password: string;
  setPassword: (password: string) => void;
  isSubmitting: boolean;
  /** Not without a password. */
  submit: () => Promise<CodeVerdict>;
}

/** A code that has run out meanwhile is replaced a page before. */
export function ProofByPassword({ password, isSubmitting, submit, ...page }: PasswordProps) {
  const { t } = useLocale();
  const isFirst = useFirstRouteInStack();
  const [isMissed, setIsMissed] = useState(false);
  const [refusal, setRefusal] = useState('');
  const press = async () => {
    setRefusal('');
    if (!password) return setIsMissed(true);
    const verdict = await submit();
    const text = typeof verdict === 'object' ? (getServerText(verdict) ?? '') : '';
    setRefusal(saysInvalidCode(text) ? t('account.invalidCode') : text);
  };
  return (
    <WithdrawalPasswordPage
      showBackArrow={!isFirst}
      {...page}
      password={password}
      nextPressed={isMissed}
      refusal={refusal}
      loading={isSubmitting}
      onSubmit={() => void press()}
    />
  );
}
