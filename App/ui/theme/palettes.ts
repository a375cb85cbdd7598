/**
 * Holds the colours of the two themes and picks a palette by the stored setting. Both palettes are
 * constants, so `paletteOf` returns the same object for the same theme, and `useThemedStyles` can
 * tell by identity whether its cached styles still hold. `ThemeColors` is derived from the night
 * palette and describes both.
 */
export const night = 'night';
export const light = 'light';

/** Start colour first. */
export type Gradient = readonly [string, string];

/**
 * Spread last into both palettes: a key repeated here would override the theme's own value.
 */
const shared = {
  foreground2: '#FFFFFF',
  foreground3: '#14121E',
  up: '#06C133',
  down: '#FA4267',
  color1: '#8A0E9E',
  color2: '#38087D',
  color3: '#5217CF',
  color4: '#3C43EC',
  color5: '#339DFF',
  color6: '#06745E',
  color7: '#FF6412',
  color8: '#FFAA33',
  color9: '#7F6B00',
  yield2: '#665AE2',
  gradientFill01: ['#2576FC', '#6A11CB'],
  gradientFill05: ['#EC477F', '#FFA166'],
  watchGradient: ['#E54A5F', '#EF995A'],
  modalGradient: ['#E54A5F', '#EF995A'],
  buyGradient: ['#0C92AF', '#09BAAF'],
  sellGradient: ['#764BA2', '#C83E78'],
  transferGradient: ['#4E51AD', '#399CE4'],
  connectionGradient: ['#2575FC', '#6A11CB'],
  alertGradient: ['#EC477F', '#FFA166'],
  gradientDarkGray: ['#6B747B', '#2F363C'],
  gradientOrange: ['#E54A5F', '#EF995A'],
  gradientPink: ['#C83E78', '#764BA2'],
  gradientPurple: ['#600C6E', '#451756'],
  gradientDeepBlue: ['#2575FC', '#6A11CB'],
  gradientSkyBlue: ['#0697E9', '#194AA9'],
  gradientGrassGreen: ['#61B123', '#057538'],
} as const;

/**
 * A key added here must be in the light palette as well, or `paletteOf` no longer compiles.
 */
export const nightColors = {
  theme: 'night',
  keyboardAppearance: 'dark',
  statusBarContent: 'light-content',
  scrollViewIndicator: 'white',
  background: '#14121E',
  background2: '#FFFFFF',
  foreground: '#FFFFFF',
  rules: '#262334',
  rules2: '#262334',
  rules3: '#444054',
  rules4: '#bbbbbb',
  ui1: '#444054',
  ui2: '#615F6D',
  ui3: '#444054',
  text2: '#A8A7AF',
  text3: '#7B7986',
  yield1: '#A49CF1',
  gradientNewPortfolio: ['#484A4C', '#2D2F32'],
  ...shared,
} as const;

export const lightColors = {
  theme: 'light',
  keyboardAppearance: 'light',
  statusBarContent: 'dark-content',
  scrollViewIndicator: 'black',
  background: '#FFFFFF',
  background2: '#EFEFF0',
  foreground: '#444054',
  rules: '#EFEFF0',
  rules2: '#FFFFFF',
  rules3: '#EFEFF0',
  rules4: '#444444',
  ui1: '#D7D6DC',
  ui2: '#A8A7AF',
  ui3: '#FFFFFF',
  text2: '#615F6D',
  text3: '#A8A7AF',
  yield1: '#665AE2',
  gradientNewPortfolio: ['#A6A6A6', '#B3B3B3'],
  ...shared,
} as const;

/**
 * These keep their exact words, while colours widen to `string`. `theme` is also the key by which
 * `withThemedStyleSheet` picks a sheet.
 */
type Settings = {
  theme: 'night' | 'light';
  keyboardAppearance: 'dark' | 'light';
  statusBarContent: 'light-content' | 'dark-content';
  scrollViewIndicator: 'white' | 'black';
};
type Palette = typeof nightColors;

/**
 * '#14121E' becomes `string` and a pair becomes `Gradient`; with the night's literal values the
 * light palette would not fit the type.
 */
export type ThemeColors = Readonly<
  Settings & { [Key in Exclude<keyof Palette, keyof Settings>]: Palette[Key] extends string ? string : Gradient }
>;

/** Everything but "light" is night: also a setting that was never made. */
export const paletteOf = (theme?: string): ThemeColors => (theme === light ? lightColors : nightColors);
