import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

/** Stands where a row has no figure. */
export function Dash() {
  const { text3 } = useThemeColors();
  return (
    <VLText textStyle="p" color={text3} numberOfLines={1}>
      ───
    </VLText>
  );
}
