import { useRoute } from '@react-navigation/native';
import { View } from 'react-native';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

/** Stands for a screen that is still to come, so that links and dialogs that lead there can be tried. */
export function PlaceholderScreen() {
  const { name } = useRoute();
  const { foreground } = useThemeColors();
  return (
    <SafeAreaScreen>
      <ScreenHeader />
      <View style={{ paddingHorizontal: space[24], paddingVertical: space[16] }}>
        <VLText accessibilityRole="header" textStyle="H4" color={foreground}>
          {name}
        </VLText>
      </View>
    </SafeAreaScreen>
  );
}
