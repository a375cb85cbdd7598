/*
 * Maps the stored colours of a portfolio to the one colour of its card, as a pure function and as
 * a hook that feeds it from store and theme.
 */
import { useAppSelector } from '../../core/store/hooks.ts';
import { nightColors, type ThemeColors } from '../../ui/theme/palettes.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { selectPortfolioColorArrayByIdThunk } from '../portfolios/selectors.ts';

/** Portfolios are stored with the first colour of a gradient; some gradients have a plain colour of their own. */
export function getPortfolioCardColor(
  portfolioId: string,
  getColorArray: (by: { portfolioId: string }) => readonly string[],
  colors: ThemeColors,
): string {
  const stored = getColorArray({ portfolioId });
  // Only the first colour counts, and an empty list is treated as the deep blue gradient, which
  // ends at color3.
  const [first] = stored.length ? stored : colors.gradientDeepBlue;
  switch (first) {
    case colors.gradientDeepBlue[0]:
      return colors.color3;
    case colors.gradientSkyBlue[0]:
      return colors.color4;
    case colors.gradientGrassGreen[0]:
      return colors.color6;
    case colors.gradientDarkGray[0]:
      // Taken from the night palette whatever theme is passed in.
      return nightColors.ui1;
    case colors.gradientPurple[0]:
      return colors.color1;
    default:
      // A colour outside the five gradients is used as stored: '#C83E78' stays '#C83E78'.
      return first || colors.color3;
  }
}

export function usePortfolioCardColor(portfolioId: string): string {
  const colors = useThemeColors();
  return getPortfolioCardColor(portfolioId, useAppSelector(selectPortfolioColorArrayByIdThunk), colors);
}
