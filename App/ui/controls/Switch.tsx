/*
 * Wraps the platform's switch in the theme's colours.
 */
import type { ComponentProps } from 'react';
import { Switch as PlatformSwitch } from 'react-native';
import { useThemeColors } from '../theme/useThemeColors.ts';

/**
 * Leaves the colours out, so callers cannot override them through the spread props; the browser's
 * switch takes the same props.
 */
export type SwitchProps = Pick<
  ComponentProps<typeof PlatformSwitch>,
  'value' | 'onValueChange' | 'disabled' | 'style' | 'testID' | 'aria-label'
>;

export function Switch({ 'aria-label': label, ...props }: SwitchProps) {
  const { ui1, up } = useThemeColors();
  return (
    <PlatformSwitch
      // React Native's switch knows no `aria-label`.
      accessibilityLabel={label}
      trackColor={{ false: ui1, true: up }}
      thumbColor="#FFFFFF"
      ios_backgroundColor={ui1}
      {...props}
    />
  );
}
