import type { ImageStyle, TextStyle, ViewStyle } from 'react-native';
import type { EdgeInsets } from 'react-native-safe-area-context';
import type { ThemeColors } from './palettes.ts';
import { isSmall } from './screen.ts';
import { useInsets } from './useInsets.ts';
import { useThemeColors } from './useThemeColors.ts';

// biome-ignore lint/suspicious/noExplicitAny: styles of every kind, told apart by the component that takes them.
type Styles = Record<string, ViewStyle | TextStyle | ImageStyle | any>;
export type StyleFactory<S extends Styles> = (colors: ThemeColors, small: boolean, insets: EdgeInsets) => S;

const built = new WeakMap<StyleFactory<Styles>, { colors: ThemeColors; insets: EdgeInsets; styles: Styles }>();

/** Builds the styles once for all rows of a list: write the factory outside the component. */
export function useThemedStyles<S extends Styles>(factory: StyleFactory<S>): [styles: S, colors: ThemeColors] {
  const colors = useThemeColors();
  const insets = useInsets();
  const last = built.get(factory);
  if (last?.colors === colors && last.insets === insets) return [last.styles as S, colors];
  const styles = factory(colors, isSmall(), insets);
  built.set(factory, { colors, insets, styles });
  return [styles, colors];
}
