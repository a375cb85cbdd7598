import { Platform, type ViewStyle } from 'react-native';

/** For every `TabView`: a browser would scroll sideways to a field of another page that gains the focus, and stay. */
export const pagerStyle = (Platform.OS === 'web' ? { overflow: 'clip' } : undefined) as ViewStyle | undefined;
