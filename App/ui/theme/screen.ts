import { Dimensions, PixelRatio, Platform, StyleSheet } from 'react-native';

const { width: across, height: down } = Dimensions.get('window');

/** The phone held upright, as it was at the start: the short side is the width. */
export const windowDimensions = { width: Math.min(across, down), height: Math.max(across, down) } as const;
export const { width, height } = windowDimensions;

/** One threshold for type, heights and paddings: a screen is small everywhere or nowhere. */
export const isSmall = () => width < 360;
export const isMid = () => !isSmall() && width < 390;

/** One pixel of the device. */
export const VLHairlineWidth = Platform.OS === 'web' ? 1 / Math.max(1, PixelRatio.get()) : StyleSheet.hairlineWidth;

/** iPhones with a notch: screens leave room for the bar at their bottom. */
export const IPHONE_X_CLASS = Platform.OS === 'ios' && !Platform.isPad && height >= 812;

const tabletHeight = 1024;

/** `size` on a tablet. The lower the screen, the more of `shrink` it gives up, and never all: 272 less 100 is 213 on the phone of the design. */
export const verticalScaleExponentialShrink = (size: number, shrink: number) =>
  Math.round(size - shrink * (1 - Math.exp(-Math.max(0, tabletHeight - height) / 200)));
