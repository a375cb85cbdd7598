import medium from '@expo-google-fonts/manrope/500Medium/Manrope_500Medium.ttf';
import semiBold from '@expo-google-fonts/manrope/600SemiBold/Manrope_600SemiBold.ttf';
import extraBold from '@expo-google-fonts/manrope/800ExtraBold/Manrope_800ExtraBold.ttf';
import icomoon from '../icons/icomoon.ttf';
import { fontFamily } from './textStyles.ts';

/** Loaded by the root before the first screen is drawn. */
export const fonts = {
  [fontFamily.regular]: medium,
  [fontFamily.medium]: semiBold,
  [fontFamily.heavy]: extraBold,
  icomoon,
};
