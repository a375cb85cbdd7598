import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../buttons/Button.tsx';
import type { ButtonVariant } from '../buttons/types.ts';
import { CheckmarkAnimation } from '../controls/CheckmarkAnimation.tsx';
import { useLocale } from '../locale/context.ts';
import { SafeAreaScreen } from '../screens/SafeAreaScreen.tsx';
import { VLText } from '../text/VLText.tsx';
import type { ThemeColors } from '../theme/palettes.ts';
import { space } from '../theme/space.ts';
import { useThemedStyles } from '../theme/useThemedStyles.ts';
import { useDismiss } from '../utils/DismissContext.ts';
import { useAnnouncement } from '../utils/useAnnouncement.ts';

interface Props {
  text?: string;
  textTranslationKey?: string;
  subtext?: string;
  subtextTranslationKey?: string;
  /** In place of the animation. */
  svg?: ReactNode;
  /** Without it, the button closes the flow. */
  onDone?: () => void;
  onDoneText?: string;
  buttonVariant?: ButtonVariant;
}

/** The happy end of a flow. */
export function ConfirmationPage({
  text,
  textTranslationKey,
  subtext,
  subtextTranslationKey,
  svg,
  onDone,
  onDoneText = 'form.done',
  buttonVariant,
}: Props) {
  const [styles, colors] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const dismiss = useDismiss();
  const title = text ?? (textTranslationKey && t(textTranslationKey));
  useAnnouncement(title);
  const line = subtext ?? (subtextTranslationKey && t(subtextTranslationKey));
  return (
    <SafeAreaScreen>
      <View style={styles.middle}>
        {svg ?? <CheckmarkAnimation size={130} />}
        <VLText role="heading" textStyle="H3" color={colors.foreground} textAlign="center" style={styles.title}>
          {title}
        </VLText>
        {line ? (
          <VLText textStyle="p" color={colors.text2} textAlign="center">
            {line}
          </VLText>
        ) : null}
      </View>
      <View style={styles.button}>
        <Button variant={buttonVariant} onPress={() => (onDone ? onDone() : dismiss?.(true))}>
          {t(onDoneText)}
        </Button>
      </View>
    </SafeAreaScreen>
  );
}

const createStyles = (_colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    middle: { flex: 1, alignItems: 'center', justifyContent: 'center', marginHorizontal: small ? 32 : 40 },
    title: { marginTop: space[32], marginBottom: space[16] },
    button: { height: small ? 52 : 64, marginHorizontal: 40, marginVertical: space[16] },
  });
