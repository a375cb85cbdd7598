import { Platform, type ViewStyle } from 'react-native';
import { windowDimensions } from '../../ui/theme/screen.ts';
import { edge } from '../../ui/theme/space.ts';

/** One page of the pager. The pages beside it show a strip of themselves. */
export const portfolioWidth = windowDimensions.width - 22;
/** Before the first page and after the last one. */
export const portfolioPadding = 11;

/** From the side of a page to its card, and to its text. */
export const pageEdge = { box: edge.box - portfolioPadding, text: edge.text - portfolioPadding } as const;

/** Coin, price, holdings and bell across a row. */
export const coinWatchColumns = [
  { flex: 0.3, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-start' },
  { flex: 0.345, alignItems: 'flex-end' },
  { flex: 0.345, alignItems: 'flex-end' },
  { flexGrow: 0.01, flexBasis: 24, marginLeft: 12, alignItems: 'flex-end' },
] as const satisfies readonly ViewStyle[];

export const coinWatchRowHeight = 60;
/** An iPhone takes a row that can be pressed for one element, and nobody would reach the buttons in it. */
export const isReadInParts = Platform.OS === 'ios';

export const portfolioCardHeight = 94;
