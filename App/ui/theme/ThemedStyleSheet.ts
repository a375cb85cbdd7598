import { lightColors, nightColors, type ThemeColors } from './palettes.ts';

export interface ThemedStyles<Styles> {
  light: Styles;
  night: Styles;
}

/** Both sheets are built at once, when a screen's module is loaded. */
export const ThemedStyleSheet = <Styles>(factory: (colors: ThemeColors) => Styles): ThemedStyles<Styles> => ({
  light: factory(lightColors),
  night: factory(nightColors),
});
