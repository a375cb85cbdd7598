/*
 * Gives the current palette and redraws the component when the setting changes.
 */
import { selectTheme } from '../../core/settings/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { paletteOf } from './palettes.ts';

export const useThemeColors = () => paletteOf(useAppSelector(selectTheme));
