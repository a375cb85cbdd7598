import { StyleSheet, View } from 'react-native';
import { Button } from '../buttons/Button.tsx';
import { GhostButton } from '../buttons/GhostButton.tsx';
import { useForm } from '../form/useForm.ts';
import { HeadingText } from '../headers/HeadingText.tsx';
import { ScreenHeader } from '../headers/ScreenHeader.tsx';
import { useLocale } from '../locale/context.ts';
import { PromptModalTextButton } from '../modals/PromptModalTextButton.tsx';
import { SafeAreaScreen } from '../screens/SafeAreaScreen.tsx';
import { VLText } from '../text/VLText.tsx';
import type { ThemeColors } from '../theme/palettes.ts';
import { space } from '../theme/space.ts';
import { useThemedStyles } from '../theme/useThemedStyles.ts';
import { MailAnimation } from './MailAnimation.tsx';
import { useOpenEmailApp } from './useOpenEmailApp.ts';

interface Props {
  /** What stands before the address. */
  textTranslationKey: string;
  enterCodeManually?: () => void;
  resendEmail?: () => void;
  /** Back to where the address was typed, and can be sent to again. */
  changeEmail?: () => void;
  disableDismiss?: boolean;
}

export function CheckVerificationEmail({
  textTranslationKey,
  enterCodeManually,
  resendEmail,
  changeEmail,
  disableDismiss = false,
}: Props) {
  const [styles, colors] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const [email] = useForm<string | undefined>('email');
  const openEmailApp = useOpenEmailApp();
  return (
    <SafeAreaScreen>
      <ScreenHeader showBackArrow={false} showDismiss={!disableDismiss} />
      <HeadingText>{t('account.checkYourEmail')}</HeadingText>
      <VLText textStyle="p" color={colors.text2} style={styles.text}>
        {`${t(textTranslationKey)} `}
        <VLText color={colors.foreground}>{email}</VLText>
      </VLText>
      {enterCodeManually && (
        <View style={styles.manual}>
          <GhostButton onPress={enterCodeManually}>{t('account.enterCodeManually')}</GhostButton>
        </View>
      )}
      <View style={styles.above} />
      <View style={styles.picture}>
        <MailAnimation />
      </View>
      <View style={styles.below} />
      <View style={styles.button}>
        <Button onPress={openEmailApp}>{t('account.openEmailApp')}</Button>
      </View>
      {resendEmail && <PromptModalTextButton text={t('account.resendEmail')} onPress={resendEmail} />}
      {changeEmail && <PromptModalTextButton text={t('changeEmail')} onPress={changeEmail} />}
    </SafeAreaScreen>
  );
}

const createStyles = (_colors: ThemeColors, small: boolean) => {
  const edge = small ? 32 : 40;
  return StyleSheet.create({
    text: { marginTop: space[8], marginHorizontal: edge },
    manual: { flexDirection: 'row', marginTop: space[16], marginHorizontal: edge },
    above: { flex: 1 },
    picture: { alignItems: 'center' },
    below: { flex: 1.5 },
    button: { height: small ? 52 : 64, marginHorizontal: space[16], marginVertical: space[16] },
  });
};
