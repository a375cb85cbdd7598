import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '../../ui/buttons/Button.tsx';
import { ButtonSize, ButtonVariant } from '../../ui/buttons/types.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { BottomModal } from '../../ui/modals/BottomModal.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Props {
  visible: boolean;
  dismiss: () => void;
  title: string;
  text?: string;
  /** Without it only registering is offered. */
  onSignIn?: () => void;
  onRegister: () => void;
}

/** Both ways to an account, side by side. Each closes the sheet first. */
export function SignInSheet({ visible, dismiss, title, text, onSignIn, onRegister }: Props) {
  const { foreground, text2 } = useThemeColors();
  const { t } = useLocale();
  const { bottom } = useSafeAreaInsets();
  const after = (open: () => void) => () => {
    dismiss();
    open();
  };
  return (
    <BottomModal show={visible} dismiss={dismiss} style={{ paddingBottom: bottom + 24 }}>
      <View style={styles.texts}>
        <VLText role="heading" textStyle="H4" color={foreground}>
          {title}
        </VLText>
        {text && (
          <VLText textStyle="p" color={text2}>
            {text}
          </VLText>
        )}
      </View>
      <View style={styles.buttons}>
        {onSignIn && (
          <View style={styles.button}>
            <Button
              size={ButtonSize.medium}
              variant={ButtonVariant.flat}
              textColor={foreground}
              onPress={after(onSignIn)}
            >
              {t('account.signIn')}
            </Button>
          </View>
        )}
        <View style={styles.button}>
          <Button size={ButtonSize.medium} onPress={after(onRegister)}>
            {t('account.register')}
          </Button>
        </View>
      </View>
    </BottomModal>
  );
}

const styles = StyleSheet.create({
  texts: { gap: space[8], paddingHorizontal: edge.text },
  buttons: { flexDirection: 'row', gap: space[12], paddingHorizontal: edge.text, marginTop: 48 },
  button: { flex: 1 },
});
