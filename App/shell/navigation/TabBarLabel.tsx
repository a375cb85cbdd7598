import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

export function TabBarLabel({ focused, labelKey }: { focused: boolean; labelKey: string }) {
  const { t } = useLocale();
  const { foreground, text3 } = useThemeColors();
  return (
    <VLText textStyle="xs" color={focused ? foreground : text3} numberOfLines={1}>
      {t(labelKey)}
    </VLText>
  );
}
