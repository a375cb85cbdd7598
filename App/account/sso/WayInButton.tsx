import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { night, type ThemeColors } from '../../ui/theme/palettes.ts';
import { radius, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';

interface Props {
  icon: ReactNode;
  text: string;
  onPress: () => void;
  disabled?: boolean;
}

/** One of several ways to an account, told apart by its mark. */
export function WayInButton({ icon, text, onPress, disabled }: Props) {
  const [styles, { foreground3, foreground, theme }] = useThemedStyles(createStyles);
  return (
    <Touchable disabled={disabled} onPress={onPress} style={styles.button}>
      {icon}
      <VLText
        textStyle="pBold"
        color={theme === night ? foreground3 : foreground}
        numberOfLines={1}
        style={styles.text}
      >
        {text}
      </VLText>
    </Touchable>
  );
}

const createStyles = (colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    button: {
      height: small ? 44 : 48,
      flexDirection: 'row',
      alignItems: 'center',
      gap: space[12],
      paddingHorizontal: space[16],
      borderRadius: radius.button,
      ...(colors.theme === night
        ? { backgroundColor: colors.foreground }
        : {
            backgroundColor: colors.background,
            borderWidth: 1,
            borderColor: colors.foreground,
            paddingHorizontal: 15,
          }),
    },
    text: { flex: 1 },
  });
