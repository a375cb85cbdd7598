import { expect, test } from 'vitest';
import { lightColors } from '../../ui/theme/palettes.ts';
import { getPortfolioCardColor, scaleFontSize } from './cardColor.ts';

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

test.each<[Parameters<typeof scaleFontSize>, number]>([
  [[100, 20, 'four'], 20],
  [[30, 10, '10 letters', 10, 12], 10],
  [[40, 10, 'four'], 10],
  [[100, 20, ''], 20],
  [[0, 0, 'four'], 20],
])('text in %j is %d points high', (box, size) => {
  expect(scaleFontSize(...box)).toBe(size);
});
