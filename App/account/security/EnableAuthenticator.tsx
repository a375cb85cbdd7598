import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { generateTotpSeed } from '../../core/tovraUser/actions.ts';
import { TOVRA_MFA } from '../../core/tovraUser/enums.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { FormPage } from '../../ui/pages/FormPage.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { SecretKey } from '../authenticator/SecretKey.tsx';
import { useCodeSize } from '../authenticator/useCodeSize.ts';
import { useMFAType } from '../useMFAType.ts';
import { type SecurityPages, useSecurityForm, useSecurityNavigation } from './pages.ts';

/** Shows the key of a new authenticator. A mailed link leads here as well, whatever else was under way. */
export function EnableAuthenticator() {
  const { t } = useLocale();
  const [styles, { text2 }] = useThemedStyles(createStyles);
  const dispatch = useAppDispatch();
  const navigation = useSecurityNavigation();
  const { code, secret } = useRoute<RouteProp<Pick<SecurityPages, 'EnableAuthenticator'>>>().params ?? {};
  const present = useMFAType();
  const [{ newMFA }, replace] = useSecurityForm();
  const [ownSeed, setOwnSeed] = useState('');
  const seed = secret || ownSeed;

  const askForSeed = useAsyncCallbackWithLock(async () => {
    const answer = await dispatch(generateTotpSeed());
    if (!answer.error) setOwnSeed(answer.payload.result);
  });
  const arrive = useEffectEvent(() => {
    // The link was pressed twice. Another key would end the one that the user's authenticator holds by now.
    if (present === TOVRA_MFA.TOTP) return navigation.popTo('Security');
    if (code) replace({ existingCode: code });
    if (code && present === TOVRA_MFA.EMAIL && newMFA === TOVRA_MFA.SMS) return navigation.replace('SMS2faPhoneNumber');
    replace({ newMFA: TOVRA_MFA.TOTP });
    if (!seed) void askForSeed();
  });
  // Each link that arrives brings others.
  useEffect(() => arrive(), [code, secret]);

  const goOn = () => {
    if (!seed) return void askForSeed();
    navigation.navigate(present === TOVRA_MFA.SMS ? 'ChangeMFATypeEnterAuthCode' : 'AuthenticatorCodeEntry', {
      secret: seed,
    });
  };
  return (
    <FormPage
      header={{ showDismiss: false }}
      heading={t('security.enableAuthenticatorApp')}
      subtext={t('security.scanQRCopySecretToAuthenticatorApp')}
      button={{ children: t('form.next'), onPress: goOn }}
    >
      <SecretKey seed={seed} size={useCodeSize()} />
      <VLText textStyle="small" color={text2} style={styles.note}>
        {t('security.installAuthenticatorApp')}
      </VLText>
    </FormPage>
  );
}

const createStyles = (_colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    note: { marginTop: space[12], marginHorizontal: small ? 32 : 40 },
  });
