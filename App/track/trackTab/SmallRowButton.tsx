import { GhostButton } from '../../ui/buttons/GhostButton.tsx';
import type { TouchableProps } from '../../ui/buttons/Touchable.tsx';
import { textStyles } from '../../ui/text/textStyles.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

/** A low button at the end of a row. */
export function SmallRowButton({ style, ...rest }: Omit<TouchableProps, 'children'> & { children: string }) {
  const { foreground } = useThemeColors();
  return (
    <GhostButton
      textStyle={[textStyles.small, { color: foreground }]}
      {...rest}
      style={[{ flex: 0, width: 56, height: 34, minHeight: 34, maxHeight: 34, paddingHorizontal: 4 }, style]}
    />
  );
}
