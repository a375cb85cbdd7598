/*
 * Picks the colour of the status bar: red while the production flag is set, even over a colour
 * from the caller, otherwise the caller's colour, and failing that the theme's background.
 */
import type { ComponentProps } from 'react';
import { selectAlphaProductionModeEnabled } from '../../core/appSettings/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { VLStatusBar } from '../screens/VLStatusBar.tsx';
import { useThemeColors } from '../theme/useThemeColors.ts';

/** Red while testers work on the production servers. */
export function ThemedStatusBar({ backgroundColor, barStyle }: ComponentProps<typeof VLStatusBar>) {
  const { background } = useThemeColors();
  // Read from the store, so the bar changes colour as soon as the flag does.
  const isProduction = useAppSelector(selectAlphaProductionModeEnabled);
  return <VLStatusBar backgroundColor={isProduction ? 'red' : (backgroundColor ?? background)} barStyle={barStyle} />;
}
