import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { requestSmsCode, setupSMS } from '../../core/tovraUser/actions.ts';
import { TOVRA_MFA } from '../../core/tovraUser/enums.ts';
import { getServerText } from '../../ui/banners/errors.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { VerificationInput } from '../../ui/inputs/VerificationInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { saysInvalidCode } from '../../ui/pages/codeVerdict.ts';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useMFAType } from '../useMFAType.ts';
import { type SecurityPages, useSecurityForm, useSecurityNavigation } from './pages.ts';
import { findChange, isWholeCode } from './roads.ts';
import { useFactorChange } from './useFactorChange.ts';

const length = 6;

/** Takes the last code of a change, and makes it. */
export function AuthenticatorCodeEntry() {
  const { t } = useLocale();
  const [styles, { foreground }] = useThemedStyles(createStyles);
  const dispatch = useAppDispatch();
  const navigation = useSecurityNavigation();
  const { secret } = useRoute<RouteProp<Pick<SecurityPages, 'AuthenticatorCodeEntry'>>>().params ?? {};
  const present = useMFAType();
  const [form, replace] = useSecurityForm();
  const { change, isChanging } = useFactorChange();
  const [code, setCode] = useState('');
  const [isUnfinished, setIsUnfinished] = useState(false);

  // The phone that the account has, or the one that it is to get.
  const isFromOldPhone = present === TOVRA_MFA.SMS;
  const isFromNewPhone = present === TOVRA_MFA.EMAIL && form.newMFA === TOVRA_MFA.SMS;
  const resend = useAsyncCallbackWithLock(() =>
    dispatch(isFromOldPhone ? requestSmsCode() : setupSMS(`${form.telCountryCode}${form.phoneNumber}`)),
  );
  const submit = async () => {
    // The exchange would count it as a failed attempt.
    if (!isWholeCode(code)) return setIsUnfinished(true);
    const wanted = findChange(present, code, { ...form, seed: secret });
    if (!wanted) return navigation.popTo('Security');
    const { outcome, result } = await change(wanted);
    if (outcome !== 'refused' || !isFromOldPhone) return;
    // The authenticator's own code, entered before, lasts half a minute. The text may have come later than that.
    const reason = result?.error && getServerText(result);
    const refusal = reason && !saysInvalidCode(reason) ? reason : t('account.invalidCode');
    replace({ refusal, refusals: form.refusals + 1 });
    navigation.popTo('ChangeMFATypeEnterAuthCode', { secret });
  };
  return (
    <FormPage
      heading={t('security.authenticationCode')}
      subtext={
        isFromNewPhone
          ? `${t('security.enterNewSMS')}\n${form.telCountryCode} ${form.phoneNumber}`
          : t(isFromOldPhone ? 'account.enterCodeFromPhone' : 'security.enterMFAToken')
      }
      button={{ children: t('submit'), loading: isChanging, onPress: () => void submit() }}
    >
      {(isFromOldPhone || isFromNewPhone) && (
        <Touchable hitSlop={12} onPress={() => void resend()} style={styles.resend}>
          <VLText textStyle="pBold" color={foreground}>
            {t('account.resendSMS')}
          </VLText>
        </Touchable>
      )}
      <View style={styles.code}>
        <VerificationInput
          autoFocus
          aria-label={t('security.authenticationCode')}
          length={length}
          value={code}
          onChangeText={(typed) => {
            setCode(typed);
            setIsUnfinished(false);
          }}
        />
        <FormError visible={isUnfinished}>{t('account.invalidCode')}</FormError>
      </View>
    </FormPage>
  );
}

const createStyles = (_colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    resend: { alignSelf: 'flex-start', marginHorizontal: small ? 32 : 40 },
    code: { alignItems: 'center', gap: space[8], marginTop: space[24] },
  });
