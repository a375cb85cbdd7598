import { StyleSheet, View } from 'react-native';
import { useLocale } from '../locale/context.ts';
import { space } from '../theme/space.ts';
import { Button } from './Button.tsx';
import { ButtonSize, ButtonVariant } from './types.ts';

interface Props {
  /** Without it only registering is offered. */
  onSignIn?: () => void;
  onRegister: () => void;
}

/** Both ways to an account, side by side. */
export function SignInButtons({ onSignIn, onRegister }: Props) {
  const { t } = useLocale();
  return (
    <View style={styles.buttons}>
      {onSignIn && (
        <View style={styles.button}>
          <Button size={ButtonSize.medium} variant={ButtonVariant.flat} onPress={onSignIn}>
            {t('account.signIn')}
          </Button>
        </View>
      )}
      <View style={styles.button}>
        <Button size={ButtonSize.medium} onPress={onRegister}>
          {t('account.register')}
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: space[12] },
  button: { flex: 1 },
});
