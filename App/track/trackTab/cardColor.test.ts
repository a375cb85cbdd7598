/*
 * Checks the card colour under the light palette: known gradient starts become their plain colour,
 * an unknown start is kept, and an empty list gets the default.
 */
import { expect, test } from 'vitest';
import { lightColors } from '../../ui/theme/palettes.ts';
import { getPortfolioCardColor } from './cardColor.ts';

test.each([
  [[], lightColors.color3],
  [['#2575FC'], lightColors.color3],
  [['#0697E9'], lightColors.color4],
  [['#61B123'], lightColors.color6],
  [['#6B747B'], '#444054'],
  [['#600C6E'], lightColors.color1],
  [['#C83E78', '#764BA2'], '#C83E78'],
  [[''], lightColors.color3],
])('a portfolio stored with %j is painted %s', (stored, color) => {
  expect(getPortfolioCardColor('p', () => stored, lightColors)).toBe(color);
});
