import type { ComponentType } from 'react';
import { selectTheme } from '../../core/settings/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { paletteOf, type ThemeColors } from './palettes.ts';

export interface ThemeProps {
  colors: ThemeColors;
  /** The setting as it is stored. */
  theme: string;
}

/** For class components. What the parent gives wins, and a reference reaches the wrapped component. */
export function withThemeColors<Props extends ThemeProps>(Component: ComponentType<Props>) {
  return function WithThemeColors(props: Omit<Props, keyof ThemeProps> & Partial<ThemeProps>) {
    const theme = useAppSelector(selectTheme);
    const all = { colors: paletteOf(theme), theme, ...props } as unknown as Props;
    return <Component {...all} />;
  };
}
