/*
 * Draws a hairline in the theme's rules colour, unless the props bring a lineColor.
 */
import { useThemeColors } from '../theme/useThemeColors.ts';
import { type DividerProps, HairlineDivider } from './HairlineDivider.tsx';

export function Divider(props: DividerProps) {
  const { rules } = useThemeColors();
  return <HairlineDivider lineColor={rules} {...props} />;
}
