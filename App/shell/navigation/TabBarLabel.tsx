import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

export function TabBarLabel({ focused, labelKey }: { focused: boolean; labelKey: string }) {
  const { t } = useLocale();
  const { foreground, text3 } = useThemeColors();
  return (
    // In a browser the bar is a little low for icon and label, and would cut the feet of the letters.
    <VLText textStyle="xs" color={focused ? foreground : text3} numberOfLines={1} style={{ flexShrink: 0 }}>
      {t(labelKey)}
    </VLText>
  );
}
