import icomoon from '../icons/icomoon.ttf';
import extraBold from './Manrope-ExtraBold.ttf';
import medium from './Manrope-Medium.ttf';
import semiBold from './Manrope-SemiBold.ttf';
import { fontFamily } from './textStyles.ts';

/** Loaded by the root before the first screen is drawn. `scripts/fonts.mjs` makes the copies of Manrope. */
export const fonts = {
  [fontFamily.regular]: medium,
  [fontFamily.medium]: semiBold,
  [fontFamily.heavy]: extraBold,
  icomoon,
};
