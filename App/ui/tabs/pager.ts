import { Platform, type ViewStyle } from 'react-native';

/**
 * For every `TabView`: a browser would scroll sideways to a field of another page that gains the focus, and stay. The tabs
 * are higher than the pill that they stand in, and so is the frame around the one with the focus.
 */
export const pagerStyle = (Platform.OS === 'web' ? { overflow: 'clip', overflowClipMargin: '10px' } : undefined) as
  | ViewStyle
  | undefined;
