/** One scale, nothing in between. */
export const space = { 2: 2, 4: 4, 8: 8, 12: 12, 16: 16, 24: 24, 32: 32 } as const;

/** From the side of the screen. */
export const edge = {
  /** Cards, search field, page tabs. */
  box: 16,
  /** Titles, list rows, form rows. */
  text: 24,
  /** Everything inside the coin view. */
  coin: 20,
  /** Boxes of the exchange's tabs. */
  exchange: 20,
} as const;

export const radius = { badge: 4, chip: 8, button: 10, card: 16, pill: 999 } as const;

export const heights = {
  header: 60,
  pageTabs: 32,
  search: 40,
  sort: 36,
  rowWatch: 60,
  rowMarket: 72,
  rowForm: 72,
  button: 48,
  outlined: 38,
  chip: 30,
  accessory: 60,
  tabBar: 49,
  touch: 44,
} as const;

/** Ground under a signed change on a coloured card. */
export const cardWell = 'rgba(20, 18, 30, 0.72)';

/** Only for what floats over a list. */
export const lift = { boxShadow: '0px 8px 20px rgba(20, 18, 30, 0.28)' } as const;
