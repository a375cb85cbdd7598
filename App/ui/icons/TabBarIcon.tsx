/*
 * Draws a tab's icon in the foreground colour when its tab is focused, otherwise in the paler
 * text3.
 */
import { useThemeColors } from '../theme/useThemeColors.ts';
import type { GlyphName } from './glyphs.ts';
import { Icon } from './Icon.tsx';

/**
 * The size goes on to Icon, which also chooses the weight of the glyph's lines by it.
 */
export function TabBarIcon({ focused, name, size = 24 }: { focused: boolean; name: GlyphName; size?: number }) {
  const { foreground, text3 } = useThemeColors();
  return <Icon name={name} size={size} color={focused ? foreground : text3} />;
}
