import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TOVRA_MFA } from '../../core/tovraUser/enums.ts';
import { HeadingText } from '../../ui/headers/HeadingText.tsx';
import { VerificationInput } from '../../ui/inputs/VerificationInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { SecretKey } from '../authenticator/SecretKey.tsx';
import { useMFAType } from '../useMFAType.ts';
import { useNewSeed } from './useNewSeed.ts';
import { useRenewAuthenticator } from './useRenewAuthenticator.ts';

const length = 6;

/** The whole change on one page: the old code, the new key, and the first code that it gives. */
export function PrevAuthenticatorInput() {
  const { t } = useLocale();
  const [styles, { down, text2 }] = useThemedStyles(createStyles);
  const [seed, askForSeed] = useNewSeed();
  const { renew, isRenewing, showDone } = useRenewAuthenticator();
  const [existingCode, setExistingCode] = useState('');
  const [code, setCode] = useState('');
  const [wrong, setWrong] = useState<'existing' | 'new' | 'both'>();
  const subtext = t(useMFAType() === TOVRA_MFA.TOTP ? 'security.enterMFAToken' : 'security.enterMFACode');

  const submit = async () => {
    setWrong(undefined);
    if (!seed) return void askForSeed();
    if (existingCode.length < length) {
      setExistingCode('');
      return setWrong('existing');
    }
    if (code.length < length) {
      setCode('');
      return setWrong('new');
    }
    const { outcome } = await renew({ code, existingCode });
    if (outcome === 'accepted') showDone();
    if (outcome !== 'refused') return;
    setExistingCode('');
    setCode('');
    setWrong('both');
  };
  return (
    <FormPage
      header={{ showDismiss: false }}
      heading={t('security.existingAuthenticationCode')}
      subtext={subtext}
      button={{ children: t('form.next'), loading: isRenewing, onPress: () => void submit() }}
    >
      <View style={styles.code}>
        <VerificationInput
          aria-label={t('security.existingAuthenticationCode')}
          length={length}
          value={existingCode}
          onChangeText={setExistingCode}
        />
        <FormError visible={wrong === 'existing' || wrong === 'both'}>{t('account.invalidCode')}</FormError>
      </View>

      <HeadingText>{t('account.updateAuthenticator')}</HeadingText>
      <VLText textStyle="p" color={text2} style={styles.text}>
        {t('security.scanQRCopySecretToAuthenticatorApp')} <VLText color={down}>{t('security.keepOldKeys')}</VLText>
      </VLText>
      <SecretKey seed={seed} size={60} />

      <HeadingText>{t('security.newAuthenticationCode')}</HeadingText>
      <VLText textStyle="p" color={text2} style={styles.text}>
        {subtext}
      </VLText>
      <View style={styles.code}>
        <VerificationInput
          aria-label={t('security.newAuthenticationCode')}
          length={length}
          value={code}
          onChangeText={setCode}
        />
        <FormError visible={wrong === 'new' || wrong === 'both'}>{t('account.invalidCode')}</FormError>
      </View>
    </FormPage>
  );
}

const createStyles = (_colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    code: { alignItems: 'center', gap: space[8] },
    text: { marginHorizontal: small ? 32 : 40 },
  });
