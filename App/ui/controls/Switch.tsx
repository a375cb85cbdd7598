import type { ComponentProps } from 'react';
import { Switch as PlatformSwitch } from 'react-native';
import { useThemeColors } from '../theme/useThemeColors.ts';

export type SwitchProps = Pick<
  ComponentProps<typeof PlatformSwitch>,
  'value' | 'onValueChange' | 'disabled' | 'style' | 'testID' | 'aria-label'
>;

export function Switch(props: SwitchProps) {
  const { ui1, up } = useThemeColors();
  return (
    <PlatformSwitch trackColor={{ false: ui1, true: up }} thumbColor="#FFFFFF" ios_backgroundColor={ui1} {...props} />
  );
}
