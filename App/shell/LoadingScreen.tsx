import { View } from 'react-native';
import { LogoMark } from '../images/brand/LogoMark.tsx';
import { VLStatusBar } from '../ui/screens/VLStatusBar.tsx';
import { nightColors } from '../ui/theme/palettes.ts';

/** Always in the night colours: the theme is not known before the stored settings are back. */
export function LoadingScreen() {
  const { background } = nightColors;
  return (
    <View style={{ flex: 1, backgroundColor: background, alignItems: 'center', justifyContent: 'center' }}>
      <VLStatusBar backgroundColor={background} barStyle="light-content" />
      <LogoMark size={81} />
    </View>
  );
}
