import type { ComponentType } from 'react';
import type { ThemedStyles } from './ThemedStyleSheet.ts';
import { useThemeColors } from './useThemeColors.ts';

/** For class components: hands over the sheet of the current theme as `styleSheet`. */
export const withThemedStyleSheet =
  <Styles,>(styles: ThemedStyles<Styles>) =>
  <Props extends { styleSheet: Styles }>(Component: ComponentType<Props>) =>
    function WithThemedStyleSheet(props: Omit<Props, 'styleSheet'>) {
      const { theme } = useThemeColors();
      const all = { ...props, styleSheet: styles[theme] } as unknown as Props;
      return <Component {...all} />;
    };
