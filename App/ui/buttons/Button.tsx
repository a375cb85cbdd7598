import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useLocale } from '../locale/context.ts';
import { VLText } from '../text/VLText.tsx';
import { nightColors, type ThemeColors } from '../theme/palettes.ts';
import { radius, space } from '../theme/space.ts';
import { useThemedStyles } from '../theme/useThemedStyles.ts';
import { Touchable, type TouchableProps } from './Touchable.tsx';
import { ButtonSize, ButtonVariant } from './types.ts';

export interface ButtonProps extends Omit<TouchableProps, 'style' | 'children'> {
  children?: ReactNode;
  variant?: ButtonVariant;
  size?: ButtonSize;
  /** Looks the same and takes no presses. */
  disabled?: boolean;
  loading?: boolean;
  loadingText?: string;
  /** Unless given, the colour that is readable on the variant's ground. */
  textColor?: string;
  horizontalMargin?: number;
}

const captionColor = (variant: ButtonVariant, colors: ThemeColors) =>
  ({ flat: colors.foreground, foreground: colors.background, white: colors.foreground3 })[variant as string] ??
  colors.foreground2;

export function Button({
  children,
  variant = ButtonVariant.primary,
  size = ButtonSize.large,
  disabled = false,
  loading = false,
  loadingText,
  textColor,
  horizontalMargin,
  ...rest
}: ButtonProps) {
  const [styles, colors] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const color = textColor ?? captionColor(variant, colors);
  const textStyle = size === ButtonSize.large ? 'button' : 'buttonM';
  return (
    <Touchable
      {...rest}
      disabled={disabled || loading}
      aria-busy={loading}
      style={[
        styles.all,
        styles[variant],
        styles[size],
        horizontalMargin ? { marginHorizontal: horizontalMargin } : null,
      ]}
    >
      {loading ? (
        <View style={styles.loading}>
          <ActivityIndicator color={color} />
          <VLText
            textStyle={textStyle}
            color={color}
            numberOfLines={1}
            adjustsFontSizeToFit
            minimumFontScale={0.7}
            style={styles.loadingText}
          >
            {loadingText ?? t('submitting...')}
          </VLText>
        </View>
      ) : (
        <VLText
          textStyle={textStyle}
          color={color}
          textAlign="center"
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.7}
        >
          {children}
        </VLText>
      )}
    </Touchable>
  );
}

export const raised = { elevation: 2, boxShadow: '1px 2px 0px rgba(0, 0, 0, 0.03)' } as const;

const createStyles = (colors: ThemeColors, small: boolean) => {
  const filled = (backgroundColor: string) => ({ backgroundColor, borderRadius: radius.button, ...raised });
  // The least height keeps a button whole in a container that fits its content.
  const high = (height: number) => ({ height, minHeight: height, maxHeight: height });
  return StyleSheet.create({
    all: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: small ? space[8] : space[16] },
    flat: { borderWidth: 1, borderColor: colors.ui2, borderRadius: radius.chip },
    primary: filled(colors.up),
    secondary: filled(colors.down),
    foreground: filled(colors.foreground),
    white: filled(colors.foreground2),
    dark: filled(nightColors.background),
    purple: filled(colors.yield2),
    lg: high(small ? 52 : 64),
    med: high(small ? 46 : 56),
    sm: high(small ? 44 : 48),
    loading: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: small ? space[8] : space[12],
    },
    loadingText: { flexShrink: 1 },
  });
};
