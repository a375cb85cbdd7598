import { useWindowDimensions } from 'react-native';

/** How large a QR code may be where it is the main thing on the page. */
export function useCodeSize() {
  const { height } = useWindowDimensions();
  if (height < 570) return 120;
  if (height < 670) return 140;
  return height < 800 ? 200 : 220;
}
