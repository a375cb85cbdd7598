import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useMFAType } from '../../account/useMFAType.ts';
import type { FailureAction } from '../../core/requests/types.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { requestSmsCode } from '../../core/tovraUser/actions.ts';
import { TOVRA_MFA } from '../../core/tovraUser/enums.ts';
import { getServerText } from '../banners/errors.ts';
import { Touchable } from '../buttons/Touchable.tsx';
import { VerificationInput } from '../inputs/VerificationInput.tsx';
import { useLocale } from '../locale/context.ts';
import { VLText } from '../text/VLText.tsx';
import type { ThemeColors } from '../theme/palettes.ts';
import { space } from '../theme/space.ts';
import { useThemedStyles } from '../theme/useThemedStyles.ts';
import { useDismiss } from '../utils/DismissContext.ts';
import { useAsyncCallbackWithLock } from '../utils/useAsyncCallbackWithLock.ts';
import { type CodeVerdict, saysInvalidCode } from './codeVerdict.ts';
import { FormError, FormPage } from './FormPage.tsx';

interface Props {
  onSubmit: (code: string) => Promise<CodeVerdict>;
  /** Without it, a taken code closes the flow. */
  onSubmitSuccess?: () => void;
  /** Why the last code was refused, where that came out on a later page. */
  errorFromApi?: string;
  resendEmail?: () => void;
  resendSMS?: boolean;
  subtextTranslationKey?: string;
  /** The phone that the code was texted to, where it was typed just before. */
  sentTo?: string;
  toWhitelist?: boolean;
  twoFactorTypeOverride?: TOVRA_MFA;
  hideBackButton?: boolean;
}

const length = 6;
const subtexts: Partial<Record<TOVRA_MFA, string>> = {
  [TOVRA_MFA.TOTP]: 'security.enterMFAToken',
  [TOVRA_MFA.EMAIL]: 'account.enterCodeFromEmail',
  [TOVRA_MFA.SMS]: 'account.enterCodeFromPhone',
};

function findOtherReason(refusal: FailureAction) {
  const text = getServerText(refusal);
  return text && saysInvalidCode(text) ? undefined : text;
}

export function EnterAuthCode({
  onSubmit,
  onSubmitSuccess,
  errorFromApi,
  resendEmail,
  resendSMS = false,
  subtextTranslationKey,
  sentTo,
  toWhitelist = false,
  twoFactorTypeOverride,
  hideBackButton = false,
}: Props) {
  const [styles, colors] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const dismiss = useDismiss();
  const ownType = useMFAType();
  const type = twoFactorTypeOverride ?? ownType;
  const [code, setCode] = useState('');
  const latest = useRef('');
  const [isSubmitting, setIsSubmitting] = useState(false);
  /** Why the last code was not taken. Empty when it was, or when nobody has judged it. */
  const [refusal, setRefusal] = useState('');
  const invalidCode = t('account.invalidCode');
  const subtext = t(subtextTranslationKey ?? (type && subtexts[type]) ?? 'security.enterMFACode');

  const submit = useAsyncCallbackWithLock(async (typed: string) => {
    setRefusal('');
    setIsSubmitting(true);
    const verdict = await onSubmit(typed).catch((error) => void console.error(error));
    // One that was corrected meanwhile stays. Once it is whole, nobody has called it invalid.
    const next = verdict === true || latest.current === typed ? '' : latest.current;
    setCode(next);
    setIsSubmitting(false);
    if (verdict === true) (onSubmitSuccess ?? dismiss)?.();
    else if (verdict !== undefined)
      setRefusal((verdict && findOtherReason(verdict)) || (next.length < length ? invalidCode : ''));
  });
  const typeCode = (typed: string) => {
    latest.current = typed;
    setCode(typed);
    if (typed.length >= length) submit(typed);
  };

  // Each new code ends the one before, which may have arrived by then.
  const resendCode = useAsyncCallbackWithLock(() => dispatch(requestSmsCode()));
  const resend =
    type === TOVRA_MFA.EMAIL && resendEmail
      ? { text: t('account.resendEmail'), onPress: resendEmail }
      : type === TOVRA_MFA.SMS && resendSMS
        ? { text: t('account.resendSMS'), onPress: () => void resendCode() }
        : undefined;

  return (
    <FormPage
      header={{ showBackArrow: !hideBackButton, showDismiss: false }}
      heading={t('account.authenticationCode')}
      subtext={sentTo ? `${subtext}\n${sentTo}` : subtext}
      button={{
        children: t(toWhitelist ? 'submit' : 'continue'),
        loading: isSubmitting,
        // The second tap on the button of the page before lands here: an unfinished code would be a failed attempt.
        onPress: () => (code.length < length ? setRefusal(invalidCode) : void submit(code)),
      }}
    >
      {resend && (
        <Touchable hitSlop={12} onPress={resend.onPress} style={styles.resend}>
          <VLText textStyle="pBold" color={colors.foreground}>
            {resend.text}
          </VLText>
        </Touchable>
      )}
      <View style={styles.code}>
        <VerificationInput
          autoFocus
          aria-label={t('account.authenticationCode')}
          length={length}
          value={code}
          onChangeText={typeCode}
        />
        <FormError visible={!!(refusal || errorFromApi)}>{refusal || errorFromApi || invalidCode}</FormError>
      </View>
    </FormPage>
  );
}

const createStyles = (_colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    resend: { alignSelf: 'flex-start', marginHorizontal: small ? 32 : 40 },
    code: { alignItems: 'center', gap: space[8], marginTop: space[24] },
  });
