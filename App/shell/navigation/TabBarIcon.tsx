import type { GlyphName } from '../../ui/icons/glyphs.ts';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

export function TabBarIcon({ focused, name, size = 24 }: { focused: boolean; name: GlyphName; size?: number }) {
  const { foreground, text3 } = useThemeColors();
  return <Icon name={name} size={size} color={focused ? foreground : text3} />;
}
