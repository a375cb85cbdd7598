/*
 * Draws a check icon when both strings are strictly equal, and nothing otherwise, so a list row
 * can include it unconditionally.
 */
import { Icon } from '../../ui/icons/Icon.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

export function SelectedCheckMark({ currentItem, selectedItem = '' }: { currentItem: string; selectedItem?: string }) {
  const { foreground } = useThemeColors();
  return currentItem === selectedItem ? <Icon name="check" flush="right" size={20} color={foreground} /> : null;
}
